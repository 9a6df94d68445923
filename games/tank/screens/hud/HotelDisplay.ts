import type { PointData } from 'pixi.js';
import { screenWith } from '../../../../common/screens/ScreenScript.ts';
import { Label } from '../../../../engine/flat/Label.ts';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import { burstStars, showGuide, showStars } from './stars.ts';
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

/** A bar that is empty still shows that it is one. */
const LEAST = 0.01;

/**
 * What the hotel shows over its levels, on the display that it shares with the battle. The hotel is closed, and
 * no battle needs any of this.
 */
export abstract class HotelDisplay extends screenWith({ ...GameRunUI, ...HOTEL }) {
  /** How far the hotel is from its next level. */
  refreshStarUI(): void {
    showStars(this);
  }

  /** Shows one of the eight guide pictures, or none. */
  showGuideUI(on: boolean, { guideId } = { guideId: 0 }): void {
    showGuide(this.guideRoot, on, guideId);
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
    burstStars({
      ...{ skin: 'UIRes/main/Image_main_01.png', count: moneyCount },
      ...{ from: screenPos, to: this.starRoot.position },
    });
  }
}
