import { PlatformFlags, SdkUserType } from '../constants.ts';
import { SdkNativeUtils } from '../host/SdkNativeUtils.ts';
import { getVersion, isPlatform } from '../identity.ts';
import { logInfo } from '../log.ts';
import {
  addPromoteSpotConfig,
  addRemainSpotConfig,
  addSpotConfig,
  applySpotConfig,
} from '../spots/configs.ts';
import { SdkNativeConfig } from '../spots/SdkNativeConfig.ts';
import { spotSettings } from '../spots/settings.ts';
import { type SdkState, state } from '../state.ts';
import { SdkCache } from '../store/SdkCache.ts';
import { oneByOne } from './oneByOne.ts';
import { type GameConfig, isRecord } from './record.ts';

type Field = keyof SdkState;

/** Keys that are taken as numbers, with the fields that they set. */
const NUMBERS: [key: string, field: Field][] = [
  ['trackNum', 'trackNum'],
  ['theme', 'mgType'],
  ['canShowNativeSpot', 'canShowNativeSpot'],
  ['closeChickNative', 'showNativeBoxAdBtn'],
  ['closeChickNative', 'closeChickNative'],
  ['nativeADBtnShow', 'showNonNativeBoxAdBtn'],
  ['buttonDelay', 'buttonDelay'],
  ['installShortcutIntervalTime', 'shortcutSpace'],
  ['installShortcutStartTime', 'shortcutStartTime'],
  ['AdBtnImg', 'AdBtnImg'],
  ['AdBtnFlag', 'AdBtnFlag'],
  ['original_plug_closing', 'nativeForceAd'],
  ['Native_icon_refresh_interval', 'Native_icon_refresh_interval'],
  ['Native_icon_close_alpha', 'Native_icon_close_alpha'],
  ['Native_icon_close_range', 'Native_icon_close_range'],
  ['Native_icon_close_size', 'Native_icon_close_size'],
  ['closeIconNative', 'closeIconNative'],
  ['closeChickNative_Icon', 'closeChickNative_Icon'],
  ['videoMark_delay_rate', 'videoMark_delay_rate'],
  ['videoMark_delay_time', 'videoMark_delay_time'],
  ['videoMark_alpha', 'videoMark_alpha'],
  ['videoMark_rate', 'videoMark_rate'],
  ['boxAD_display_rate', 'boxAD_display_rate'],
  ['protocol_display', 'protocol_display'],
  ['false_contacts', 'fContacts'],
  ['refreshBannerTime', 'refreshBannerTime'],
  ['AgeAppropriate', 'ageAppropriate'],
  ['isprotocol', 'isProtocol'],
  ['protocoltype', 'protocoltype'],
  ['Push_button_transparency', 'pushButtonTransparency'],
  ['Push_delay_display', 'pushDelayDisplay'],
  ['morvik_reportFlag', 'reportFlag'],
  ['chanceVideo', 'chanceVideo'],
];

/** The same for one host only. */
const OPPO_NUMBERS: [key: string, field: Field][] = [
  ['showBannerStartTime', 'bannerStartTime'],
  ['showNativeStartTime', 'nativeStartTime'],
  ['closeGamePortalaAd', 'closeShowMoreGameBtnOppo'],
  ['showNativeIntervalTime', 'nativeSpace'],
];

/** The value as a number, the way JSON values convert: true is 1, empty text 0. */
function numberIn(value: unknown): number | undefined {
  const number = value === undefined ? Number.NaN : Number(value);
  return Number.isNaN(number) ? undefined : number;
}

/** Applies the settings of an online record. What a record leaves out stays as it was. */
export function setOnlineDataGameConfig(config: GameConfig): void {
  oneByOne({
    'the mode': () => setModes(config),
    'plain numbers': () => setNumbers(config),
    'native ads': () => setNativeAds(config),
    'desktop icons': () => setShortcuts(config),
    'the real-name check': () => setVerified(config),
    interstitials: () => setSpots(config),
    'ad widgets': () => setWidgets(config),
    "the game's own data": () => {
      state.gameCustomData = config.gameCustom ?? state.gameCustomData;
    },
    analytics: () => drawAnalytics(config),
  });
}

function setNumbers(config: GameConfig): void {
  for (const [key, field] of isPlatform(PlatformFlags.oppo) ? [...NUMBERS, ...OPPO_NUMBERS] : NUMBERS) {
    const value = numberIn(config[key]);
    if (value !== undefined) Object.assign(state, { [field]: value });
  }
  if (numberIn(config.ad_track_log) !== undefined) state.adTrackLog = config.ad_track_log;
  if (numberIn(config.canShowMoreGameGrid) !== undefined)
    state.canShowMoreGameGrid = config.canShowMoreGameGrid;
}

function setModes(config: GameConfig): void {
  const server = numberIn(config.serverVersion);
  // Testers can keep the review mode off.
  const kept = SdkCache.getItem('sdk_debug_saveConfig', false);
  if (server !== undefined) state._isShenhe = !kept && server < Number(getVersion());
  state.strengthenMode = numberIn(config.strengthenMode) ?? 0;
  state.isStrengthen();
  if (config.isLog !== undefined && config.isLog !== null) state.isLog = numberIn(config.isLog) ?? 0;
}

function setNativeAds(config: GameConfig): void {
  const native = SdkNativeConfig;
  const { nativeDelayShowTime, nativeDelayDestroyTime, canShowNativeAd, native_trigger_mode } = config;
  if (nativeDelayShowTime !== undefined) native.delayShowTime = Number(nativeDelayShowTime);
  if (nativeDelayDestroyTime !== undefined) native.delayDestroyTime = Number(nativeDelayDestroyTime);
  if (canShowNativeAd !== undefined) native.canShowNativeAd = canShowNativeAd;
  if (native_trigger_mode !== undefined) native.triggerMode = Number(native_trigger_mode);
  if (config.nativeAdLoadServerRes !== undefined)
    native.SDKNativeAdLoadServerRes = config.nativeAdLoadServerRes;
  native.setSpotConfig({
    closeAlpha: config.spot_close_but_alpha,
    closeSize: config.spot_close_but_size,
    closeRange: config.spot_close_but_range,
    clickClose: config.spot_click_close,
  });
  native.setBannerConfig({
    showHeight: config.banner_show_height,
    closeAlpha: config.banner_close_but_alpha,
    closeSize: config.banner_close_but_size,
    closeRange: config.banner_close_but_range,
    CloseShow: config.banner_close_but_show,
  });
}

function setShortcuts(config: GameConfig): void {
  state.canShowShortcut = !config.closeShortcut;
  setTimeout(() => {
    state._canAutoShortcut = true;
  }, state.shortcutStartTime * 1000);
}

function setVerified(config: GameConfig): void {
  const verified = numberIn(config.isVerified);
  // A native shell decides for itself.
  if (verified !== undefined && !SdkNativeUtils.isNative) state.isVerified = verified;
  SdkCache.setItem(undefined, state.isVerified, 'morvik_isVerified');
}

function setSpots(config: GameConfig): void {
  const { otherspot, spots, opSpotNew, PromoteUserParam, remainUserParam } = config;
  addSpotConfig(SdkUserType.normal, {
    ...(otherspot !== undefined && { otherspot }),
    ...(spots !== undefined && { spots }),
    ...(isRecord(opSpotNew) && { opSpotNew }),
  });
  applySpotConfig(SdkUserType.normal);
  if (isRecord(PromoteUserParam)) addPromoteSpotConfig(PromoteUserParam);
  if (isRecord(remainUserParam)) addRemainSpotConfig(remainUserParam);
  if (isRecord(config.ad_interval)) spotSettings.adInterval = config.ad_interval;
  if (config.spot_Interval) spotSettings.spotInterval = Number(config.spot_Interval);
  if (config.autoSpots) state.autoSpots = String(config.autoSpots).split(',');
  if (config.ad_offer) spotSettings.ad_offer = Number(config.ad_offer);
}

function setWidgets({ adControls, autoVideoLevelConfig, autoTemplateLevelConfig }: GameConfig): void {
  state.autoVideoLevelConfig = autoVideoLevelConfig;
  state.autoTemplateLevelConfig = autoTemplateLevelConfig;
  if (!adControls) return;
  const { adReceiveCheckBox, adChestDialog, adGridChest, adProbabilisticBtn, show } = adControls;
  if (adReceiveCheckBox) state.adReceiveCheckBox = adReceiveCheckBox;
  if (adChestDialog) state.adChestDialog = adChestDialog;
  if (adGridChest) state.adGridChest = adGridChest;
  if (adProbabilisticBtn) {
    const { probability, count, time } = adProbabilisticBtn;
    const hours = time === undefined ? state.adProbabilisticBtn.time : String(time).split(',').map(Number);
    state.adProbabilisticBtn = { probability, count, time: hours };
    logInfo('==== adProbabilisticBtn', state.adProbabilisticBtn);
  }
  if (show !== undefined) state.adControlsShow = show;
}

/** A share of the players, drawn at each start, sends events to the analytics kit. */
function drawAnalytics({ YinLi_trackNum }: GameConfig): void {
  if (YinLi_trackNum && Math.random() * 100 <= Number(YinLi_trackNum)) state.geReportFlag = 1;
}
