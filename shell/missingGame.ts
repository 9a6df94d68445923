/**
 * Lies in each game's page itself: whatever the network loses after the page, the player hears of it, and the game opens
 * as soon as it can be had.
 */
import { stopAsking } from '../engine/load/notice.ts';
import { openAnew, pageIsThere } from '../engine/load/openAnew.ts';
import { noteWayHere } from './wayHere.ts';

/** When no file has come for so long, the network may be away, though nobody says so. */
const SILENCE_MS = 10_000;
/** One that still brings the page is only slow: it may need so long for the largest script. */
const SLOW_MS = 120_000;

// The phone, which leads back, may be what is missing.
noteWayHere();

let isMissing = true;
/** The development server brings a script of its own, which says nothing of the game's. */
let isLost = false;
let silence = setTimeout(doubt, SILENCE_MS);
const files = new PerformanceObserver((list) => {
  // The page that `doubt` has fetched says nothing of the scripts.
  if (list.getEntries().some((file) => (file as PerformanceResourceTiming).initiatorType !== 'fetch'))
    waitFor(SILENCE_MS, doubt);
});
files.observe({ type: 'resource' });

// Whether a script has come is told to nobody but itself, and to the document on the way there.
for (const type of ['load', 'error']) document.addEventListener(type, hearOfGame, true);

function waitFor(ms: number, act: () => void): void {
  clearTimeout(silence);
  silence = setTimeout(act, ms);
}

async function doubt(): Promise<void> {
  if (await pageIsThere()) waitFor(SLOW_MS, ask);
  else await ask();
}

const ask = () => openAnew(() => isMissing);

async function hearOfGame({ type, target }: Event): Promise<void> {
  if (!(target instanceof HTMLScriptElement) || target.type !== 'module') return;
  files.disconnect();
  clearTimeout(silence);
  if (type === 'error') {
    isMissing = isLost = true;
    if (!(await isExplained())) await ask();
  } else if (!isLost) {
    // From here on the game asks for itself.
    isMissing = false;
    stopAsking();
  }
}

/** While a game is being written, the development server says over the page what is wrong with its script. */
async function isExplained(): Promise<boolean> {
  if (!document.querySelector('script[src="/@vite/client"]')) return false;
  await new Promise((said) => setTimeout(said, 1000));
  return document.querySelector('vite-error-overlay') !== null;
}
