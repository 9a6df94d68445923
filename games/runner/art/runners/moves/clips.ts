/*
 * Bakes moves, which give a pose for each share of their time, into three.js animation clips. One
 * set of bones serves all clips: it is struck into a pose for each key, set on the floor if the
 * move stands, and then read back into lists of numbers that become tracks. That order must stay,
 * because the tracks hold whatever the bones show when they are read.
 */
import { AnimationClip, type Bone, QuaternionKeyframeTrack, Vector3, VectorKeyframeTrack } from 'three';
import { BONES, type BoneName, makeBones } from '../rig.ts';
import * as course from './course.ts';
import * as flying from './flying.ts';
import type { Move } from './Move.ts';
import { strike } from './pose.ts';
import * as running from './running.ts';
import * as showing from './showing.ts';

/** All moves by the names that the game plays them by. */
export const MOVES: Record<string, Move> = { ...showing, ...running, ...flying, ...course };

const USUAL_KEYS = 12;
const MOVED: BoneName[] = ['hips'];
const SCALED: BoneName[] = ['eyes', 'mouth'];

/** Where the sole touches the floor, seen from the foot's joint: heel, ball and toe. */
const SOLE = [
  [0, -3.3, -3.6],
  [0, -3.3, 3],
  [0, -3.2, 6.4],
] as const;

export function makeClips(scale: number): AnimationClip[] {
  const bones = makeBones();
  return Object.entries(MOVES).map(([name, move]) => makeClip(name, move, bones, scale));
}

function makeClip(name: string, move: Move, bones: Record<BoneName, Bone>, scale: number): AnimationClip {
  const keys = move.keys ?? USUAL_KEYS;
  // Both ends are written, so there is one more time than keys: 12 keys give 13 times, from 0 to
  // the full length. The loop below must run just as often, or times and values no longer match.
  const times = Array.from({ length: keys + 1 }, (_, key) => (key / keys) * move.lasts);
  const turns = new Map<BoneName, number[]>(BONES.map((bone) => [bone, []]));
  const places = new Map<BoneName, number[]>(MOVED.map((bone) => [bone, []]));
  const sizes = new Map<BoneName, number[]>(SCALED.map((bone) => [bone, []]));
  for (let key = 0; key <= keys; key++) {
    strike(bones, move.at(key / keys));
    if (move.stands) standOnFloor(bones);
    for (const [bone, values] of turns) values.push(...bones[bone].quaternion.toArray());
    // Only places are lengths, so only they are scaled; turns and sizes are the same for a model
    // of any scale.
    for (const [bone, values] of places)
      values.push(...bones[bone].position.toArray().map((length) => length * scale));
    for (const [bone, values] of sizes) values.push(...bones[bone].scale.toArray());
  }
  // Tracks find their targets by node name, so the bones of the animated model must bear these
  // names.
  return new AnimationClip(name, move.lasts, [
    ...[...turns].map(([bone, values]) => new QuaternionKeyframeTrack(`${bone}.quaternion`, times, values)),
    ...[...places].map(([bone, values]) => new VectorKeyframeTrack(`${bone}.position`, times, values)),
    ...[...sizes].map(([bone, values]) => new VectorKeyframeTrack(`${bone}.scale`, times, values)),
  ]);
}

function standOnFloor(bones: Record<BoneName, Bone>): void {
  // The soles are measured through the world matrices of the feet, which still show an earlier
  // pose until they are updated.
  bones.root.updateMatrixWorld(true);
  const soles = [bones.footL, bones.footR].flatMap((foot) =>
    SOLE.map((point) => new Vector3(...point).applyMatrix4(foot.matrixWorld).y),
  );
  // The lowest of the six points decides: at -0.5 the hips rise by 0.5, at 0.4 they sink by 0.4.
  bones.hips.position.y -= Math.min(...soles);
}
