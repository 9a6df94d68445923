/*
 * Asks for native ads that the game draws and for the hosts' boxes of games. A request first
 * checks whether its ad may come now, then sets up the node or the frame from `state`, and hands
 * it to the ad queue with its callbacks. The answer true means that the request was passed on, not
 * that an ad is visible; undefined means that it was refused. The favourites prompt stands apart:
 * it goes straight to the host and answers nothing.
 */
import { stage } from '../../../engine/stage/stage.ts';
import { logInfo } from '../../core/log.ts';
import { page } from '../../core/page.ts';
import { getSystemInfoSync } from '../../core/services/host.ts';
import { state } from '../../core/state.ts';
import type { Point } from '../../core/TavoSdk.ts';
import type { NativeNode, NativeNodeModel } from '../native/model.ts';
import { hideNative } from '../native/nodes.ts';
import { addAdQueue } from '../queue/adQueue.ts';
import { AdShowType, AdSourceType } from '../queue/rules.ts';
import { canShowNative, hasShowType, setNativeData } from './slots.ts';

const DRAWER_RETRY_MS = 15_000;
/** Where the drawer stands by itself, in shares of the stage. */
const DRAWER_HEIGHT = 0.65;
const DRAWER_WIDTH = 40;

interface NativeOptions {
  type: AdShowType;
  vec?: Partial<Point>;
  scale?: number;
  track?: string;
  delayShow?: number;
  delayClose?: number;
}

/** Shows the next native ad on a node that the caller has drawn. */
export function showNativeCustom(
  native: NativeNode,
  model: NativeNodeModel,
  data: NativeOptions,
): true | undefined {
  if (!canShowNative()) return undefined;
  // Both delays are overwritten even when the caller gives none, whereas a track or closeCall that
  // the model brings along is kept.
  Object.assign(model, { delayShow: data.delayShow, delayClose: data.delayClose });
  model.track ??= data.track ?? 'native_custom';
  model.closeCall ??= () => native.destroy();
  native.$model = model;
  if (!setNativeData(native, model)) {
    hideNative(native);
    return undefined;
  }
  native.position.set(data.vec?.x ?? 0, data.vec?.y ?? 0);
  native.scale.set(data.scale ?? 1);
  // The queue's close only hides the node; destroying it is left to the model's closeCall.
  addAdQueue(native, data.type, AdSourceType.native, { close: () => hideNative(native) });
  return true;
}

/** Shows a host's grid of games like an interstitial; unforced, only now and then. */
export function showBoxPortal(force = false): true | undefined {
  if (state.isOppo) {
    logInfo('==========showBoxPortalOPPO=========');
    void state.sdk.showMoreGameSpot();
    return true;
  }
  // With a rate of 30 a draw below 0.3 passes; 0 stops every unforced request, and 100 leaves the
  // decision to isStrengthen().
  if (!force && !(Math.random() < state.boxAD_display_rate / 100 && state.isStrengthen())) return undefined;
  const frame = state._adBPortal;
  if (!frame?.enable || hasShowType(AdShowType.spot)) return undefined;
  // A frame hands its errorCall to an ad object on making it, so this counts for the next object,
  // not for one that exists.
  frame.errorCall = undefined;
  const queue = () => addAdQueue(frame, AdShowType.spot, AdSourceType.recomBox);
  if (force) queue();
  else setTimeout(queue, state.nativeDelayShowTime * 1000);
  return true;
}

interface DrawerOptions {
  y?: number;
  isRight?: number;
  sideType_right?: boolean;
}

/** Shows a host's drawer with games at the edge of the screen. */
export function showBoxDrawer(options: DrawerOptions = {}): true | undefined {
  const frame = state._adBDrawer;
  if (!frame?.enable) return undefined;
  const { y = DRAWER_HEIGHT * stage.height, isRight, sideType_right } = options;
  // A given isRight is itself the left edge, even 0, and wins over sideType_right. On a screen 375
  // wide, the right side gives 375 - 40 = 335.
  const left = isRight ?? (sideType_right ? getSystemInfoSync().screenWidth - DRAWER_WIDTH : 0);
  // y counts up from the bottom of the stage, top counts down: at a height of 1280 the default y
  // is 832, and top is 448 times the scale.
  const style = { top: (stage.height - y) * state._screenScale, left };
  // The retry runs the whole request again with the same options, so a frame that has been
  // disabled meanwhile ends the attempts.
  frame.errorCall = () => {
    frame.errorCall = undefined;
    setTimeout(() => showBoxDrawer(options), DRAWER_RETRY_MS);
  };
  addAdQueue(frame, AdShowType.button, AdSourceType.recomBox, {
    show: () => frame.show({ param: { style } }),
  });
  return true;
}

/** Asks the player to keep the game among the favourites of one host. */
export function showFavoriteGuide(type = 'customize'): void {
  const host = page.tt as { showFavoriteGuide?(options: object): void } | undefined;
  if (!state.isTt) return;
  host?.showFavoriteGuide?.({
    type,
    success: ({ isFavorited }: { isFavorited?: boolean } = {}) => logInfo('isFavorited', isFavorited),
    fail: () => logInfo('自定义弹窗展示失败'),
  });
}
