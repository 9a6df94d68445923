import { getOpenIdUuid, getOpenid } from '../../core/identity.ts';
import { logInfo } from '../../core/log.ts';
import { leave } from '../../core/panels/leave.ts';
import { Verified } from '../../core/panels/RealNamePanel.ts';
import { setClipboardData, showToast, startAnew } from '../../core/services/host.ts';
import { applySpotConfig } from '../../core/spots/configs.ts';
import { initSdkDebug2 } from '../../core/start/panels.ts';
import { state } from '../../core/state.ts';
import { SdkCache } from '../../core/store/SdkCache.ts';
import { SdkUser } from '../../core/user/SdkUser.ts';
import { SdkAD } from '../SdkAD.ts';
import { FAKE_ADS, SAVE_CONFIG } from './stored.ts';

interface Switch {
  isOn(): boolean;
  set(on: boolean): void;
}

/** What testers can change in how the SDK behaves on this device, by the names of the menu's items. */
export const switches: Record<string, Switch> = {
  /** Native ads may be shown on a plain web page. */
  fackAd: {
    isOn: () => state.isFakeAd,
    set(on) {
      state.isFakeAd = on;
      SdkCache.setItem(FAKE_ADS, on);
    },
  },
  saveConfig: {
    isOn: () => SdkCache.getItem(SAVE_CONFIG, false),
    set(on) {
      SdkCache.setItem(SAVE_CONFIG, on);
      state._isShenhe = !on;
    },
  },
  /** Reward videos count as watched at once. */
  noVideo: {
    isOn: () => state.isNoVideo,
    set(on) {
      state.isNoVideo = on;
    },
  },
  videoFail: {
    isOn: () => state.isVideoFail,
    set(on) {
      state.isVideoFail = on;
    },
  },
  strengthen: {
    isOn: () => state.strengthenMode > 0,
    set(on) {
      state.strengthenMode = on ? 1 : 0;
      SdkAD.startAutoSpotTimer();
    },
  },
  /** The user counts as one who came through a campaign. */
  adUser: {
    isOn: SdkUser.isPromoteUser,
    set(on) {
      if (on) SdkUser.setPromote();
      else SdkUser.resetUser();
      applySpotConfig();
    },
  },
};

/** What the other items of the same page do. */
export const actions: Record<string, () => void> = {
  consoleInfo() {
    void initSdkDebug2();
    void copyIds();
  },
  /** Goes on as if the player had passed the real-name check that is open now. */
  noVerify() {
    const { ins, callback } = Verified;
    if (!ins) return;
    callback();
    leave(ins.owner);
  },
  /** Empties the storage, every game's save included, and starts anew. */
  clear: () => void startAnew(),
};

async function copyIds(): Promise<void> {
  logInfo('复制uuid');
  try {
    await setClipboardData(JSON.stringify({ uuid: getOpenIdUuid(), openid: getOpenid() }));
    showToast('成功复制uuid');
  } catch (reason) {
    showToast(`复制uuid失败:${reason}`);
  }
}
