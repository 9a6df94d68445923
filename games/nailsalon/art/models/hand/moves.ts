import {
  AnimationClip,
  Group,
  type KeyframeTrack,
  MathUtils,
  QuaternionKeyframeTrack,
  Vector3,
  VectorKeyframeTrack,
} from 'three';
import type { Prefab } from '../Prefab.ts';
import { FINGERS } from './fingers.ts';
import { admired, FINALE, nailAtWork, type Stance, WHOLE } from './places.ts';
import { between, drumming, strike } from './poses.ts';
import { makeBones } from './rig.ts';

/** Poses that are written for each second. */
const KEYS = 24;

/** A way of the hand: what it is at a moment, from 0 to 1. */
interface Way {
  name: string;
  lasts: number;
  at(share: number): Stance;
}

/** From one stance to another; it is lifted a little on the way. */
function go(from: Stance, to: Stance, lifted = 0.02): Way['at'] {
  return (moment) => {
    const share = MathUtils.smootherstep(moment, 0, 1);
    const at = new Vector3().lerpVectors(from.at, to.at, share);
    at.y += lifted * Math.sin(share * Math.PI);
    return {
      at,
      pose: between(from.pose, to.pose, share),
      turned: from.turned.clone().slerp(to.turned, share),
      size: MathUtils.lerp(from.size, to.size, share),
    };
  };
}

/** First it only lies there: share of the time. */
const after =
  (rest: number, way: Way['at']): Way['at'] =>
  (share) =>
    way(Math.max(0, (share - rest) / (1 - rest)));

/** One finger's nail stays at the place of work, and the others drum on the table for joy. */
function drum(nth: number): Way['at'] {
  const still = nailAtWork(nth);
  return (share) => ({ ...still, pose: drumming(still.pose, nth, share) });
}

/** One way after the other: the second one begins at this share of the time. */
const andThen =
  (first: Way['at'], turn: number, second: Way['at']): Way['at'] =>
  (share) =>
    share < turn ? first(share / turn) : second((share - turn) / (1 - turn));

const MIDDLE = 2;
const WAYS: Way[] = [
  // The whole hand is seen first; then the finger comes that all begins with.
  { name: 'idle', lasts: 1.2, at: after(0.25, go(WHOLE, nailAtWork(MIDDLE))) },
  { name: 'ShowAll', lasts: 1, at: go(nailAtWork(MIDDLE), WHOLE) },
  ...FINGERS.flatMap((_, nth) => [
    { name: `Show${nth + 1}`, lasts: 1, at: go(WHOLE, nailAtWork(nth)) },
    { name: `ShowBack${nth + 1}`, lasts: 1, at: go(nailAtWork(nth), WHOLE) },
    { name: `Joy${nth + 1}`, lasts: 1.6, at: drum(nth) },
  ]),
  // It is held up, comes closer when the result needs its room below, and then turns in the light.
  { name: 'Finish', lasts: 1.9, at: andThen(go(WHOLE, FINALE, 0), 0.52, go(FINALE, admired(0), 0)) },
  { name: 'Admired', lasts: 6, at: admired },
];

/** How the hand lies, comes to the place of work finger by finger, and shows itself at the end. */
export const make = (): Prefab => ({ root: new Group().add(makeBones()[0]!), clips: WAYS.map(clipOf) });

function clipOf({ name, lasts, at }: Way): AnimationClip {
  const bones = makeBones();
  const count = Math.round(lasts * KEYS);
  const times = Array.from({ length: count + 1 }, (_, key) => (key / count) * lasts);
  const turns = bones.map((): number[] => []);
  const [places, sizes]: [number[], number[]] = [[], []];
  for (const time of times) {
    const { pose, at: place, turned, size } = at(time / lasts);
    strike(bones, pose);
    bones[0]!.quaternion.copy(turned);
    places.push(...place.toArray());
    sizes.push(size, size, size);
    bones.forEach(({ quaternion }, nth) => {
      turns[nth]!.push(...quaternion.toArray());
    });
  }
  const tracks: KeyframeTrack[] = bones.map(
    (bone, nth) => new QuaternionKeyframeTrack(`${bone.name}.quaternion`, times, turns[nth]!),
  );
  const palm = bones[0]!.name;
  tracks.push(
    new VectorKeyframeTrack(`${palm}.position`, times, places),
    new VectorKeyframeTrack(`${palm}.scale`, times, sizes),
  );
  return new AnimationClip(name, lasts, tracks);
}
