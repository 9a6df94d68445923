import type { Node2D } from '../../engine/flat/Node2D.ts';
import type * as HostAds from '../ads/hostAds/index.ts';
import { hideMoreGameBanner, showMoreGameBanner } from './moreGames.ts';
import { state } from './state.ts';

type Operations = {
  [Name in keyof typeof HostAds as (typeof HostAds)[Name] extends (...given: never[]) => unknown
    ? Name
    : never]: (...given: unknown[]) => unknown;
};

function off(): undefined {}
const no = () => false;
const yes = () => true;
const hideBox = () => void hideMoreGameBanner();

/**
 * What the facade can do only where a host has ads of its own. In the app and on plain pages these are off,
 * and say so by answering no or nothing; a host's start puts the real ones in their place. What asks for
 * other games of the house works everywhere.
 */
export const hostAdsOff: Operations = {
  addAdQueue: off,
  addNativeData: off,
  canShowNative: no,
  checkAdQueue: off,
  clearNativeBannerBtn: off,
  checkMutex: off,
  getAdQueueObj: off,
  getNativeData: off,
  hasShowType: yes,
  hasVideo: yes,
  hideAppBox: off,
  hideBlock: off,
  hideBoxBanner: hideMoreGameBanner,
  hideBoxDrawer: off,
  hideBoxPortal: off,
  hideCustom: off,
  hideMoreGameBox: hideBox,
  hideMoreGameIcon: () => state.sdk.hideMoreGameIcon(),
  hideMoreGameSpot: hideBox,
  hideNative: off,
  hideNativeBanner: off,
  hideNativeBox: off,
  hideNativeCustomBox: off,
  hideNativeIcon: off,
  hideNativeSpot: off,
  hideRecomBanner: off,
  hideRecomBox: off,
  hideRecomIcon: off,
  hideRecomSide: off,
  hideRecomSpot: off,
  hideSysBanner: off,
  hideSysSpot: off,
  isInAdQueue: off,
  needLoadNative: yes,
  nextMgBoxType: no,
  onErrorSpot: off,
  onErrorVideo: off,
  refreshNativeBanner: off,
  refreshNativeBox: off,
  refreshNativeIcon: off,
  renderNativeBtn: off,
  reportAdClick: off,
  resumeAdQueue: off,
  rmvAdQueue: off,
  rmvAllAdQueue: off,
  setAdBtnImgCustom: off,
  setMoreGameIcons: off,
  setNativeBannerBtn: off,
  setNativeData: off,
  setSideCache: off,
  showAppBox: off,
  showAutoRecomPage: off,
  showBlock: off,
  showBoxBanner: (node) => showMoreGameBanner(node as Node2D | undefined),
  showBoxDrawer: off,
  showBoxPortal: off,
  showBoxPortalVIVO: off,
  showCustom: no,
  showCustomIconWx: no,
  showCustomRecom: no,
  showCustomWx: no,
  showFavoriteGuide: off,
  showNativeBanner: off,
  showNativeBox: off,
  showNativeCustom: off,
  showNativeCustomBox: off,
  showNativeIcon: off,
  showNativeModel: no,
  showRecomBanner: yes,
  showRecomBox: off,
  showRecomIcon: yes,
  showRecomPage: yes,
  showRecomSide: off,
  showRecomSpot: yes,
  showSysBanner: off,
  startCheckAdQ: off,
};
