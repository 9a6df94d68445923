/*
 * Requests template ads as interstitials, banners, icons or grids. A request picks a frame from
 * `state._adCustoms`, gives it a place and a fallback where it needs them, and puts it into the ad
 * queue; the frame's own show mostly runs later, from the queue's callback. A style other than 0
 * means an interstitial, which has to respect the interval kept through `state.lastSpotTime`.
 * False means refused, true means queued.
 */
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { addScript, getScript } from '../../../engine/script/life.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { hideBanner, showBanner, showSpot } from '../../core/adRequests.ts';
import { PlatformFlags, SpotMoment } from '../../core/constants.ts';
import { BindBtnCtrl } from '../../core/host/hostAd.ts';
import { isPlatform } from '../../core/identity.ts';
import { logInfo } from '../../core/log.ts';
import { getSystemInfoSync } from '../../core/services/host.ts';
import { getWorldPos } from '../../core/services/stageTools.ts';
import { isSpotInterval } from '../../core/spots/rule.ts';
import { state } from '../../core/state.ts';
import type { AdvertFrame } from '../frame/AdvertFrame.ts';
import type { ShowOptions } from '../frame/options.ts';
import { addAdQueue } from '../queue/adQueue.ts';
import { AdShowType, AdSourceType } from '../queue/rules.ts';
import { type CustomAdStyle, CustomAdType, placeCustom, wxPlace } from './places.ts';
import { hasShowType, hideCustom } from './slots.ts';

// Ads that a host draws from a template, in a place that the game chooses.

const SLOWLY_S = 999;

/** Takes the frame for an ad that is to be shown now; nothing while it can't be. */
function free(frame: AdvertFrame | undefined, show: AdShowType): AdvertFrame | undefined {
  // Reading `enable` does more than test: a frame that is resting takes itself out of the queue.
  return frame?.enable && !hasShowType(show) ? frame : undefined;
}

/** Should the ad fail, an ordinary one of its kind comes instead. */
function fallBack(frame: AdvertFrame, asSpot: boolean): void {
  frame.errorCall = () => {
    // Cleared before the replacement is asked for, so that this call isn't handed to later ad
    // objects.
    frame.errorCall = undefined;
    if (!asSpot) return showBanner();
    // Wipes the time noted for the failed ad before its replacement is requested.
    state.lastSpotTime = 0;
    showSpot(SpotMoment.other);
  };
}

function prepare(frame: AdvertFrame, options: ShowOptions, asSpot: boolean): void {
  // Only the coming or going of options counts as a change. A frame that was preloaded but never
  // shown has none yet, so its ad object is closed and the next is made with these options. That
  // one also takes the errorCall set below, since a frame passes it on when it creates an object.
  if (frame.checkOptChange(options)) frame.close();
  fallBack(frame, asSpot);
}

/** Whether the next interstitial after a level has still to wait. */
function tooSoon(): boolean {
  const soon = isSpotInterval(SpotMoment.result);
  if (soon) logInfo('插屏间隔中');
  return soon;
}

export function showCustom(
  type: CustomAdType = CustomAdType.banner,
  style: CustomAdStyle = 0,
  closeCall: () => void = () => {},
  isAuto = false,
): boolean | undefined {
  // On this host the style alone chooses between interstitial and banner; closeCall and isAuto
  // play no part. An icon goes to the middle of the stage.
  if (state.isWx) {
    if (type !== CustomAdType.icon) return showCustomWx(style);
    const middle = new Node2D();
    middle.position.set(stage.width / 2, stage.height / 2);
    return showCustomIconWx(middle);
  }
  // This host's own banner serves for style 0, whatever the type, and undefined tells that nothing
  // was queued.
  if (state.isOppo && !style) {
    state.sdk.showBanner();
    return undefined;
  }
  const asSpot = Boolean(style);
  // Automatic interstitials skip the interval, and further down they don't set lastSpotTime
  // either, so they never delay the others.
  if (!isAuto && asSpot && tooSoon()) return false;

  const { id, place } = placeCustom(type, getSystemInfoSync());
  const show = asSpot ? AdShowType.spot : AdShowType.banner;
  // Only an interstitial gets a place; spreading false adds nothing.
  const options: ShowOptions = { close: closeCall, ...(asSpot && place && { param: { style: place } }) };
  const frame = free(state._adCustoms[id], show);
  if (!frame) return false;
  frame.refresh = asSpot ? SLOWLY_S : state.refreshBannerTime;
  // Without loop, a refresh closes the ad object and makes a new one instead of showing the same
  // again.
  if (!asSpot && (state.isOppo || state.isVivo)) frame.loop = false;
  prepare(frame, options, asSpot);
  addAdQueue(frame, show, AdSourceType.nativeTemplate, {
    show() {
      if (asSpot && !isAuto) state.lastSpotTime = Date.now();
      // onErrorSpot and askForBannerAgain read this flag to choose a template ad; showing one uses
      // it up.
      state.isCustomFast = false;
      later(asSpot ? state.nativeDelayShowTime : 0, () => frame.show(options));
      // Both timers start together, so the delay is part of the closing time: closing after 5
      // seconds with a delay of 1 leaves about 4 on the screen.
      if (asSpot && isAuto) closeByItself();
    },
  });
  return true;
}

function closeByItself(): void {
  const seconds = Number(state.opSpotNew.autoCloseTime);
  // Written this way round, the test also catches NaN: a missing or unreadable time leaves the ad
  // open, as 0 does.
  if (!(seconds > 0)) return;
  logInfo('自动模板调用成功, 设置自动关闭');
  later(seconds, () => {
    logInfo('自动模板调用成功, 自动关闭');
    hideCustom(CustomAdType.spot);
  });
}

export function showCustomWx(style: CustomAdStyle = 0): boolean {
  if (!state.isWx) return false;
  const asSpot = Boolean(style);
  if (!asSpot) hideBanner();
  else if (tooSoon()) return false;
  const show = asSpot ? AdShowType.spot : AdShowType.banner;
  const options: ShowOptions = { param: { style: wxPlace(asSpot, getSystemInfoSync()) } };
  // Here the style is itself the index of the frame, whereas showCustom takes the index from
  // placeCustom.
  const frame = free(state._adCustoms[style], show);
  if (!frame) return false;
  if (!asSpot) frame.loop = false;
  prepare(frame, options, asSpot);
  const hide = () => hideCustom(style);
  addAdQueue(frame, show, AdSourceType.nativeTemplate, {
    show: () =>
      later(asSpot ? state.nativeDelayShowTime : 0, () => {
        frame.show(options);
        // Noted when the delay is over, so the interval counts from the actual call to the frame.
        if (asSpot) state.lastSpotTime = Date.now();
      }),
    hide,
    close: hide,
  });
  return true;
}

/** Shows a small ad beside a node; it goes with the node. */
export function showCustomIconWx(node: Node2D | undefined): boolean {
  const frame = state._adCustoms[2];
  if (!isPlatform(PlatformFlags.wx) && !isPlatform(PlatformFlags.qq)) return false;
  if (!frame || !node) return false;
  const hide = () => hideCustom(2);
  // A node asked for repeatedly keeps a single script, which hides the ad when the node is
  // disabled.
  if (!getScript(node, BindBtnCtrl)) addScript(node, BindBtnCtrl, { onDisable: hide });
  const rate = stage.width / getSystemInfoSync().screenWidth;
  const { x = 0, y = 0 } = getWorldPos(node, { x: 0, y: 0 });
  // The rate is stage units per screen unit, and y is turned over because top counts downwards. On
  // a stage of 750 by 1334 and a screen 375 wide the rate is 2: a node at 375, 667 gives left (375
  // - 72) / 2 = 151.5 and top (1334 - 667 - 106) / 2 = 280.5.
  const style = { left: (x - 36 * rate) / rate, top: (stage.height - y - 53 * rate) / rate };
  if (!frame.enable) return false;
  const options: ShowOptions = { param: { style } };
  frame.loop = false;
  if (frame.checkOptChange(options)) frame.close();
  const show = () => frame.show(options);
  addAdQueue(frame, AdShowType.icon, AdSourceType.nativeTemplate, { show, hide, close: hide });
  return true;
}

/** Other games of the house in a place of the host: a grid, or an icon for type 0. */
export function showCustomRecom(type: number): boolean {
  // Grid and icon alike are refused while hasShowType reports a banner.
  const frame = free(state._adCustoms[type], AdShowType.banner);
  if (!frame) return false;
  addAdQueue(frame, type ? AdShowType.grid : AdShowType.icon, AdSourceType.nativeTemplate);
  return true;
}

/**
 * Zero or less acts at once, before the caller goes on. The timer isn't kept, so a delayed act
 * can't be called off.
 */
function later(seconds: number, act: () => void): void {
  if (seconds > 0) setTimeout(act, seconds * 1000);
  else act();
}
