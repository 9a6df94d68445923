/**
 * Lies in each game's page itself: whatever the network loses after the page, the player hears of it, and the game opens
 * as soon as it can be had.
 */
import { stopAsking } from '../engine/load/notice.ts';
import { openAnew } from '../engine/load/openAnew.ts';

/** When no file has come for so long, the network is away, though nobody says so. */
const SILENCE_MS = 20_000;

let silence = setTimeout(openAnew, SILENCE_MS);
const files = new PerformanceObserver(() => {
  clearTimeout(silence);
  silence = setTimeout(openAnew, SILENCE_MS);
});
files.observe({ type: 'resource' });

// Whether a script has come is told to nobody but itself, and to the document on the way there.
for (const type of ['load', 'error']) document.addEventListener(type, hearOfGame, true);

async function hearOfGame({ type, target }: Event): Promise<void> {
  if (!(target instanceof HTMLScriptElement) || target.type !== 'module') return;
  files.disconnect();
  clearTimeout(silence);
  // From here on the game asks for itself.
  if (type === 'load') stopAsking();
  else if (!(await isExplained())) await openAnew();
}

/** While a game is being written, the development server says over the page what is wrong with its script. */
async function isExplained(): Promise<boolean> {
  if (!document.querySelector('script[src="/@vite/client"]')) return false;
  await new Promise((said) => setTimeout(said, 1000));
  return document.querySelector('vite-error-overlay') !== null;
}
