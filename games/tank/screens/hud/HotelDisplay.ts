import type { PointData } from 'pixi.js';
import { screenWith } from '../../../../common/screens/ScreenScript.ts';
import { Label } from '../../../../engine/flat/Label.ts';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import { Picture } from '../../../../engine/flat/Picture.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { screenTweens } from '../../../../engine/time/Tweens.ts';
import { UserStore } from '../../save/UserStore.ts';
import { GameRunUI } from './view.ts';

const HOTEL = {
  starRoot: Node2D,
  starLabel: Label,
  starFg: Node2D,
  starMask: Node2D,
  levelLabel: Label,
  guideRoot: Node2D,
  playerHealthRoot: Node2D,
  playerHealthFg: Node2D,
  playerHealthMask: Node2D,
  playerHealthLabel: Label,
  /** What a boost shows: its time, its picture, and the part of it that is over. */
  buffShow: Node2D,
  buffTime: Label,
  dulunShow: Node2D,
  mumaShow: Node2D,
  feitanShow: Node2D,
  zhezhao: Node2D,
};

/** Stars that each level of the hotel takes. */
const STARS = 30;
/** A bar that is empty still shows that it is one. */
const LEAST = 0.01;
const BURST_MS = 200;
const FLIGHT_MS = 500;

/**
 * What the hotel shows over its levels, on the display that it shares with the battle. The hotel is closed, and
 * no battle needs any of this.
 */
export abstract class HotelDisplay extends screenWith({ ...GameRunUI, ...HOTEL }) {
  /** How far the hotel is from its next level. */
  refreshStarUI(): void {
    const [stars, level] = [UserStore.getUserData('money'), UserStore.getUserData('hotelLevel')];
    this.starLabel.text = `${stars}/${STARS * level}`;
    this.starMask.width = this.starFg.width * Math.max(stars / (STARS * level), LEAST);
    this.levelLabel.text = level;
  }

  /** Shows one of the eight guide pictures, or none. */
  showGuideUI(on: boolean, { guideId }: { guideId: number }): void {
    this.guideRoot.visible = on;
    if (!on) return;
    for (const guide of this.guideRoot.children) guide.visible = guide.label === `guide${guideId}`;
  }

  refreshPlayerHealthUI(report: { healthValue: number; healthMax: number; screenPos: PointData }): void {
    const { healthValue, healthMax, screenPos } = report;
    const share = Math.max(healthValue / healthMax, LEAST);
    this.playerHealthMask.width = this.playerHealthFg.width * share;
    this.playerHealthLabel.text = healthValue;
    this.playerHealthRoot.position.copyFrom(screenPos);
  }

  /** Stars burst out of a place and fly to the star bar. */
  addMoneyEffectUI({ moneyCount, screenPos }: { moneyCount: number; screenPos: PointData }): void {
    const goal = { x: this.starRoot.x, y: this.starRoot.y };
    for (let at = 0; at < moneyCount; at++) {
      const star = new Picture('UIRes/main/Image_main_01.png');
      star.middle = 'pivot';
      star.position.set(screenPos.x + at, screenPos.y);
      stage.addChild(star);
      const spread = () => -1 + 2 * Math.random();
      const burst = { x: star.x + 100 * spread(), y: star.y - 100 + 100 * spread() };
      screenTweens.to<Node2D>(star, burst, BURST_MS, {
        done: () => screenTweens.to<Node2D>(star, goal, FLIGHT_MS, { done: () => star.destroy() }),
      });
    }
  }
}
