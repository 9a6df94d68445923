import { AnimationClip, type Bone, QuaternionKeyframeTrack, Vector3, VectorKeyframeTrack } from 'three';
import { BONES, type BoneName, makeBones } from '../rig.ts';
import type { Move } from './Move.ts';
import { strike } from './pose.ts';
import { sparingly } from './sparingly.ts';
import { Swing } from './swing.ts';
import { beatWings } from './wings.ts';

const USUAL_KEYS = 12;
/** Bones that are moved and scaled, too. */
const MOVED: BoneName[] = ['hips'];
const SCALED: BoneName[] = ['root', 'mouth', 'eyes'];

/** Where the sole touches the floor, seen from the foot's joint: heel, ball and toes. */
const SOLE = [
  [0, -3.3, -3.6],
  [0, -3.3, 3],
  [0, -3.2, 6.4],
] as const;

/** Clips of moves by the names that a game plays them by. `scale` is the size of the rig in the world. */
export function makeClips(moves: Record<string, Move>, scale: number): AnimationClip[] {
  const bones = makeBones();
  return Object.entries(moves).map(([name, move]) => makeClip(name, move, bones, scale));
}

function makeClip(name: string, move: Move, bones: Record<BoneName, Bone>, scale: number): AnimationClip {
  const { lasts, loops, keys = USUAL_KEYS } = move;
  const times = Array.from({ length: keys + 1 }, (_, key) => (key / keys) * lasts);
  const turns = new Map<BoneName, number[]>(BONES.map((bone) => [bone, []]));
  const places = new Map<BoneName, number[]>(MOVED.map((bone) => [bone, []]));
  // Who blinks has eyes of their usual size between.
  const scaled = move.blinks ? SCALED.filter((bone) => bone !== 'eyes') : SCALED;
  const sizes = new Map<BoneName, number[]>(scaled.map((bone) => [bone, []]));
  const swing = new Swing(bones, move, (seconds) => {
    const share = seconds / lasts;
    takePose(bones, move, loops ? ((share % 1) + 1) % 1 : Math.max(share, 0));
  });
  for (const seconds of times) {
    swing.goOn(seconds);
    beatWings(bones, move, seconds);
    for (const [bone, values] of turns) values.push(...bones[bone].quaternion.toArray());
    for (const [bone, values] of places)
      values.push(...bones[bone].position.toArray().map((length) => length * scale));
    for (const [bone, values] of sizes) values.push(...bones[bone].scale.toArray());
  }
  const tracks = [
    ...[...turns].map(([bone, values]) => new QuaternionKeyframeTrack(`${bone}.quaternion`, times, values)),
    ...[...places].map(([bone, values]) => new VectorKeyframeTrack(`${bone}.position`, times, values)),
    ...[...sizes].map(([bone, values]) => new VectorKeyframeTrack(`${bone}.scale`, times, values)),
  ];
  return new AnimationClip(name, lasts, [...tracks.map(sparingly), ...blinking(move)]);
}

/** Seconds in which an eye shuts, and opens again. */
const BLINK = 0.07;

function blinking({ blinks = [], lasts }: Move): VectorKeyframeTrack[] {
  if (blinks.length === 0) return [];
  const times = [0, ...blinks.flatMap((moment) => [moment - BLINK, moment, moment + BLINK]), lasts];
  const sizes = times.flatMap((moment) => [1, blinks.includes(moment) ? 0.08 : 1, 1]);
  return [new VectorKeyframeTrack('eyes.scale', times, sizes)];
}

/** Bends the bones as a move is at that moment. */
export function takePose(bones: Record<BoneName, Bone>, { at, stands }: Move, share: number): void {
  const pose = at(share);
  strike(bones, pose);
  if (stands) bones.hips.position.y += (pose.moved[1] - lowestSole(bones)) / pose.stretch;
}

/** How high above the floor the lowest point of both soles is. */
export function lowestSole(bones: Record<BoneName, Bone>): number {
  bones.root.updateMatrixWorld(true);
  const heights = [bones.footL, bones.footR].flatMap((foot) =>
    SOLE.map((point) => new Vector3(...point).applyMatrix4(foot.matrixWorld).y),
  );
  return Math.min(...heights);
}
