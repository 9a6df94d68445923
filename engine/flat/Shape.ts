import { Node2D } from './Node2D.ts';

/** A filled area of the node's size: covers behind boxes, round masks, simple bars. */
export class Shape extends Node2D {
  color = '#000000';
  /** How solid the colour is, 0 to 1; `alpha` fades the children, too. */
  opacity = 1;
  /** Radius of the corners. */
  corner = 0;
  oval = false;
}
