import type { Node2D } from '../../engine/flat/Node2D.ts';
import { state } from '../core/state.ts';

export { showChanceVideoAd } from './chanceVideo.ts';
export { checkAdQueue, getAdQueueObj, rmvAdQueue } from './queue.ts';

/** Hides a native ad on a node of its own. */
export function hideNative(node: Node2D | undefined): void {
  if (node) node.active = false;
}

/** The next native ad of the host, from the fresh ones first. */
export function getNativeData(): unknown {
  const ad = state._nativeArr0.shift() ?? state._nativeArr1.shift();
  if (ad !== undefined) state._nativeArr1.push(ad);
  return ad;
}

/** Removes the icons of other games. */
export function hideRecomIcon(_parent?: Node2D): void {
  for (const icon of state._tRecomIcons.splice(0)) icon.destroy();
}

/** Adds the side-bar reward key where the host has a side bar. */
export async function showSliderBarBtn(parent: Node2D, hasReward: boolean): Promise<void> {
  state.sliderBarHasReward = hasReward;
  parent.visible = false;
}
