import type { Node2D } from '../../engine/flat/Node2D.ts';
import { type AdFrame, state } from '../core/state.ts';

export type Ad = AdFrame | Node2D;

export interface AdCalls {
  show?: () => void;
  hide?: () => void;
  close?: () => void;
}

/** An ad that may have to make way for others on the screen. */
export interface AdQueueEntry {
  ad: Ad;
  /** What it shows as, and where it comes from: the keys of `adShowType` and `adSourceType`. */
  show: number;
  source: number;
  showCall: () => void;
  hideCall: () => void;
  closeCall: () => void;
}

const entries = new WeakMap<Ad, AdQueueEntry>();

/** The ad's entry, with the given calls. */
export function getAdQueueObj(ad: Ad, show: number, source: number, call: AdCalls = {}): AdQueueEntry {
  const known = entries.get(ad);
  const nothing = () => {};
  const entry = {
    ad,
    show,
    source,
    showCall: call.show ?? known?.showCall ?? nothing,
    hideCall: call.hide ?? known?.hideCall ?? nothing,
    closeCall: call.close ?? known?.closeCall ?? nothing,
  };
  entries.set(ad, entry);
  return entry;
}

export function rmvAdQueue(ad: Ad): void {
  state._adQueue = state._adQueue.filter((entry) => entry.ad !== ad);
}

/** Shows the ad on top. */
export function checkAdQueue(): void {
  state._adQueue.at(-1)?.showCall();
}
