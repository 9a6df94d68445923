import type { Shape } from '../../../../../tools/art/shape/Shape.ts';

/** One of the tanks in the shop. Hull and turret are a mesh each; the turret turns. */
export interface PlayerTank {
  hull(shape: Shape): void;
  turret(shape: Shape): void;
}
