import type { PointData } from 'pixi.js';
import { flyBetween } from '../../../common/screens/coins.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { EventManager } from '../events/EventManager.ts';
import { GameManager } from '../save/GameManager.ts';
import { SoundManager } from '../sound/SoundManager.ts';
import { GoldSp } from './GoldSp.ts';
import { lockScreen, unLockScreen } from './lock.ts';

/** The middle of the coin in a counter at its usual place, where none is seen. */
const COUNTER = { x: 60, y: 126 };

/** What screens share: gold that is paid, and a cover that keeps all touches away. */
export class Helper {
  private static ins: Helper | undefined;

  static getIns(): Helper {
    Helper.ins ??= new Helper();
    return Helper.ins;
  }

  readonly lockScreen = lockScreen;
  readonly unLockScreen = unLockScreen;

  /** Pays gold that comes from no part of a screen: coins fly from the middle of the stage. */
  payFromMiddle(gold: number): void {
    this.updateGold(gold, { x: stage.width / 2, y: stage.height / 2 - 140 }, stage);
  }

  /**
   * Pays gold, at once and for good. Coins fly from a point of `parent` to the counter, which shows the sum when the
   * last one is in; then `callBack` runs.
   */
  updateGold(gold: number, pt: PointData, parent: Node2D, callBack?: () => void): void {
    const game = GameManager.getIns();
    game.gameInfo.gold += gold;
    game.setStorage();
    SoundManager.getIns().playSound(SoundManager.GOLD);
    flyBetween(parent.toStage(pt), GoldSp.coinPlace() ?? COUNTER, {
      coin: 'main/home-12.png',
      count: 10,
      ms: 500,
      apart: 50,
      done: () => {
        EventManager.getIns().emit('EVENT_UPDATE_GOLD');
        callBack?.();
      },
    });
  }
}
