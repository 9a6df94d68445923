import { showBanner } from '../../core/adRequests.ts';
import type { HostAd } from '../../core/host/hostAd.ts';
import { state } from '../../core/state.ts';
import { showCustom, showCustomWx } from '../hostAds/custom.ts';

// What some hosts need after an ad was shown or has failed.

const PORTAL_AFTER_MS = 1000;
const NUDGE_MS = 100;

/** A banner has failed a while ago, and somebody still wants one. */
export function askForBannerAgain(): void {
  const { isCustomFast } = state;
  state.isCustomFast = false;
  if (isCustomFast && state.isWx) showCustomWx(0);
  else if (isCustomFast && !state.isOppo && !state.isShenhe()) showCustom(0, 0);
  else showBanner();
}

/** The player has closed one box of games: another one comes. */
export function openPortal(): void {
  setTimeout(() => state._adBPortal?.show(), PORTAL_AFTER_MS);
}

/** Draws a banner in its right place, which one host does only after its width has changed. */
export function nudge({ style }: HostAd & { style?: { width?: number } }): void {
  if (style?.width === undefined) return;
  style.width++;
  setTimeout(() => {
    if (style.width) style.width--;
  }, NUDGE_MS);
}
