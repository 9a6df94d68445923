import { AnimationClip, MathUtils, type Object3D, QuaternionKeyframeTrack, VectorKeyframeTrack } from 'three';
import { sparingly } from '../../../../tools/art/figure/moves/sparingly.ts';
import type { Point } from '../../../../tools/art/shape/Shape.ts';
import { bendHand, CURLS, type Curls, type HandBones } from './bones.ts';
import { FINGERS, HAND_BONES } from './glove.ts';

/** Where the arm is: its wrist, how it is turned (degrees), how the wrist bends, and the fingers. */
interface ArmPose {
  at: Point;
  turned: Point;
  wrist: number;
  curls: Curls;
}

const ready: ArmPose = { at: [-0.62, 1.3, -0.2], turned: [-30, 20, -6], wrist: 4, curls: CURLS.hold };
/** Drawn back behind the ear, for a moment. */
const windUp: ArmPose = { at: [-0.7, 1.48, -0.62], turned: [-52, 24, -10], wrist: -20, curls: CURLS.fist };
const thrown: ArmPose = { at: [-0.48, 1.64, 0.42], turned: [-13, 14, 5], wrist: 10, curls: CURLS.spread };
const reaching: ArmPose = { at: [-0.5, 1.62, 0.35], turned: [-16, 15, 4], wrist: -12, curls: CURLS.spread };
const holding: ArmPose = { at: [-0.58, 1.42, 0], turned: [-26, 14, -22], wrist: 8, curls: CURLS.fist };
const torn: ArmPose = { at: [-0.76, 1.68, -0.72], turned: [-62, 26, -38], wrist: -18, curls: CURLS.fist };
const pulled: ArmPose = { at: [-0.72, 1.62, -0.6], turned: [-56, 24, -34], wrist: -14, curls: CURLS.fist };
const shown: ArmPose = { at: [-0.05, 1.5, 0.1], turned: [-74, 4, 0], wrist: 0, curls: CURLS.open };

/** Thrown up for joy, with all that it holds. */
const high: ArmPose = { at: [-0.34, 1.86, 0.3], turned: [-58, 8, 8], wrist: 6, curls: CURLS.fist };
const low: ArmPose = { at: [-0.46, 1.5, 0.05], turned: [-44, 14, -4], wrist: -10, curls: CURLS.fist };

const moved = (pose: ArmPose, by: Point, wrist = 0): ArmPose => ({
  ...pose,
  at: pose.at.map((part, axis) => part + by[axis]!) as Point,
  wrist: pose.wrist + wrist,
});

type Ease = (share: number) => number;
const soft: Ease = (share) => share * share * (3 - 2 * share);
/** Off at once, and slower and slower. */
const fast: Ease = (share) => 1 - (1 - share) ** 3;
/** Slowly off, and at full speed in the end. */
const fling: Ease = (share) => share ** 2.2;

/** A pose, the second at which it is reached, and how. */
type Key = [seconds: number, pose: ArmPose, ease?: Ease];

const BREATH: Key[] = [
  [0, ready],
  [1, moved(ready, [0, 0.02, 0.005], 2)],
  [2, ready],
];

/** What the arm does, by the names that the game plays. */
const MOVES: Record<string, Key[]> = {
  idle: BREATH,
  // Whoever hits nothing has his hook back soon: the hand closes round it.
  attack: [
    [0, ready],
    [0.08, windUp, fast],
    [0.17, thrown, fling],
    [0.3, reaching],
    [0.5, reaching],
    [0.72, moved(ready, [0, -0.03, -0.05], 6)],
    [0.9, ready],
  ],
  attackidle: [
    [0, holding],
    [0.05, moved(holding, [0.008, 0.006, -0.012], 1.5)],
    [0.1, moved(holding, [-0.006, 0.01, 0.004], -1)],
    [0.16, moved(holding, [0.004, -0.006, -0.008], 1)],
    [0.22, holding],
  ],
  Pull: [
    [0, holding],
    [0.12, torn, fast],
    [0.2, pulled],
    [0.45, moved(ready, [-0.02, 0.08, -0.12])],
  ],
  cheer: [
    [0, ready],
    [0.14, moved(ready, [0.02, -0.1, -0.05], -8)],
    [0.3, high, fast],
    [0.42, high],
    [0.56, low],
    [0.7, high, fast],
    [0.86, high],
    [1.15, ready],
  ],
  hand: [
    [0, ready],
    [0.24, moved(shown, [0, 0.06, 0.03], -6), fast],
    [0.34, shown],
  ],
  put: [[0, shown], [0.25, ready], ...BREATH.slice(1).map(([seconds, pose]): Key => [seconds + 0.25, pose])],
};

/** Those that go round; the others hold their last pose. */
export const LOOPS = ['idle', 'attackidle'];

const RATE = 40;

function poseAt(keys: Key[], seconds: number): ArmPose {
  const next = keys.findIndex(([end]) => end >= seconds);
  if (next <= 0) return keys.at(next)![1];
  const [[begin, from], [end, to, ease = soft]] = [keys[next - 1]!, keys[next]!];
  const share = ease((seconds - begin) / (end - begin));
  const mix = <List extends number[]>(a: List, b: List) =>
    a.map((part, at) => MathUtils.lerp(part, b[at]!, share)) as List;
  return {
    at: mix(from.at, to.at),
    turned: mix(from.turned, to.turned),
    wrist: MathUtils.lerp(from.wrist, to.wrist, share),
    curls: Object.fromEntries(FINGERS.map((name) => [name, mix(from.curls[name], to.curls[name])])) as Curls,
  };
}

function strikeArm(arm: Object3D, bones: HandBones, { at, turned, wrist, curls }: ArmPose = ready): void {
  arm.position.set(...at);
  arm.rotation.set(...(turned.map(MathUtils.degToRad) as Point), 'YXZ');
  bendHand(bones, curls, wrist);
}

/** The clips of the arm. */
export function armClips(arm: Object3D, bones: HandBones): AnimationClip[] {
  const clips = Object.entries(MOVES).map(([name, keys]) => {
    const lasts = keys.at(-1)![0];
    const steps = Math.ceil(lasts * RATE);
    const times = Array.from({ length: steps + 1 }, (_, step) => (step / steps) * lasts);
    const places: number[] = [];
    const nodes = [arm, ...HAND_BONES.map((bone) => bones[bone]!)];
    const turns = nodes.map((): number[] => []);
    for (const seconds of times) {
      strikeArm(arm, bones, poseAt(keys, seconds));
      places.push(...arm.position.toArray());
      nodes.forEach((node, at) => {
        turns[at]!.push(...node.quaternion.toArray());
      });
    }
    return new AnimationClip(name, lasts, [
      sparingly(new VectorKeyframeTrack(`${arm.name}.position`, times, places)),
      ...nodes.map((node, at) =>
        sparingly(new QuaternionKeyframeTrack(`${node.name}.quaternion`, times, turns[at]!)),
      ),
    ]);
  });
  strikeArm(arm, bones);
  return clips;
}
