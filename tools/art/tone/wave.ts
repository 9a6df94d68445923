/** Samples a second. Phone speakers give back nothing above half of it. */
export const RATE = 32_000;

/** Samples of one channel, from -1 to 1. */
export type Wave = Float32Array;

export function silence(seconds: number): Wave {
  return new Float32Array(Math.ceil(seconds * RATE));
}

/** Fills a wave from a function of the time in seconds. */
export function wave(seconds: number, at: (time: number) => number): Wave {
  return silence(seconds).map((_, sample) => at(sample / RATE));
}

/** Adds waves; the result is as long as the longest. */
export function mix(...waves: Wave[]): Wave {
  const sum = new Float32Array(Math.max(...waves.map(({ length }) => length)));
  for (const one of waves) for (let at = 0; at < one.length; at++) sum[at]! += one[at]!;
  return sum;
}

export function scale(one: Wave, factor: number): Wave {
  return one.map((value) => value * factor);
}

/** How far a wave goes from the middle at most. */
export function peak(one: Wave): number {
  return one.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
}

/** Rises within `attack`, then falls to a thousandth in `decay` (seconds). */
export function strike(time: number, attack: number, decay: number): number {
  return Math.min(time / attack, 1) * 0.001 ** (Math.max(time - attack, 0) / decay);
}

/** Rises, stays while the note lasts, and dies away after it (seconds). */
export function breath(time: number, attack: number, length: number, release: number): number {
  const rise = Math.sin((Math.min(time / attack, 1) * Math.PI) / 2);
  const fall = Math.min(Math.max(1 - (time - length) / release, 0), 1);
  return rise * fall * fall;
}

/** Numbers that look random and are the same in every build. */
export function dice(seed = 1): () => number {
  let state = seed >>> 0;
  return () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
}

export function noise(seconds: number, seed = 1): Wave {
  const random = dice(seed);
  return silence(seconds).map(() => random() * 2 - 1);
}
