import { MathUtils } from 'three';
import { type PoseAt, round } from './Move.ts';
import { combine, mirror, type Pose, pose, REST } from './pose.ts';
import { reach } from './reach.ts';

// The run. A foot on the ground stays where it is: the body passes over it at the pace of a runner
// without a boost. Then both feet leave the ground, as nobody with such short legs gets ahead else.

/** Seconds of a whole stride, left and right. */
export const STRIDE = 0.45;
/** How fast the ground passes below, in lengths of the rig a second. */
export const PACE = 168;
/** Share of a stride in which a foot stands. */
export const STANDS = 0.21;

/** Half a stride of trunk and arms, from the moment when the left foot comes down. */
const HALF: [moment: number, pose: Pose][] = [
  [
    0,
    pose({
      hips: [10, -15, 3],
      moved: [0, -1.3, 0],
      spine: [4, 6, -2],
      chest: [4, 20, 0],
      head: [-10, -10, -2],
      armL: [-62, 30, 0],
      elbowL: 74,
      armR: [60, 26, 26],
      elbowR: 96,
    }),
  ],
  [
    0.1,
    pose({
      hips: [13, -8, 5],
      moved: [0, -2.6, 0],
      spine: [6, 4, -2],
      chest: [5, 12, 0],
      head: [-13, -6, -2],
      armL: [-50, 32, 0],
      elbowL: 70,
      armR: [46, 28, 24],
      elbowR: 92,
    }),
  ],
  [
    0.21,
    pose({
      hips: [12, 3, 2],
      moved: [0, -0.9, 0],
      spine: [5, 0, 0],
      chest: [5, -4, 0],
      head: [-11, 0, 0],
      armL: [-14, 34, 8],
      elbowL: 82,
      armR: [0, 32, 16],
      elbowR: 88,
    }),
  ],
  [
    0.355,
    pose({
      hips: [9, 14, -2],
      moved: [0, 1.9, 0],
      spine: [4, -5, 0],
      chest: [3, -18, 0],
      head: [-8, 9, 0],
      armL: [44, 28, 20],
      elbowL: 96,
      armR: [-50, 32, 0],
      elbowR: 80,
    }),
  ],
];

const body = round([...HALF, ...HALF.map(([moment, each]): [number, Pose] => [moment + 0.5, mirror(each)])]);

/** Where heel and toes touch the ground, before the ankle and below it. */
const [HEEL, TOES, ANKLE] = [-3.6, 6.4, 3.3];
/** How far before the hips a foot comes down. */
const AHEAD = 6;
const OUT = 3.4;

/** Degrees that the toes stand up: he lands on his heel and leaves with his toes. */
const roll = (way: number) =>
  way < 0.5 ? 16 * (1 - MathUtils.smoothstep(way, 0, 0.3)) : -36 * MathUtils.smoothstep(way, 0.5, 1.1);

/** The left leg while its foot stands, `way` from coming down (0) to leaving (1). */
function standing(way: number): Pose {
  const share = way * STANDS;
  const toesUp = roll(way);
  const angle = MathUtils.degToRad(toesUp);
  const turnsOn = toesUp > 0 ? HEEL : TOES;
  const z = AHEAD - PACE * STRIDE * share + turnsOn - turnsOn * Math.cos(angle) - ANKLE * Math.sin(angle);
  const y = ANKLE * Math.cos(angle) - turnsOn * Math.sin(angle);
  const placed = reach(body(share), 'legL', [OUT, y, z]);
  // What the rest of the body does to the foot is taken back, so that the sole lies on the ground.
  const footL = toesUp + placed.hips[0] + placed.kneeL - placed.legL[0];
  return { ...placed, footL };
}

const STEPS = 14;
const stand = Array.from({ length: STEPS + 1 }, (_, step): [number, Pose] => [
  (step / STEPS) * STANDS,
  standing(step / STEPS),
]);

/** And in the air: it kicks up behind, the knee comes forward, and it reaches out. */
const swing = (
  [
    [0.32, -26, 84, -40],
    [0.44, 2, 124, -30],
    [0.56, 50, 138, 8],
    [0.63, 72, 136, 20],
    [0.74, 82, 96, 14],
    [0.88, 70, 38, 14],
  ] as const
).map(([moment, legL, kneeL, footL]): [number, Pose] => [moment, pose({ legL: [legL, 4, 0], kneeL, footL })]);

const leg = round([...stand, ...swing]);

/** A pose for each moment of a whole stride. */
export const stride: PoseAt = (share) => {
  const { legL, kneeL, footL } = leg(share);
  const { legL: legR, kneeL: kneeR, footL: footR } = leg(share + 0.5);
  return { ...body(share), legL, kneeL, footL, legR, kneeR, footR };
};

/** The stride with something on top: whatever another pose does beyond standing there. */
export const withStride = (share: number, more: Pose): Pose =>
  combine([stride(share), more, REST], ([run, own, rest]) => run! + own! - rest!);
