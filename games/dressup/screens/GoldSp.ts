import type { PointData } from 'pixi.js';
import { ScreenScript } from '../../../common/screens/ScreenScript.ts';
import { isShown } from '../../../engine/flat/isShown.ts';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { EventManager, payMoreGold } from '../events/EventManager.ts';
import { GameManager } from '../save/GameManager.ts';
import { UIManager } from './UIManager.ts';

/** From the number's end to the end of the pill, with the plus between them. */
const END = 54;

/** The player's gold. A tap leads to more. */
export class GoldSp extends ScreenScript {
  /** Those on the stage now; the newest lies on top, and is the one that is seen. */
  private static readonly seen: GoldSp[] = [];

  /** Where coins fly to, on the stage. */
  static coinPlace(): PointData | undefined {
    const coin = GoldSp.seen.at(-1)?.part('coin', Node2D);
    return coin?.toStage({ x: coin.width / 2, y: coin.height / 2 });
  }

  /** A run hides it. */
  static get isShown(): boolean {
    return GoldSp.seen.some(({ owner }) => isShown(owner));
  }

  /** A screen that opens over another brings its own counter: two would say the same. */
  private static showNewest(): void {
    for (const counter of GoldSp.seen) counter.owner.visible = counter === GoldSp.seen.at(-1);
  }

  override onAwake(): void {
    EventManager.getIns().on('EVENT_UPDATE_GOLD', this, this.updateUI);
    this.onTap(this.owner, () => void UIManager.open(UIManager.AdGetDiamond));
  }

  override onEnable(): void {
    GoldSp.seen.push(this);
    GoldSp.showNewest();
    this.updateUI();
  }

  override onDisable(): void {
    const at = GoldSp.seen.indexOf(this);
    if (at >= 0) GoldSp.seen.splice(at, 1);
    GoldSp.showNewest();
  }

  override onDestroy(): void {
    EventManager.getIns().off('EVENT_UPDATE_GOLD', this, this.updateUI);
  }

  /** More gold at once for a video, without the screen that offers it. No counter does so yet. Pledged. */
  onVoc(): void {
    this.watchVideo(payMoreGold, { late: payMoreGold, tip: '观看完整视频才能获得金币' });
  }

  updateUI(): void {
    const txt = this.part('txt', Label);
    txt.text = GameManager.getIns().gameInfo.gold;
    const back = this.part('back', Node2D);
    back.width = txt.x + txt.textWidth + END;
    this.part('plus', Node2D).x = back.x + back.width - 44;
  }
}

registerScript('scripts/GoldSpScript', GoldSp);
