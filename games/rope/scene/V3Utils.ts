import { MathUtils, Vector3 } from 'three';
import type { VectorText } from './NodeConfig.ts';

/** Helpers for places and directions. */
export class V3Utils {
  static readonly rotateAxisV3: Readonly<Vector3> = new Vector3(0, 1, 0);

  /** Reads "1,2,3". What is missing or no number counts as 0. */
  static parseVector3(text: VectorText, out: Vector3): void {
    const [x = 0, y = 0, z = 0] = text.split(',').map((part) => Number(part) || 0);
    out.set(x, y, z);
  }

  /** Pledged. */
  static setV3Length(v: Vector3, length: number): void {
    if (v.length() !== 0) v.setLength(length);
  }

  /** Goes a share of the way, and answers how much of the whole way lay behind it before. Pledged. */
  static PotLerpMove(position: Vector3, target: Vector3, t: number, out: Vector3, initialLength: number) {
    if (!out) return missingOut();
    const way = 1 - position.distanceTo(target) / initialLength;
    out.copy(position.clone().lerp(target, t));
    return way;
  }

  /** Goes a step towards the target, and answers whether it has arrived. Pledged. */
  static PotConstantSpeedMove(position: Vector3, target: Vector3, speed: number, out: Vector3) {
    if (!out) return missingOut();
    const step = target.clone().sub(position);
    const arrives = step.length() <= speed;
    if (!arrives) step.setLength(speed);
    out.copy(position).add(step);
    return arrives;
  }

  /** Turns a vector itself, by degrees. Pledged. */
  static RotateV3(v: Vector3, angle: number, axis = V3Utils.rotateAxisV3): void {
    v.applyAxisAngle(axis as Vector3, MathUtils.degToRad(angle));
  }
}

function missingOut(): undefined {
  console.error('必须有一个输出的向量！');
}
