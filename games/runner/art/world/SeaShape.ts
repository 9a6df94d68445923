import { Shape } from '../../../../tools/art/shape/Shape.ts';

/** Where something stands in the water, and how thick it is there. */
export type Post = [x: number, z: number, radius: number];

/** A shape that knows where it touches the sea: there is foam. */
export class SeaShape extends Shape {
  readonly posts: Post[] = [];
}
