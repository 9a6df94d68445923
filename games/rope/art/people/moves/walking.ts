import { MathUtils } from 'three';
import { evenly, type Move, type PoseAt, round } from '../../../../../tools/art/figure/moves/Move.ts';
import { mirror, type Pose, pose } from '../../../../../tools/art/figure/moves/pose.ts';
import { reach } from '../../../../../tools/art/figure/moves/reach.ts';
import { FIGURE } from '../size.ts';

// Walking with feet that stay where they are on the ground. All who walk do a world unit a second.

const PACE = 1 / FIGURE;
/** Height of the ankle over the sole, and how far it is from the middle. */
const ANKLE = 3.3;
const OUT = 3.6;

interface Gait {
  /** Seconds of both steps. */
  lasts: number;
  /** How high he lifts his feet. */
  lift: number;
  /** How far before the middle of his body a foot comes down. */
  ahead?: number;
  /** Trunk and arms in the first half; the other half mirrors them. */
  body: Pose[];
}

/** The left leg: half the time it stands and goes back with the ground, half it swings forward. */
function leftLeg(from: Pose, way: number, { lasts, lift, ahead = 0 }: Gait): Pose {
  const half = (PACE * lasts) / 4;
  const swing = Math.max(0, way * 2 - 1);
  const forward = way < 0.5 ? 1 - way * 4 : -1 + 2 * MathUtils.smoothstep(swing, 0, 1);
  const high = Math.sin(Math.PI * swing ** 0.8) * lift;
  const placed = reach(from, 'legL', [OUT, ANKLE + high, ahead + forward * half]);
  const toes =
    way < 0.5 ? 14 * (1 - MathUtils.smoothstep(way, 0, 0.12)) : 14 * swing - 34 * Math.sin(Math.PI * swing);
  return { ...placed, footL: toes + placed.hips[0] + placed.kneeL - placed.legL[0] };
}

export function march(gait: Gait): Move {
  const body = round(evenly([...gait.body, ...gait.body.map(mirror)]));
  const at: PoseAt = (share) => {
    const now = body(share);
    const { legL, kneeL, footL } = leftLeg(now, share % 1, gait);
    const other = leftLeg(mirror(now), (share + 0.5) % 1, gait);
    return { ...now, legL, kneeL, footL, legR: other.legL, kneeR: other.kneeL, footR: other.footL };
  };
  return { lasts: gait.lasts, at, loops: true, stands: true, keys: 16 };
}

/** Broad and heavy, arms like a bear's: here comes somebody. */
export const stomp = march({
  lasts: 0.8,
  lift: 4.5,
  ahead: 0.6,
  body: [
    pose({
      hips: [8, -14, 5],
      moved: [0.6, -0.6, 0],
      spine: [4, 6, -3],
      chest: [4, 18, -2],
      head: [-10, -10, 0],
      armL: [-20, 46, 20],
      elbowL: 72,
      armR: [46, 46, 20],
      elbowR: 82,
      mouth: [1.2, 1.5],
    }),
    pose({
      hips: [10, -4, 6],
      moved: [1, -1.6, 0],
      spine: [5, 3, -4],
      chest: [5, 6, -2],
      head: [-12, -3, 0],
      armL: [0, 48, 20],
      elbowL: 76,
      armR: [26, 48, 20],
      elbowR: 80,
      mouth: [1.2, 1.2],
    }),
  ],
});

/** Bent low on quick feet, arms stretched back. */
export const sprint = march({
  lasts: 0.46,
  lift: 5,
  ahead: -1.5,
  body: [
    pose({
      hips: [26, -8, 3],
      moved: [0, -2, 0],
      spine: [4, 6, -2],
      chest: [10, 6, 0],
      head: [-34, -2, 0],
      armL: [-84, 20, 0],
      armR: [-88, 16, 0],
      elbowL: 6,
      elbowR: 6,
    }),
    pose({
      hips: [26, 2, 2],
      moved: [0, -1, 0],
      spine: [4, 0, -1],
      chest: [10, 0, 0],
      head: [-34, 0, 0],
      armL: [-92, 16, 0],
      armR: [-84, 20, 0],
      elbowL: 10,
      elbowR: 10,
    }),
  ],
});

/** A friend takes a walk. */
export const stroll = march({
  lasts: 0.86,
  lift: 2.6,
  body: [
    pose({
      hips: [0, -8, 3],
      moved: [0.5, -0.3, 0],
      chest: [-3, 14, -2],
      head: [-2, -6, 0],
      armL: [-24, 16, 10],
      elbowL: 20,
      armR: [26, 14, 14],
      elbowR: 44,
      mouth: [1.15, 1.3],
    }),
    pose({
      hips: [0, 0, 4],
      moved: [0.7, 0, 0],
      chest: [-4, 0, -3],
      head: [-3, 0, 3],
      armL: [2, 18, 10],
      elbowL: 32,
      armR: [2, 18, 10],
      elbowR: 32,
      mouth: [1.15, 1.3],
    }),
  ],
});
