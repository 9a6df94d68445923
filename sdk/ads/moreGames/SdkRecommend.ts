import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { wobbleAni } from '../../core/services/stageTools.ts';
import { state } from '../../core/state.ts';
import { gamesInOrder, moreGames, readRecord } from './games.ts';
import { MoreGameBoxComponent } from './MoreGameBoxComponent.ts';
import { createNode, hideView, load, showView } from './views.ts';

/** An icon that stands alone is smaller than those on the board. */
const ICON_SCALE = 0.63;

/** Icons of other games on the screens of this one. */
const _recomIcons: Node2D[] = [];

function canShowRecom(): boolean {
  return moreGames.mainSwitch && moreGames.dataPlay.length > 0;
}

async function show(name: string, what: string): Promise<Node2D | undefined> {
  return canShowRecom() ? showView(name, what) : undefined;
}

/** Adds a key that opens other games. Whoever asks has looked whether it may. */
async function showRecomBtn(parent: Node2D | undefined, isRun = false): Promise<boolean | undefined> {
  if (!parent) return false;
  const button = await createNode('MoreGameBtn');
  if (!button) return undefined;
  parent.addChild(button);
  if (isRun) wobbleAni(button);
  return true;
}

async function showRecomBanner(): Promise<boolean> {
  const banner = await show('MoreGameBanner', 'banner');
  const { width, height } = state.sdkRoot;
  banner?.position.set(-width / 2, -height / 2 + banner.height + 10);
  return banner !== undefined;
}

async function showRecomIcon(parent?: Node2D): Promise<boolean> {
  if (!canShowRecom()) return false;
  const icon = await createNode('MoreGameIcon');
  if (!icon) {
    console.error('recom icon 加载失败');
    return false;
  }
  icon.scale.set(ICON_SCALE);
  _recomIcons.push(icon);
  parent?.addChild(icon);
  return true;
}

/** Removes the icons on a node, or all of them. */
function hideRecomIcon(parent?: Node2D): void {
  for (const icon of [..._recomIcons]) {
    if (parent && icon.parent !== parent) continue;
    _recomIcons.splice(_recomIcons.indexOf(icon), 1);
    icon.destroy();
  }
}

/**
 * Shows the player other games of the house, if the online record names any. What begins with `showRecom`
 * draws them itself; `showMoreGame` lets the host's adapter decide, which may have ads of its own for them.
 */
export const SdkRecommend = Object.assign(moreGames, {
  MoreGameBox: MoreGameBoxComponent,
  _recomIcons,
  init: readRecord,
  canShowRecom,
  getRecomDatas: gamesInOrder,
  load,
  createNode,

  showRecomBtn,
  showRecomBanner,
  showRecomSpot: async (_isAuto = false) => (await show('MoreGameMore', 'spot')) !== undefined,
  showRecomBox: async (_line = 1) => (await show('MoreGameBox', 'box')) !== undefined,
  showRecomSide: async (_options?: unknown) => (await show('MoreGameSide', 'side')) !== undefined,
  showRecomIcon,
  hideRecomBanner: () => hideView('MoreGameBanner'),
  hideRecomSpot: () => hideView('MoreGameMore'),
  hideRecomBox: () => hideView('MoreGameBox'),
  hideRecomSide: () => hideView('MoreGameSide'),
  hideRecomIcon,
  showRecomPage() {},
  /** Pledged. */
  hideRecomPage() {},

  showMoreGameSpot: (isAuto = false) => state.sdk.showMoreGameSpot(isAuto),
  hideMoreGameSpot: () => state.sdk.hideMoreGameSpot(),
  showMoreGameBanner: (node?: Node2D) => state.sdk.showMoreGameBanner(node),
  hideMoreGameBanner: () => state.sdk.hideMoreGameBanner(),
  showMoreGameBox: () => state.sdk.showMoreGameBox(),
  hideMoreGameBox: () => state.sdk.hideMoreGameBox(),
  showMoreGameSide: (options?: unknown) => state.sdk.showMoreGameSide(options),
  hideMoreGameSide: () => state.sdk.hideMoreGameSide(),
  showMoreGameIcon: (node?: Node2D) => state.sdk.showMoreGameIcon(node),
  hideMoreGameIcon: () => state.sdk.hideMoreGameIcon(),
  showMoreGameBtn(parent: Node2D, isRun = false) {
    void state.sdk.showMoreGameBtn(parent, isRun);
  },
});
