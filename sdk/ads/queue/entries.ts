import { Node2D } from '../../../engine/flat/Node2D.ts';
import { isLive } from '../../../engine/script/life.ts';
import { logInfo } from '../../core/log.ts';
import { adTrackPust } from '../../core/report/facade.ts';
import { state } from '../../core/state.ts';
import type { AdvertFrame } from '../frame/AdvertFrame.ts';
import { modelOf } from '../native/model.ts';
import type { AdShowType, AdSourceType, Tags } from './rules.ts';

/** Something else that can be shown and hidden. */
interface OtherAd {
  name?: string;
  show(): unknown;
  hide(): unknown;
}
/** An ad of the host in its frame, one that the game draws on a node, or what an adapter brings of its own. */
export type Ad = AdvertFrame | Node2D | OtherAd;

/** What a producer wants done instead of simply showing and hiding its ad. */
export interface AdCalls {
  show?: () => unknown;
  hide?: () => void;
  close?: () => void;
}

/** An ad that may have to make way for others on the screen. */
export interface AdQueueEntry extends Tags {
  ad: Ad;
  /** Answers `false` when the ad can't be shown any more. */
  showCall: () => unknown;
  hideCall: () => void;
  closeCall: () => void;
}

export function entryOf(ad: Ad): AdQueueEntry | undefined {
  return (ad as unknown as Record<string, AdQueueEntry | undefined>)[state._adQueueKey];
}

/** The ad's entry with new tags. Calls that aren't given stay as they were. */
export function getAdQueueObj(
  ad: Ad,
  show: AdShowType,
  source: AdSourceType,
  calls: AdCalls = {},
): AdQueueEntry {
  const entry = entryOf(ad) ?? { ad, show, source, ...usualCalls(ad) };
  Object.assign(entry, { show, source });
  if (calls.show) entry.showCall = calls.show;
  if (calls.hide) entry.hideCall = calls.hide;
  if (calls.close) entry.closeCall = calls.close;
  Object.assign(ad, { [state._adQueueKey]: entry });
  return entry;
}

function usualCalls(ad: Ad): Pick<AdQueueEntry, 'showCall' | 'hideCall' | 'closeCall'> {
  if (ad instanceof Node2D) return nodeCalls(ad);
  return isFrame(ad) ? frameCalls(ad) : NO_CALLS;
}

/** Frames use the queue: it knows them only by what they are like. */
const isFrame = (ad: AdvertFrame | OtherAd): ad is AdvertFrame => 'curAd' in ad;

/** Who queues such an ad says how it comes and goes. */
const NO_CALLS = { showCall() {}, hideCall() {}, closeCall() {} };

function frameCalls(frame: AdvertFrame) {
  return {
    showCall() {
      frame.show(frame._showOpt);
      logInfo('队列--显示系统广告：', frame.name);
    },
    hideCall() {
      frame.hide();
      logInfo('队列--隐藏系统广告：', frame.name);
    },
    closeCall() {
      frame.hide();
      logInfo('队列--关闭系统广告：', frame.name);
    },
  };
}

function nodeCalls(node: Node2D) {
  return {
    showCall() {
      const model = modelOf(node);
      if (model && node.name === 'NativeBanner' && state.nativeBannerBtn)
        model.clickBtns = [state.nativeBannerBtn];
      // Its screen has gone: the ad goes, too.
      if (!node.parent || !isLive(node.parent)) return false;
      node.active = true;
      if (model) adTrackPust('show', model.track ?? '', model.adId);
      logInfo('队列--显示节点广告：', node.name);
      return true;
    },
    hideCall() {
      node.active = false;
      logInfo('队列--隐藏节点广告：', node.name);
    },
    closeCall() {
      node.removeFromParent();
      logInfo('队列--关闭节点广告：', node.name);
    },
  };
}
