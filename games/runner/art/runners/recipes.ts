/*
 * Lists the recipes that build the runners' files, each with a make function that resolves to
 * finished contents keyed by path. The models hold no moves of their own: each one names the clips
 * file that the recipe for moves writes, so both must use the same CLIPS path.
 */
import { Group } from 'three';
import type { AnimatorExtras } from '../../../../engine/world/extras.ts';
import { SCALE } from '../../../../tools/art/figure/figure.ts';
import { makeClips } from '../../../../tools/art/figure/moves/clips.ts';
import { makeBones } from '../../../../tools/art/figure/rig.ts';
import { writeGlb } from '../../../../tools/art/glb.ts';
import type { Made, Recipe } from '../../../../tools/art/recipe.ts';
import { makeEffects } from './effects/effects.ts';
import { LOOKS } from './looks.ts';
import { makeRunner } from './model.ts';
import { MOVES } from './moves/moves.ts';
import { makeSprays } from './sprays.ts';
import { makeTrails } from './trails/model.ts';

const FOLDER = 'res/EngineScene_ObjScene/Conventional/';
const CLIPS = `${FOLDER}moves.lh`;
const animator: AnimatorExtras = { clips: CLIPS, first: 'Idle', blend: 0.12 };

async function makeMoves(): Promise<Made> {
  const bones = makeBones();
  // The clips get the same SCALE below; bones and moves have to agree in size, or the figure would
  // be pulled apart when it moves.
  for (const bone of Object.values(bones)) bone.position.multiplyScalar(SCALE);
  const root = new Group();
  root.name = 'moves';
  root.add(bones.root);
  return { [CLIPS]: await writeGlb(root, makeClips(MOVES, SCALE)) };
}

async function makeModels(from: number, to: number): Promise<Made> {
  const made: Made = {};
  for (let number = from; number <= to; number++) {
    const name = `Player${number}`;
    // Players count from 1 and LOOKS from 0, so Player1 wears LOOKS[0].
    made[`${FOLDER}${name}.lh`] = await writeGlb(makeRunner(name, LOOKS[number - 1]!, animator));
  }
  return made;
}

async function makeSmallThings(): Promise<Made> {
  const trails = await Promise.all(
    makeTrails().map(async (trail) => [`${FOLDER}${trail.name}.lh`, await writeGlb(trail)] as const),
  );
  return { ...Object.fromEntries(trails), [`${FOLDER}PlayerFX.lh`]: await writeGlb(makeEffects()) };
}

const SOURCES = ['.', '/tools/art/figure', '/tools/art/shape', '/tools/art/glb.ts', '/tools/art/glb'];
/** Models are made in groups, side by side. */
const GROUP = 11;

export const runners: Recipe[] = [
  ...Array.from({ length: Math.ceil(LOOKS.length / GROUP) }, (_, group) => {
    const from = group * GROUP + 1;
    // The last group may be short: with 25 looks the groups run 1 to 11, 12 to 22 and 23 to 25.
    // Both ends are included, as makeModels expects.
    const to = Math.min(from + GROUP - 1, LOOKS.length);
    return { name: `runners from ${from}`, from: SOURCES, make: () => makeModels(from, to) };
  }),
  { name: 'moves', from: SOURCES, make: makeMoves },
  { name: 'trails and effects', from: SOURCES, make: makeSmallThings },
  { name: 'sprays', from: ['../screens/svg/spray'], make: makeSprays },
];
