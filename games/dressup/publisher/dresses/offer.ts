import { gSdk } from '../../../../common/adapter/Platform.ts';
import { ScreenScript } from '../../../../common/screens/ScreenScript.ts';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import { DataModule } from '../config/DataModule.ts';
import { showStrip } from './adStrip.ts';
import type { Dressed } from './index.ts';
import { bringPart } from './parts.ts';

/** The boxes' width, in whose middle the button stands when it is alone. */
const DESIGN = 720;

/** The older offer before a run: its tick, and the button below the offer. */
interface Offer {
  selectImg: Node2D;
  passBtn: Node2D;
  /** Whether that button begins the level that is set up; else it shows the video. */
  choose(isPlain: boolean): void;
  /** Declines. */
  leave(): void;
}

/** On three hosts, the publisher says how the offer is made. */
export function dressOffer(screen: Dressed, offer: Offer): void {
  if (!gSdk.isTT && !gSdk.isQQ && !gSdk.isOP) return;
  if (DataModule.Ins.qx_nulock_gate()) void tickForVideo(screen, offer);
  if (!gSdk.isOP) return;
  void addWayOut(screen, offer.leave);
  if (DataModule.Ins.qx_native_tryuse_show()) void showAd(screen);
}

/** The tick means the video, and says so. */
async function tickForVideo({ owner }: Dressed, { selectImg, passBtn, choose }: Offer): Promise<void> {
  const tick = await bringPart('offerTick', owner);
  if (!tick) return;
  selectImg.visible = false;
  passBtn.x = (DESIGN - passBtn.width) / 2;
  const checkMark = tick.part('checkBox/checkMark', Node2D);
  tick.part('checkBox', Node2D).onTap(null, () => {
    ScreenScript.click();
    checkMark.visible = !checkMark.visible;
    choose(!checkMark.visible);
  });
  choose(true);
}

async function addWayOut(screen: Dressed, leave: () => void): Promise<void> {
  const way = await bringPart('offerClose', screen.owner);
  way?.part('Btn_OPClose', Node2D).onTap(null, () => {
    if (!screen.isThere) return;
    ScreenScript.click();
    leave();
  });
}

function showAd(screen: Dressed) {
  const strip = {
    part: 'offerAd',
    picture: 'Img_Native',
    go: 'Btn_ViewAD',
    close: 'Btn_Close_Native',
    leadsToAd: true,
  } as const;
  return showStrip(screen, strip, (shown) => ({ picture() {}, go() {}, close: () => shown.destroy() }));
}
