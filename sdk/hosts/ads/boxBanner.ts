import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { addScript, getScript } from '../../../engine/script/life.ts';
import { MoreGameBoxComponent } from '../../ads/moreGames/MoreGameBoxComponent.ts';
import type { MiniGameHost } from '../MiniGameHost.ts';
import { type AdUnit, destroy } from './AdUnit.ts';
import { showAd } from './showAd.ts';
import { makeUnit } from './units.ts';

/**
 * Shows a box with other games in the place of the banner. It belongs to the node: when the node goes, or
 * the player closes the box, the banner comes back.
 */
export async function showBoxBanner(
  platform: MiniGameHost,
  node: Node2D | undefined,
  id: string,
  make: () => AdUnit | undefined,
): Promise<boolean> {
  if (!node || !id) return false;
  let over = false;
  let inPlaceOfBanner = false;
  const end = () => {
    over = true;
    if (inPlaceOfBanner) platform.showBanner();
    inPlaceOfBanner = false;
  };
  const failed = () => {
    inPlaceOfBanner = false;
  };
  const box = makeUnit('盒子横幅广告', make, () => ({ close: end, error: failed }));
  if (!box) return false;

  const holder = getScript(node, MoreGameBoxComponent) ?? addScript(node, MoreGameBoxComponent);
  holder.destroyBox();
  holder.moreGameBox = { destroy: () => destroy(box) };
  holder.resolve = end;
  const shown = await showAd('boxBanner', id, box);
  if (!shown || over) return shown;
  inPlaceOfBanner = platform.hasBanner;
  platform.hideBanner();
  return true;
}
