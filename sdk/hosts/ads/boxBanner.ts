import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { addScript, getScript } from '../../../engine/script/life.ts';
import { MoreGameBoxComponent } from '../../ads/moreGames/MoreGameBoxComponent.ts';
import { logInfo } from '../../core/log.ts';
import { SdkUtils } from '../../core/tools/SdkUtils.ts';
import type { MiniGameHost } from '../MiniGameHost.ts';
import { type AdUnit, silence } from './AdUnit.ts';
import { showAd } from './showAd.ts';
import type { Turns } from './Turns.ts';
import { makeUnit } from './units.ts';

/**
 * Shows a box with other games in the place of the banner. It belongs to the node: when the node goes, the
 * banner comes. On one host it does so as soon as the player closes the box.
 */
export async function showBoxBanner(
  platform: MiniGameHost,
  node: Node2D | undefined,
  ids: Turns,
  make: (id: string) => AdUnit | undefined,
  endsWhenClosed = false,
): Promise<boolean> {
  if (!node) return false;
  const holder = getScript(node, MoreGameBoxComponent) ?? addScript(node, MoreGameBoxComponent);
  holder.destroyBox();
  const id = ids.next();
  let shown = false;
  const end = () => {
    if (shown) platform.showBanner();
    shown = false;
  };
  // Whoever asks for a box that can't be loaded may get no other answer. One that comes too late takes no banner away.
  const { promise: lost, resolve } = SdkUtils.withResolvers<false>();
  const failed = () => {
    shown = false;
    resolve(false);
  };
  const box = id
    ? makeUnit(
        '盒子横幅广告',
        () => make(id),
        () => ({ ...(endsWhenClosed && { close: end }), error: failed }),
      )
    : undefined;
  if (!box) {
    logInfo('盒子横幅广告加载失败');
    return false;
  }
  holder.moreGameBox = {
    destroy() {
      resolve(false);
      silence(box);
      return box.destroy();
    },
  };
  holder.resolve = end;
  shown = await Promise.race([showAd('boxBanner', id, box), lost]);
  if (shown) platform.hideBanner();
  return shown;
}
