import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { timers } from '../../../engine/time/Timers.ts';
import { getOpenIdUuid, getOpenid, setOpenid } from '../identity.ts';
import { deviceRecord } from '../net/headers.ts';
import { initHeader, setCommonResquestHeader } from '../net/ownRequests.ts';
import { get2, getHttpUrl, post } from '../net/post.ts';
import { state } from '../state.ts';
import * as dates from './dates.ts';
import * as random from './random.ts';
import * as visits from './visits.ts';

type Callback = () => void;

/** Removes the first occurrence. */
function removeItem<Item>(list: Item[], item: Item): void {
  const at = list.indexOf(item);
  if (at >= 0) list.splice(at, 1);
}

/** Fills what `target` lacks from `source`. */
function copyTo<Target extends object>(target: Target, source: object): Target {
  const [to, from] = [target as Record<string, unknown>, source as Record<string, unknown>];
  for (const key in from) to[key] ??= from[key];
  return target;
}

/** A promise with the functions that settle it. */
function withResolvers<Value>() {
  let resolve!: (value: Value | PromiseLike<Value>) => void;
  let reject!: (reason?: unknown) => void;
  const promise = new Promise<Value>((yes, no) => {
    resolve = yes;
    reject = no;
  });
  return { promise, resolve, reject };
}

/** Calls back once after so many seconds of game time: while the game is paused, it waits. */
function scheduleOnce(callback: Callback, seconds = 0): void {
  timers.once(seconds * 1000, SdkUtils, callback);
}

function unschedule(callback: Callback | undefined): void {
  if (callback) timers.clear(SdkUtils, callback);
}

function addClick(node: Node2D, callback: Callback): void {
  if (state.nativeTriggerMode === 0) addButton(node, callback);
  else addTouch(node, callback);
}

function addTouch(node: Node2D, callback: Callback): void {
  node.off('pointerdown', callback);
  node.on('pointerdown', callback);
}

function addButton(node: Node2D, callback: Callback): void {
  node.onTap(null, callback);
}

/** Small helpers that the whole SDK leans on. */
export const SdkUtils = {
  ...random,
  ...dates,
  ...visits,
  removeItem,
  copyTo,
  withResolvers,
  get openId() {
    return state.openId;
  },
  getOpenid,
  setOpenid,
  getOpenUuid: getOpenIdUuid,
  scheduleOnce,
  unschedule,
  addClick,
  addTouch,
  addButton,
  post,
  get2,
  getHttpUrl,
  /** Pledged. */
  get httpRoot() {
    return getHttpUrl();
  },
  initHeader,
  setCommonResquestHeader,
  setXhrDeviveJson: deviceRecord,
};
