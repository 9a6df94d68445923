import { MathUtils, Vector3 } from 'three';
import type { Point } from '../../shape/Shape.ts';
import { type BoneName, makeBones, restOf } from '../rig.ts';
import { type Pose, strike } from './pose.ts';

type LimbName = 'armL' | 'armR' | 'legL' | 'legR';

interface Chain {
  /** What it hangs on, and its joints from there on. */
  bones: [base: BoneName, root: BoneName, middle: BoneName, end: BoneName];
  joint: 'elbowL' | 'elbowR' | 'kneeL' | 'kneeR';
  /** Knees bend backwards, elbows forwards. */
  bends: 1 | -1;
  out: 1 | -1;
}

const CHAINS: Record<LimbName, Chain> = {
  armL: { bones: ['chest', 'armL', 'foreL', 'handL'], joint: 'elbowL', bends: -1, out: 1 },
  armR: { bones: ['chest', 'armR', 'foreR', 'handR'], joint: 'elbowR', bends: -1, out: -1 },
  legL: { bones: ['hips', 'thighL', 'shinL', 'footL'], joint: 'kneeL', bends: 1, out: 1 },
  legR: { bones: ['hips', 'thighR', 'shinR', 'footR'], joint: 'kneeR', bends: 1, out: -1 },
};

const bones = makeBones();

/** Bends a limb so that its wrist or ankle comes to a place, or as near as it reaches. */
export function reach(from: Pose, name: LimbName, place: Point): Pose {
  const { bones: chain, joint, bends, out } = CHAINS[name];
  strike(bones, from);
  bones.root.updateMatrixWorld(true);
  const [upper, lower] = [restOf(chain[2]), restOf(chain[3])];
  const way = bones[chain[0]].worldToLocal(new Vector3(...place)).sub(new Vector3(...restOf(chain[1])));

  const bend = bendFor(upper, lower, way.length(), bends);
  const end = new Vector3(...lower).applyAxisAngle(X, bend).add(new Vector3(...upper));
  way.setLength(end.length());
  // First outward, then forward: the limb hangs down when both are 0.
  const side = Math.hypot(end.x, end.y);
  const outward = -Math.acos(MathUtils.clamp(way.x / side, -1, 1)) - Math.atan2(end.y, end.x);
  end.applyAxisAngle(Z, outward);
  const forward = Math.atan2(end.z, end.y) - Math.atan2(way.z, way.y);
  const degrees = MathUtils.euclideanModulo(MathUtils.radToDeg(forward) + 150, 360) - 150;
  return {
    ...from,
    [name]: [degrees, MathUtils.radToDeg(out * outward), 0],
    [joint]: MathUtils.radToDeg(bends * bend),
  };
}

const [X, Z] = [new Vector3(1, 0, 0), new Vector3(0, 0, 1)];

/** The angle between two parts of a limb at which its ends are so far apart. */
function bendFor([ax, ay, az]: Point, [bx, by, bz]: Point, long: number, bends: number): number {
  const rest = (long ** 2 - Math.hypot(ax, ay, az) ** 2 - Math.hypot(bx, by, bz) ** 2) / 2 - ax * bx;
  const [along, across] = [ay * by + az * bz, az * by - ay * bz];
  const most = Math.hypot(along, across);
  return Math.atan2(across, along) + bends * Math.acos(MathUtils.clamp(rest / most, -1, 1));
}
