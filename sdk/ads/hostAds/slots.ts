import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { PlatformFlags } from '../../core/constants.ts';
import { isPlatform } from '../../core/identity.ts';
import { hideMoreGameBanner, showMoreGameBanner } from '../../core/moreGames.ts';
import { state } from '../../core/state.ts';
import { SdkCache } from '../../core/store/SdkCache.ts';
import type { AdvertFrame } from '../frame/AdvertFrame.ts';
import { hideNative } from '../native/nodes.ts';
import { getNativeData } from '../native/store.ts';
import { addAdQueue, rmvAdQueue } from '../queue/adQueue.ts';
import { AdShowType, AdSourceType } from '../queue/rules.ts';

// The host's own ads, each in its slot of the state. An adapter may fill the slots; on an empty one,
// hiding does nothing and showing answers no.

const MINI_GAME_HOST = 1;
const WEB_PAGE = 4;

function takeAway(frame: AdvertFrame | undefined): void {
  if (!frame) return;
  frame.hide();
  rmvAdQueue(frame);
}

function detach(node: Node2D | undefined): void {
  if (!node?.parent) return;
  node.removeFromParent();
  rmvAdQueue(node);
}

export function hasVideo(): boolean {
  return state.sdk.ptType !== MINI_GAME_HOST || Boolean(state._adVideo?.enable);
}

export const hideSysBanner = () => takeAway(state._adBanner);
export const hideSysSpot = () => takeAway(state._adSpot);
export const hideBoxDrawer = () => takeAway(state._adBDrawer);
export const hideAppBox = () => takeAway(state._adAppBox);

export function hideBoxPortal(): void {
  takeAway(state._adBPortal);
  state.sdk.closeBoxPortalAd?.();
}

export function showAppBox(close?: () => void): true | undefined {
  const box = state._adAppBox;
  if (!box?.enable || !state.spotShowAppBox) return undefined;
  box.show({ close });
  addAdQueue(box, AdShowType.spot, AdSourceType.recomBox);
  return true;
}

export function showBlock(_options?: unknown): true | undefined {
  return state._adBlock?.enable || undefined;
}

export function hideBlock(): void {
  state._adBlock?.hide();
}

// Other games of the house

export const hideRecomBanner = () => detach(state._tRecomBanner);
export const hideRecomSpot = () => detach(state._tRecomSpot);
export const hideRecomBox = () => detach(state._tRecomBox);
export const hideRecomSide = () => detach(state._tRecomSide);

export const showBoxBanner = showMoreGameBanner;
export const hideBoxBanner = hideMoreGameBanner;

/** Remembers where the player has put the side bar of other games. */
export function setSideCache(y: number, isRight: boolean): void {
  SdkCache.setItem(SdkCache.MG_SIDE_CACHE, [y + state.sdkRoot.height / 2, isRight]);
}

/** On one host, two kinds of boxes take turns. */
export function nextMgBoxType(): boolean {
  if (!isPlatform(PlatformFlags.wx)) return false;
  state._mgBoxType = (state._mgBoxType + 1) % 2;
  return state._mgBoxType === 1;
}

// Native ads

export function canShowNative(): boolean {
  if (state.isHuawei || !state._adNative?.enable || state.isShenhe() || !state._hasNativeData) return false;
  return state.sdk.ptType !== WEB_PAGE || state.isFakeAd;
}

export const hideNativeBanner = () => hideNative(state._tNativeBanner);
export const hideNativeSpot = () => hideNative(state._tNativeSpot);
export const hideNativeBox = () => hideNative(state._tNativeBox);
export const hideNativeCustomBox = () => hideNative(state._tNativeCustomBox);
export const hideNativeIcon = () => hideNative(state._tNativeIcon);

/** Takes the next native ad. */
export function setNativeData(_native?: unknown, _model?: unknown): true | undefined {
  return getNativeData() !== undefined || undefined;
}

/** Gives the buttons of native ads the game's own pictures. */
export function setAdBtnImgCustom(skins: string[] = []): void {
  state.AdBtnImgCustom = skins;
}

/** Removes the icons of other games that stand on a node, or all of them. */
export function hideRecomIcon(parent?: Node2D): void {
  for (const icon of state._tRecomIcons.filter((icon) => !parent || icon.parent === parent)) {
    state._tRecomIcons.splice(state._tRecomIcons.indexOf(icon), 1);
    icon.destroy();
    rmvAdQueue(icon);
  }
}

// Several at once

export function hideMoreGameSpot(): void {
  hideNativeSpot();
  hideRecomSpot();
  hideBoxPortal();
  void hideBoxBanner();
  hideAppBox();
}

export function hideMoreGameBox(): void {
  hideRecomBox();
  hideNativeBox();
  hideAppBox();
  void hideBoxBanner();
}

export function hideMoreGameIcon(): void {
  state.sdk.hideMoreGameIcon();
  hideNativeIcon();
  hideRecomIcon();
  hideCustom(0);
}

// Pledged: older games call these. Nothing is behind them any more, and their answers are fixed.

const yes = (_options?: unknown) => true;
const nothing = (_options?: unknown) => {};
export const showRecomBanner = yes;
export const showRecomSpot = yes;
export const showRecomPage = yes;
export const showRecomIcon = yes;
export const hasShowType = yes;
export const showRecomSide = nothing;
export const showAutoRecomPage = nothing;
export const showRecomBox = nothing;
export const showBoxPortalVIVO = nothing;
export const setMoreGameIcons = nothing;
export const showNativeBanner = nothing;
export const showNativeCustomBox = nothing;
export const setNativeBannerBtn = nothing;
export const clearNativeBannerBtn = nothing;

export function hideCustom(_which: number): void {}

export function showNativeBox(_options?: unknown): false | undefined {
  return state.isVivo && state.isShenhe() ? false : undefined;
}

export function showNativeIcon(_options?: unknown): false | undefined {
  return state.closeIconNative ? false : undefined;
}
