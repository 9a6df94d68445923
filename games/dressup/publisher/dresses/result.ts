/*
 * Chooses what a host adds to the result of a level. One gets its banner, a full-screen ad and,
 * after a win, the fivefold claim; another an ad when the screen goes; a third a strip, at once or
 * later. Other hosts change nothing.
 */
import { AdsType } from '../../../../common/adapter/kinds.ts';
import { gSdk } from '../../../../common/adapter/Platform.ts';
import { screenTimers } from '../../../../engine/time/Timers.ts';
import { DataModule } from '../config/DataModule.ts';
import { showStrip } from './adStrip.ts';
import { type Award, offerFiveTimes } from './fiveTimes.ts';
import type { Dressed } from './index.ts';
import { tellHost, whenGone } from './parts.ts';

/** Where the publisher wants it so, the ad comes when the player has seen the result. */
const AD_LATER_MS = 800;

/** What a level was worth. */
export function dressResult(screen: Dressed, award: Award): void {
  if (gSdk.isTT) {
    tellHost(() => gSdk.sdk.showBanner());
    // Told apart from the banner, so that one failing call does not cost the other.
    tellHost(askForSpot);
    if (award.isWon) void offerFiveTimes(screen, award);
  } else if (gSdk.isQQ) {
    if (DataModule.Ins.isElectOn()) whenGone(screen.owner, askForSpot);
  } else if (gSdk.isVV) {
    if (DataModule.Ins.qx_native_delay()) screenTimers.once(AD_LATER_MS, screen, showAd, screen);
    else showAd(screen);
  }
}

const askForSpot = () => gSdk.sdk.showAds(AdsType.INTERSTITIAL);

function showAd(screen: Dressed): void {
  // The delayed call may come after the player has left.
  if (!screen.isThere) return;
  const strip = {
    part: 'resultAd',
    picture: 'icon',
    go: 'goBtn',
    close: 'btnClosenative',
    leadsToAd: DataModule.Ins.qx_native_click_switch_vivo(),
  } as const;
  void showStrip(screen, strip, (ImgNativeLayer) => {
    // Every way off the ad just removes it; the result stays open.
    const hide = () => ImgNativeLayer.destroy();
    return { picture: hide, go: hide, close: hide };
  });
}
