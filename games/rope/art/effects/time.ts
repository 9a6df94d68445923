import { MathUtils } from 'three';

// How things grow and fade in the course of an effect; all answer with a share from 0 to 1.

/** How much of the time between two moments has passed. */
export const between = (from: number, to: number, seconds: number): number =>
  MathUtils.clamp((seconds - from) / (to - from), 0, 1);

/** Off at once, and slower and slower. */
export const out = (share: number): number => 1 - (1 - MathUtils.clamp(share, 0, 1)) ** 3;

/** A little too far, and back. */
export const pop = (share: number): number =>
  out(share) + 0.35 * Math.sin(Math.PI * Math.min(share, 1)) * share;
