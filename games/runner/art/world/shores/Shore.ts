import type { ToyShape } from '../ToyShape.ts';

// Places count from the start line: +x is left, and z grows along the course. The deck hides the water near it.

/** Where races are held: what stands in the sea, floats on it and flies over it. */
export interface Shore {
  /** What is seen from the start line on. It comes again every 50, each time on the other side. */
  drawBay(shape: ToyShape): void;
  /** What is seen behind the start, when the camera shows the runners' faces. */
  drawHarbour(shape: ToyShape): void;
}
