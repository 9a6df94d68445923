/** Random numbers that are the same for the same seed, from 0 to 1. */
export const rnd = (seed: number) => ((seed * 9301 + 49297) % 233280) / 233280;

/** A whole number from 0 to `most`. Without a seed, the time is one. */
export const seedRandom = (most: number, seed = 0) => Math.ceil(rnd(seed || Date.now()) * most);
