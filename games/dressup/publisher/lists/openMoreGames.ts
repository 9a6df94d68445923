import { gSdk } from '../../../../common/adapter/Platform.ts';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { TipManager } from '../../screens/TipManager.ts';

const FAILED = 1;

/** Opens the host's own list of other games, and says so when it doesn't come. */
export function openMoreGames(games: unknown, over?: Node2D): void {
  gSdk.sdk.showMoreGamesModal(games, undefined, undefined, undefined, (result) => {
    if (result === FAILED) TipManager.Ins.showMsgTip('打开更多游戏失败', over);
  });
}
