import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { type Commander, drawCommander } from '../../people/commanders.ts';

/** One of the tanks in the shop. Hull and turret are a mesh each; the turret turns. */
export interface PlayerTank {
  hull(shape: Shape): void;
  /** Without its commander, who may be elsewhere. */
  turret(shape: Shape): void;
  commander: Commander;
}

/** The turret with the commander in his hatch. */
export function drawManned(shape: Shape, tank: PlayerTank): void {
  tank.turret(shape);
  drawCommander(shape, tank.commander);
}
