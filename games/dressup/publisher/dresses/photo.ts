import { gSdk } from '../../../../common/adapter/Platform.ts';
import { DataModule } from '../config/DataModule.ts';
import { showStrip } from './adStrip.ts';
import { coverBanner } from './banner.ts';
import { putBlockAside } from './boxes.ts';
import type { Dressed } from './index.ts';
import { bringPart } from './parts.ts';
import { addShare } from './shareButton.ts';

/** How far the card makes room, for the ad below it or for the gold above it. */
const HIGHER = -70;
const LOWER = 80;

/** The photo's card. `leave` leads on from it. */
export function dressPhoto(screen: Dressed, leave: () => void): void {
  const { owner } = screen;
  putBlockAside(owner);
  coverBanner(owner);
  if (gSdk.isTT) {
    addShare(owner.find('content')!, () => screen.isThere, leave);
    // What is shared pays, and the coins need a place to fly to.
    void bringPart('gold', owner);
  } else if (gSdk.isVV) {
    owner.find('card')!.shiftY = LOWER;
    void bringPart('gold', owner);
  } else if (gSdk.isOP) {
    owner.find('card')!.shiftY = HIGHER;
    if (DataModule.Ins.qx_click_award_num()) void showAd(screen, leave);
  }
}

/** Every way off the ad leads on, too. */
function showAd(screen: Dressed, leave: () => void) {
  const strip = {
    part: 'photoAd',
    picture: 'ImgNative',
    go: 'btnShowAD',
    close: 'btnCloseNative',
    leadsToAd: DataModule.Ins.qx_native_click_switch_oppo(),
  } as const;
  return showStrip(screen, strip, () => ({ picture: leave, go: leave, close: leave }));
}
