import type { PointData } from 'pixi.js';

/** What a ride shows while it lasts. */
export interface RideDisplay {
  /** 1 unicycle, 2 horse, 3 carpet; 0 for none. */
  ride: number;
  secondsLeft: number;
  /** From 0 to 1. */
  over: number;
}

/** What the hotel asks of the display over it. */
export interface HotelHud {
  /** How far the stick is pushed, aside and down: at most 100. */
  readonly joystickVector: { x: number; y: number };
  refreshGoldUI(): void;
  refreshStarUI(): void;
  refreshPlayerHealthUI(report: { healthValue: number; healthMax: number; screenPos: PointData }): void;
  /** Stars burst out of a place and fly to the star bar. */
  addMoneyEffectUI(report: { screenPos: PointData; moneyCount: number }): void;
  /** Shows one of the eight guide pictures, or none. */
  showGuideUI(on: boolean, options?: { guideId: number }): void;
  showRide(report: RideDisplay): void;
}
