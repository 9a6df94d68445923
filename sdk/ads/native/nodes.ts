import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { isLive } from '../../../engine/script/life.ts';
import { logInfo } from '../../core/log.ts';
import { adTrackPust } from '../../core/report/facade.ts';
import { makePrefab } from '../../core/services/prefabs.ts';
import { state } from '../../core/state.ts';
import { Wait } from '../frame/Wait.ts';
import { rmvAdQueue } from '../queue/adQueue.ts';
import { modelOf, type NativeNodeModel } from './model.ts';
import { getNativeData } from './store.ts';

// Native ads that the game draws on nodes of its own.

const BADGE = 'NativeBoxBtnLogo';

const refreshes = { banner: new Wait(), box: new Wait(), icon: new Wait() };

export function refreshNativeBanner(): void {
  refresh(state._tNativeBanner, refreshes.banner, state.refreshBannerTime);
}

export function refreshNativeBox(): void {
  refresh(state._tNativeBox, refreshes.box, state.Native_icon_refresh_interval);
}

export function refreshNativeIcon(): void {
  refresh(state._tNativeIcon, refreshes.icon, state.Native_icon_refresh_interval);
}

/** Changes a node's ad every so many seconds, as long as the node is there. */
function refresh(node: Node2D | undefined, wait: Wait, seconds: number): void {
  if (!node || state.isHuawei) return;
  wait.start(seconds, () => {
    if (!isLive(node)) return;
    const { track = '', adId } = modelOf(node) ?? {};
    adTrackPust('request', track, adId);
    getNativeData();
    adTrackPust('show', track, adId);
    refresh(node, wait, seconds);
  });
}

/** Hides a native ad with the buttons that belong to it. */
export function hideNative(node: Node2D | undefined): void {
  const model = node && modelOf(node);
  if (!model) return;
  if (node === state._tNativeBanner) refreshes.banner.stop();
  model.closeCall?.();
  for (const button of model.clickBtns ?? []) button.active = false;
  rmvAdQueue(node);
}

/** Dresses a native ad's button: its picture, the host's mark, and the badge that says that it is an ad. */
export function renderNativeBtn(model: NativeNodeModel, button: Node2D): void {
  model.clickBtnTxt = button.childAt(0);
  model.clickBtnImg = model.clickBtnTxt ? undefined : button;
  if (model.clickBtnImg && state.AdBtnImg !== 0 && button instanceof Picture) {
    // The button keeps its size, whatever picture it gets.
    button.resize(button.width, button.height);
    button.skin =
      state.AdBtnImgCustom[state.AdBtnImg - 1] ?? `sdkRes/native/adBtnImg/text_${state.AdBtnImg}.png`;
    logInfo(button.skin.replace(/\.png$/, ''));
  }
  const alpha = state.AdBtnFlag / 255;
  if (model.logo) model.logo.alpha = alpha;
  void showBadge(model.clickBtnTxt ?? button, alpha);
}

async function showBadge(place: Node2D, alpha: number): Promise<void> {
  const badge = place.child(BADGE) ?? (await makePrefab(`sdkPref/native/${BADGE}.json`));
  if (!badge || place.destroyed) return;
  badge.alpha = alpha;
  if (!badge.parent) place.addChild(badge);
}

/** Pledged: older games ask for this, and there is nothing behind it. */
export function showNativeModel(_data?: unknown): false {
  return false;
}
