import { gSdk } from '../../../../common/adapter/Platform.ts';
import { ScreenScript } from '../../../../common/screens/ScreenScript.ts';
import { Button } from '../../../../engine/flat/Button.ts';
import { Label } from '../../../../engine/flat/Label.ts';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import type { PartPath } from '../../../../engine/flat/names.ts';
import { Slot } from '../../../../engine/flat/Slot.ts';
import { type NativeAd, pictureOf } from '../config/nativeAd.ts';
import { coverBanner } from './banner.ts';
import type { Dressed } from './index.ts';
import { bringPart, tellHost } from './parts.ts';

interface Strip {
  part: Parameters<typeof bringPart>[0];
  /** The names of its picture and its keys. */
  picture: PartPath;
  go: PartPath;
  close: PartPath;
  /** What the wide key does: it leads to the ad, or past it, and says which. */
  leadsToAd: boolean;
}

/** What a tap on the strip is to do beside telling the host. */
interface Ways {
  picture(): void;
  go(): void;
  close(): void;
}

/** Shows an ad that the host has in texts and a picture, in the place of the banner. There may be none. */
export async function showStrip(
  screen: Dressed,
  strip: Strip,
  waysOf: (shown: Node2D) => Ways,
): Promise<boolean> {
  const ad = tellHost(() => gSdk.sdk.getNativeData() as NativeAd | undefined);
  const shown = ad && (await bringPart(strip.part, screen.owner));
  if (!shown) return false;
  shown.part(strip.picture, Slot).url = pictureOf(ad);
  shown.part('titleTxt', Label).text = String(ad.desc ?? '');
  shown.part('realTitleTxt', Label).text = String(ad.title ?? '');
  shown.part(strip.go, Button).title = strip.leadsToAd ? '查看广告' : '跳过广告';
  tellHost(() => gSdk.sdk.reportAdShow(ad));
  coverBanner(shown);

  const ways = waysOf(shown);
  const tap = (name: PartPath, isClick: boolean, go: () => void) =>
    shown.part(name, Node2D).onTap(null, () => {
      if (!screen.isThere) return;
      ScreenScript.click();
      if (isClick) tellHost(() => gSdk.sdk.reportAdClick(ad));
      go();
    });
  tap(strip.picture, true, ways.picture);
  tap(strip.go, strip.leadsToAd, ways.go);
  tap(strip.close, false, ways.close);
  return true;
}
