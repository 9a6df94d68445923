import { BLAST } from '../rules.ts';

let links = 0;

/**
 * Blasts set one another off at once, within one call, and yet a chain is seen to roll: what each of them does
 * waits until those before it have burst.
 */
export const chain = {
  /** Milliseconds from the first blast to the one that is being told of. */
  get waits(): number {
    return Math.max(0, links - 1) * BLAST.rollsMs;
  },

  /** Tells of a blast. Whatever goes off while it is told of comes after it. */
  link(tell: () => void): void {
    links++;
    try {
      tell();
    } finally {
      links--;
    }
  },
};
