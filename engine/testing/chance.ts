import { chance, numbers } from '../random.ts';
import { clock } from '../time/Clock.ts';

// What has to go the same way each time that a whole game is played. Spies in their places would remember
// every call, and fill the browser's memory within minutes.

/** From now on chance falls as it does for this seed (1 and above). Answers what draws the numbers. */
export function deal(seed: number): () => number {
  Math.random = numbers(seed);
  chance.next = numbers(seed);
  return chance.next;
}

/** The page's watches go with the game's clock. */
export function setWatches(): void {
  const began = Date.now();
  performance.now = () => (clock.frame * 1000) / 60;
  Date.now = () => began + performance.now();
}
