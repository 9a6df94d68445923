import { Node2D } from '../../../engine/flat/Node2D.ts';
import { logInfo } from '../../core/log.ts';
import { state } from '../../core/state.ts';
import { type Ad, type AdCalls, type AdQueueEntry, entryOf, getAdQueueObj } from './entries.ts';
import { AdMutexResult, type AdShowType, type AdSourceType, checkMutex } from './rules.ts';

export { getAdQueueObj } from './entries.ts';
export { checkMutex } from './rules.ts';

// Ads that want to be on the screen together stand in one queue, the uppermost last. After every change
// two things hold: no ad is seen over another that forbids it, and whoever isn't seen waits for one that is.

/** Puts an ad on top, and settles what becomes of it and of those below. */
export function addAdQueue(ad: Ad, show: AdShowType, source: AdSourceType, calls?: AdCalls): void {
  logInfo('添加广告队列：', ad.name);
  const entry = getAdQueueObj(ad, show, source, calls);
  take(entry);
  state._adQueue.push(entry);
  newcomer = entry;
  checkAdQueue();
}

/** The ad has gone from the screen, or is going: others may come back. */
export function rmvAdQueue(ad: Ad): void {
  const entry = entryOf(ad);
  if (!entry || !take(entry)) return;
  entry.shown = false;
  logInfo('移除广告队列：', ad.name);
  checkAdQueue();
}

/** Takes every ad off the screen. */
export function rmvAllAdQueue(): void {
  for (const entry of state._adQueue.splice(0).reverse()) {
    entry.shown = false;
    if (entry.ad instanceof Node2D) entry.ad.active = false;
    else entry.ad.hide();
  }
}

/** Puts an ad back under all others, as it was. */
export function resumeAdQueue(ad: Ad): true | undefined {
  const entry = entryOf(ad);
  if (!entry || state._adQueue.includes(entry)) return undefined;
  state._adQueue.unshift(entry);
  checkAdQueue();
  return true;
}

export function isInAdQueue(ad: Ad): boolean | undefined {
  const entry = entryOf(ad);
  return entry && state._adQueue.includes(entry);
}

/** It has just come: its show call runs even if it is on the screen, because its options may be new. */
let newcomer: AdQueueEntry | undefined;
let settling = false;
let changed = false;

/** Judges the ad on top, then shows and hides until everything is as the rules want it. */
export function checkAdQueue(): void {
  changed = true;
  // An ad that can't be shown leaves the queue while it is being settled: then it is settled once more.
  if (settling) return;
  settling = true;
  try {
    while (changed) {
      changed = false;
      judgeTop();
      settle();
    }
  } finally {
    settling = false;
  }
  logInfo('当前队列：', state._adQueue.map(({ ad }) => ad.name).join());
}

export const startCheckAdQ = checkAdQueue;

/** Lets the ad on top stay, wait under another, or go, and closes those that may not be under it. */
function judgeTop(): void {
  const queue = state._adQueue;
  const top = queue.at(-1);
  if (!top) return;
  const below = queue.slice(0, -1).reverse();
  const verdicts = new Map(below.map((entry) => [entry, judge(entry, top)]));
  const against = below.find((entry) => FORBIDS.includes(verdicts.get(entry)!));
  if (against && verdicts.get(against) === AdMutexResult.dropTop) {
    queue.pop();
    hide(top);
  } else if (against) {
    const lowest = below.filter((entry) => verdicts.get(entry) === AdMutexResult.delayTop).at(-1)!;
    queue.pop();
    queue.splice(queue.indexOf(lowest), 0, top);
    logInfo('延迟广告：', top.ad.name);
  } else
    for (const entry of below) {
      if (verdicts.get(entry) === AdMutexResult.closeBelow && take(entry)) close(entry);
    }
}

const FORBIDS = [AdMutexResult.dropTop, AdMutexResult.delayTop];

function judge(below: AdQueueEntry, top: AdQueueEntry): AdMutexResult {
  const verdict = checkMutex(below, top);
  logInfo(`${below.ad.name} vs ${top.ad.name}：${verdict}  ${tagsOf(below)}  VS  ${tagsOf(top)}`);
  return verdict;
}

const tagsOf = ({ show, source }: AdQueueEntry) => `${state.adShowType[show]}_${state.adSourceType[source]}`;

/** From above: whoever may be seen together with those above is shown, and the others are hidden. */
function settle(): void {
  const seen: AdQueueEntry[] = [];
  for (const entry of [...state._adQueue].reverse()) {
    const fits = seen.every((above) => checkMutex(entry, above) === AdMutexResult.coexist);
    if (fits) seen.push(entry);
    else hide(entry);
  }
  for (const entry of seen.reverse()) {
    if (!changed && (!entry.shown || entry === newcomer)) show(entry);
  }
  if (!changed) newcomer = undefined;
}

function show(entry: AdQueueEntry): void {
  if (entry === newcomer) newcomer = undefined;
  entry.shown = true;
  if (entry.showCall() === false) rmvAdQueue(entry.ad);
}

function hide(entry: AdQueueEntry): void {
  if (!entry.shown) return;
  entry.shown = false;
  entry.hideCall();
}

function close(entry: AdQueueEntry): void {
  entry.shown = false;
  entry.closeCall();
  logInfo('移除广告：', entry.ad.name);
}

/** Takes an entry out of the queue. Tells whether it was in. */
function take(entry: AdQueueEntry): boolean {
  const at = state._adQueue.indexOf(entry);
  if (at >= 0) state._adQueue.splice(at, 1);
  return at >= 0;
}
