import type { Node2D } from '../../engine/flat/Node2D.ts';
import { AdProbabilisticBtn } from '../ads/keys/AdProbabilisticBtn.ts';
import { sideBar } from '../ads/sideBar/config.ts';
import { logInfo } from './log.ts';
import { state } from './state.ts';
import type { SliderBarConfig } from './TavoSdk.ts';
import { SdkUser } from './user/SdkUser.ts';

/** Pledged. */
export function createAdProbabilisticBtn(tag: string, node: Node2D): void {
  if (tag) AdProbabilisticBtn.create(tag, node);
  else console.error('adProbabilisticBtn tag错误: ', tag);
}

/** Pledged. */
export function resetAdProbabilisticBtn(tag: string): void {
  AdProbabilisticBtn.reset(tag);
}

/** Pledged. */
export function removeAdProbabilisticBtn(tag: string): void {
  AdProbabilisticBtn.remove(tag);
}

/** Whether the button is to play a video now. A yes counts as played. Pledged. */
export function getAdProbabilisticBtnState(tag: string): boolean {
  return AdProbabilisticBtn.canShowVideo(tag);
}

export function checkSliderBarIsAvaliable(): Promise<boolean> {
  return state.sdk.checkSliderBarIsAvaliable();
}

export function canJumpSliderBar(): boolean {
  return state.sdk.canJumpSliderBar();
}

export function jumpSliderBar(): void {
  state.sdk.jumpSliderBar();
}

export function isSliderBarLaunch(): boolean {
  return state.sdk.isSliderBarLaunch();
}

export function setSliderBarConfig(config: SliderBarConfig): void {
  sideBar.sliderBarConfig = config;
}

// Pledged: games of older SDKs call these; the widgets behind them are gone.

export function showChestDialog(_callback?: unknown, _closeCallBack?: unknown, _customAward?: unknown): void {
  if (!SdkUser.isPromoteUser() && !state.adControlsShow) {
    logInfo('非广告用户, adControlsShow: ', state.adControlsShow);
  }
}

export function showLaunchReward(_config?: unknown, _type = 0): void {}

export async function showShortcutLaunchReward(_config?: unknown): Promise<void> {}

export async function showGameCenterLaunchReward(_config?: unknown): Promise<void> {}
