/** Ticks of the battle in a millisecond: speeds and countdowns of all units are given in such ticks. */
const TICKS_PER_MS = 0.08;
/** After a longer hang than this, a frame counts as one tick, so that nothing jumps. */
const MOST_TICKS = 50;

/** How many ticks a frame of `ms` stands for. */
export function frameFactor(ms: number, timeScale: number): number {
  const ticks = ms * TICKS_PER_MS;
  return (ticks > MOST_TICKS ? 1 : ticks) * timeScale;
}
