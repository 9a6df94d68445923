import { screenTimers } from '../../../engine/time/Timers.ts';

/** Nobody waits longer for what only hosts show. */
const PATIENCE_MS = 3000;

/** What the game can do without: nothing when it can't be had, or not soon, as on a network that has fallen silent. */
export function hadSoon<Part>(part: Promise<Part>): Promise<Part | undefined> {
  const late = new Promise<undefined>((goOn) => {
    screenTimers.once(PATIENCE_MS, {}, () => goOn(undefined));
  });
  return Promise.race([part.catch(() => undefined), late]);
}
