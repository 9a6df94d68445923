import { MathUtils } from 'three';
import { registerScript } from '../../../../engine/script/registry.ts';
import { Course } from './Course.ts';

/** Sizes in the course of a pop: it jumps up, and is gone at once. */
const SIZES: [share: number, size: number][] = [
  [0, 0.35],
  [0.25, 1],
  [0.7, 1.08],
  [1, 0],
];

/** Lets a bright shape jump up and vanish. */
export class Pop extends Course {
  lasts = 0.1;

  override copyFrom({ lasts }: this): void {
    this.lasts = lasts;
  }

  protected show(seconds: number): void {
    const { owner, lasts } = this;
    const share = seconds / lasts;
    owner.visible = share < 1;
    if (owner.visible) owner.scale.setScalar(sizeAt(share));
  }
}

registerScript('Pop', Pop);

function sizeAt(share: number): number {
  const next = SIZES.findIndex(([at]) => at > share);
  const [[from, small], [to, large]] = [SIZES[next - 1]!, SIZES[next]!];
  return MathUtils.mapLinear(share, from, to, small, large);
}
