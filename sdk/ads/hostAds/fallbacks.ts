import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { addScript, getScript } from '../../../engine/script/life.ts';
import { hideBanner, showNativeSpot } from '../../core/adRequests.ts';
import { BindBtnCtrl } from '../../core/host/hostAd.ts';
import { logInfo } from '../../core/log.ts';
import { adTrackPust } from '../../core/report/facade.ts';
import { state } from '../../core/state.ts';
import { addAdQueue } from '../queue/adQueue.ts';
import { AdShowType, AdSourceType } from '../queue/rules.ts';
import { SdkAD } from '../SdkAD.ts';
import { showCustom, showCustomWx } from './custom.ts';

const VIDEO_RETRY_MS = 15_000;

/** Shows the host's banner; it goes with a node if one is given. */
export function showSysBanner({ node }: { node?: Node2D } = {}): true | undefined {
  const frame = state._adBanner;
  if (!frame?.enable) return undefined;
  if (state.isTt) frame.hide();
  if (node && !getScript(node, BindBtnCtrl)) addScript(node, BindBtnCtrl, { onDisable: hideBanner });
  addAdQueue(frame, AdShowType.banner, AdSourceType.sysBanner, {
    show: () => frame.show({ param: { style: {} } }),
  });
  adTrackPust('show', 'sys_banner');
  return true;
}

/** For frames with interstitials: another kind comes in the place of one that failed. */
export function onErrorSpot(isShow: boolean, _error?: unknown): void {
  logInfo('系统插屏报错', isShow);
  if (state.isHuawei) return;
  if (state.isCustomFast) {
    state.lastSpotTime = 0;
    if (state.isWx) showCustomWx(1);
    else showCustom(1, 1);
    state.isCustomFast = false;
  } else if (isShow) void showNativeSpot();
}

/** For frames with reward videos: gives the screen back, and loads another one after a while. */
export function onErrorVideo(_isShow: boolean, _error?: unknown): void {
  clearTimeout(state._videoAdTimeOut);
  state._videoAdTimeOut = setTimeout(() => !state.isHuawei && state._adVideo?.loadAd(), VIDEO_RETRY_MS);
  SdkAD.unblock();
}
