import type { AnimationClip, Group } from 'three';
import { ToyMaterial } from '../../../../engine/world/toy.ts';
import { bonesFor, drawFigure, skinned } from '../../../../tools/art/figure/figure.ts';
import { makeClips } from '../../../../tools/art/figure/moves/clips.ts';
import { node } from '../../../../tools/art/nodes.ts';
import { SOLDIERS, type SoldierKind } from './soldiers.ts';

/** World units for one of the rig: a soldier is 1.8 high. */
export const PEOPLE = 0.036;
/** Segments of the solids: soldiers are never near. */
const DETAIL = 0.45;

/** A soldier's model; its clips lie in the same file. */
export function makeSoldier(kind: SoldierKind): { model: Group; clips: AnimationClip[] } {
  const { look, moves } = SOLDIERS[kind];
  const shape = drawFigure(look, DETAIL);
  const { bones, skeleton, size } = bonesFor(look, shape, PEOPLE);
  const material = new ToyMaterial();
  material.name = 'toy';
  const body = skinned('body', shape, skeleton, [material], PEOPLE);
  const model = node(kind, [0, 0, 0], body, bones.root);
  model.scale.set(...size);
  return { model, clips: makeClips(moves, PEOPLE).map((clip) => fitted(clip, model)) };
}

/** Moves know all bones; nobody has them all. */
function fitted(clip: AnimationClip, model: Group): AnimationClip {
  clip.tracks = clip.tracks.filter(({ name }) => model.getObjectByName(name.split('.')[0]!));
  return clip;
}
