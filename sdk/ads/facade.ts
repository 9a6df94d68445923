import type { Node2D } from '../../engine/flat/Node2D.ts';
import type { Point } from '../core/TavoSdk.ts';
import type { Prize } from './chests/prizes.ts';

export { getAdProbabilisticBtnShowVideoState } from './keys/AdProbabilisticBtn.ts';
export { showSliderBarBtn, showSliderBarPage } from './sideBar/show.ts';
export { showAutoVideo } from './videos/autoVideo.ts';
export { showChanceVideoAd } from './videos/chanceVideo.ts';
export { showEndDuobei } from './wheel/showEndDuobei.ts';

/** Lays a check box over two buttons of a screen. Its parts can be placed; the answer is the box's node. Pledged. */
export async function showAdReceiveCheckBox(
  parent: Node2D,
  btn1: Node2D,
  btn2: Node2D,
  tips?: string,
  boxPos?: Point,
  adPos?: Point,
): Promise<Node2D | undefined> {
  const { layOver } = await import('./checkBox/AdReceiveCheckBox.ts');
  return layOver(parent, btn1, btn2, tips, boxPos, adPos);
}

/** Shows nine chests with prizes, if the settings allow it now. Answers when the player has closed them. */
export async function showAdGridChest(prizes: Prize[], callback: (prize: Prize) => void): Promise<void> {
  const { openChests } = await import('./chests/open.ts');
  return openChests(prizes, callback);
}
