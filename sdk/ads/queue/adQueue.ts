import { Node2D } from '../../../engine/flat/Node2D.ts';
import { logInfo } from '../../core/log.ts';
import { state } from '../../core/state.ts';
import { type Ad, type AdCalls, type AdQueueEntry, entryOf, getAdQueueObj } from './entries.ts';
import { AdMutexResult, type AdShowType, type AdSourceType, checkMutex } from './rules.ts';

export { getAdQueueObj } from './entries.ts';
export { checkMutex } from './rules.ts';

// Ads that want to be on the screen together stand in one queue, the uppermost last. After every change,
// the one on top is held against those below it, and shown if none of them is against it.

/** Puts an ad on top, and settles what becomes of it and of those below. */
export function addAdQueue(ad: Ad, show: AdShowType, source: AdSourceType, calls?: AdCalls): void {
  take(ad);
  logInfo('添加广告队列：', ad.name);
  state._adQueue.push(getAdQueueObj(ad, show, source, calls));
  startCheckAdQ();
}

/** The ad has gone from the screen, or is going: the next one may come. */
export function rmvAdQueue(ad: Ad): void {
  if (!take(ad)) return;
  logInfo('移除广告队列：', ad.name);
  startCheckAdQ();
}

/** Takes every ad off the screen, the uppermost first. */
export function rmvAllAdQueue(): void {
  for (const { ad } of [...state._adQueue].reverse()) {
    if (ad instanceof Node2D) ad.active = false;
    else ad.hide();
    rmvAdQueue(ad);
  }
}

/** Puts an ad back under all others, as it was. */
export function resumeAdQueue(ad: Ad): true | undefined {
  const entry = entryOf(ad);
  if (!entry || state._adQueue.includes(entry)) return undefined;
  state._adQueue.unshift(entry);
  startCheckAdQ();
  return true;
}

export function isInAdQueue(ad: Ad): boolean | undefined {
  const entry = entryOf(ad);
  return entry && state._adQueue.includes(entry);
}

/** Settles what becomes of the ad on top. A show call may take its own ad out, which settles the next one. */
export function checkAdQueue(): void {
  const top = state._adQueue.at(-1);
  if (top) {
    logInfo('---检测互斥---', top.ad.name);
    if (makeWay(top)) show(top);
    else if (top.ad instanceof Node2D) top.hideCall();
  }
  logInfo('当前队列：', state._adQueue.map(({ ad }) => ad.name).join());
}

export const startCheckAdQ = checkAdQueue;

/** Has the ads below make way for the one on top, down to the first that doesn't: then it can't be shown now. */
function makeWay(top: AdQueueEntry): boolean {
  const queue = state._adQueue;
  for (let at = queue.length - 2; at >= 0; at--) {
    const below = queue[at];
    // Whoever makes way may take others along.
    if (!below) continue;
    const verdict = judge(below, top);
    if (verdict === AdMutexResult.dropTop) queue.pop();
    if (verdict === AdMutexResult.delayTop) waitUnder(below, top);
    if (verdict === AdMutexResult.dropTop || verdict === AdMutexResult.delayTop) return false;
    if (verdict === AdMutexResult.hideBelow) below.hideCall();
    if (verdict === AdMutexResult.closeBelow) {
      queue.splice(at, 1);
      below.closeCall();
      logInfo('移除广告：', below.ad.name);
    }
    // The lowest two come back beside an ad that disturbs nobody.
    if (verdict === AdMutexResult.coexist && at <= 1) {
      show(below);
      return true;
    }
  }
  return true;
}

/** The ad on top waits under the one that is against it, and under the next one that is. */
function waitUnder(below: AdQueueEntry, top: AdQueueEntry): void {
  const queue = state._adQueue;
  const isAgainst = (entry: AdQueueEntry) => checkMutex(entry, top) === AdMutexResult.delayTop;
  const next = queue.slice(0, queue.indexOf(below)).reverse().find(isAgainst);
  queue.pop();
  queue.splice(queue.indexOf(next ?? below), 0, top);
  logInfo('延迟广告：', top.ad.name);
  if (next) logInfo('延迟广告2：', next.ad.name);
}

function show({ ad, showCall }: AdQueueEntry): void {
  if (showCall() === false) rmvAdQueue(ad);
}

function judge(below: AdQueueEntry, top: AdQueueEntry): AdMutexResult {
  const verdict = checkMutex(below, top);
  logInfo(`${below.ad.name} vs ${top.ad.name}：${verdict}  ${tagsOf(below)}  VS  ${tagsOf(top)}`);
  return verdict;
}

const tagsOf = ({ show, source }: AdQueueEntry) => `${state.adShowType[show]}_${state.adSourceType[source]}`;

/** Takes an ad out of the queue. Tells whether it was in. */
function take(ad: Ad): boolean {
  const entry = entryOf(ad);
  const at = entry ? state._adQueue.indexOf(entry) : -1;
  if (at >= 0) state._adQueue.splice(at, 1);
  return at >= 0;
}
