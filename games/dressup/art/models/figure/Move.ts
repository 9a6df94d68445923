import type { Stance } from './skeleton.ts';

/** How she moves: everything by seconds from the beginning. */
export interface Move {
  lasts: number;
  at(seconds: number): Stance;
  /** Degrees that she has turned to her left. */
  turned?(seconds: number): number;
  /** How high both feet are off the floor, in centimetres. */
  air?(seconds: number): number;
  /** She walks: the foot on the floor stays, and carries her on. The way begins, or ends, in her place. */
  walks?: 'out' | 'in';
}
