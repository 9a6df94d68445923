import { AnimationClip, QuaternionKeyframeTrack, Vector3, VectorKeyframeTrack } from 'three';
import { sparingly } from '../../../../../tools/art/figure/moves/sparingly.ts';
import { RAD } from '../numbers.ts';
import type { Move } from './Move.ts';
import { type BoneName, type Bones, makeSkeleton, pose, SCALE } from './skeleton.ts';

/** Keys for each second, before those that say nothing are left out. */
const KEYS = 30;
/** Heel and toes of a shoe, seen from the foot's bone. */
const SOLE = [
  [0, -10.4, -4],
  [0, -10.2, 12],
].map(([x, y, z]) => new Vector3(x, y, z).multiplyScalar(SCALE));
/** A foot that is higher than the other by so much carries nothing. */
const LIFTED = 0.03;

/** Where a foot touches, and how low. */
function soleOf(bones: Bones, side: 'L' | 'R'): Vector3 {
  const points = SOLE.map((point) => point.clone().applyMatrix4(bones[`foot${side}`].matrixWorld));
  const low = points[0]!.y < points[1]!.y ? points[0]! : points[1]!;
  return points[0]!.clone().lerp(points[1]!, 0.5).setY(low.y);
}

/** Where both feet are, and how much of her each carries. */
function feetOf(bones: Bones): { floor: number; places: [Vector3, Vector3]; load: [number, number] } {
  const places: [Vector3, Vector3] = [soleOf(bones, 'L'), soleOf(bones, 'R')];
  const floor = Math.min(places[0].y, places[1].y);
  const weights = places.map((place) => Math.max(0, 1 - (place.y - floor) / LIFTED) ** 2);
  const whole = weights[0]! + weights[1]!;
  return { floor, places, load: [weights[0]! / whole, weights[1]! / whole] };
}

/**
 * Tells, pose by pose, where she is: her feet on the floor stay where they are, or carry her on when she walks. The
 * bones are to be posed before.
 */
function follow(bones: Bones, move: Move): (seconds: number) => Vector3 {
  const rest = feetOf(bones).places;
  let before: [Vector3, Vector3] | undefined;
  const place = new Vector3();
  return (seconds) => {
    const { floor, places, load } = feetOf(bones);
    const stays = move.walks ? before : rest;
    if (!move.walks) place.set(0, 0, 0);
    // She turns on the spot: then her feet are allowed to turn with her.
    if (stays && (move.walks || !move.turned))
      for (const side of [0, 1] as const)
        place.addScaledVector(stays[side].clone().sub(places[side]), load[side]);
    before = places;
    return place.clone().setY(-floor + (move.air?.(seconds) ?? 0) * SCALE);
  };
}

/** Writes a move down as a clip. */
export function makeClip(name: string, move: Move): AnimationClip {
  const { bones } = makeSkeleton();
  const names = Object.keys(bones) as BoneName[];
  const count = Math.round(move.lasts * KEYS);
  const times = Array.from({ length: count + 1 }, (_, key) => (key / count) * move.lasts);
  const turns = new Map(names.map((bone) => [bone, [] as number[]]));
  const hips: number[] = [];
  const placeAt = follow(bones, move);
  const way = times.map((seconds) => {
    pose(bones, move.at(seconds));
    bones.root.position.set(0, 0, 0);
    bones.root.rotation.y = (move.turned?.(seconds) ?? 0) * RAD;
    bones.root.updateMatrixWorld(true);
    for (const [bone, values] of turns) values.push(...bones[bone].quaternion.toArray());
    hips.push(...bones.hips.position.toArray());
    return placeAt(seconds);
  });
  if (move.walks === 'in') {
    const end = way.at(-1)!.clone().setY(0);
    for (const point of way) point.sub(end);
  }
  const tracks = [
    ...names.map((bone) => new QuaternionKeyframeTrack(`${bone}.quaternion`, times, turns.get(bone)!)),
    new VectorKeyframeTrack('hips.position', times, hips),
    new VectorKeyframeTrack(
      'root.position',
      times,
      way.flatMap((point) => point.toArray()),
    ),
  ];
  return new AnimationClip(name, move.lasts, tracks.map(sparingly));
}
