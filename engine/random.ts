/** Random numbers between two others, for what has to look the same each time it is made. */
export function numbers(seed: number): (from?: number, to?: number) => number {
  let state = seed;
  return (from = 0, to = 1) => {
    state = (state * 16807) % 2147483647;
    return from + (state / 2147483647) * (to - from);
  };
}

/**
 * What decides in play draws from here, what only looks lively from `Math.random`. A test can deal the same
 * battle again, however many sparks fly.
 */
export const chance = { next: (): number => Math.random() };
