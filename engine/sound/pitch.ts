/** How a sound differs from the last time it was heard. */
type Manner = { kind: 'varies' } | { kind: 'climbs'; within: number; last: number; step: number };
const manners = new Map<string, Manner>();

/** The most by which a thing sounds higher or lower than usual, as a share. */
const VARIES = 0.07;
/** Half tones above the first sound of a series: up and down a scale that goes with every chord. */
const SCALE = [0, 2, 5, 7, 9, 7, 5, 2];

/** Lets sounds of things differ a little each time, as they do. Tunes stay in tune. */
export function vary(paths: Iterable<string>): void {
  for (const path of paths) manners.set(path, { kind: 'varies' });
}

/** Lets a sound climb a scale when it follows itself within so many milliseconds, as coins of one heap do. */
export function climb(path: string, within: number): void {
  manners.set(path, { kind: 'climbs', within, last: Number.NEGATIVE_INFINITY, step: 0 });
}

/** How fast a sound is played this time: 2 is an octave higher. */
export function nextSpeed(path: string): number {
  const manner = manners.get(path);
  if (!manner) return 1;
  if (manner.kind === 'varies') return 1 + (Math.random() * 2 - 1) * VARIES;
  const now = performance.now();
  manner.step = now - manner.last < manner.within ? manner.step + 1 : 0;
  manner.last = now;
  return 2 ** (SCALE[manner.step % SCALE.length]! / 12);
}
