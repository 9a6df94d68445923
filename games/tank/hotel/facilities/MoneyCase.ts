import type { Object3D } from 'three';
import { setActive } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { UserStore } from '../../save/UserStore.ts';
import type { HotelDirector } from '../HotelDirector.ts';
import { MONEY_CASE_MINUTES } from '../rules.ts';
import { MONEY_CASE } from '../tables/prices.ts';

export const AWAY_MS = 60_000 * MONEY_CASE_MINUTES;

/** The money box or the safe: gold for a video. Whatever the player answers, it is gone for a while. */
export class MoneyCase {
  private isAway = false;

  constructor(
    private readonly hotel: HotelDirector,
    readonly node: Object3D,
    /** How the offer knows it. */
    private readonly gameBuffId: number,
  ) {}

  /** Shows it if it may be there. */
  refresh(): void {
    setActive(this.node, !this.isAway && UserStore.getUserData('isShowGoldVideo'));
  }

  offer(): void {
    const gold = drawGold();
    const answer = (taken: boolean) => {
      if (taken) this.hotel.purse.collect(gold);
      this.goAway();
    };
    const late = () => this.hotel.purse.collect(gold);
    this.hotel.screens.openOffer({ gameBuffId: this.gameBuffId, gameBuffGoldNum: gold, answer, late });
  }

  private goAway(): void {
    this.isAway = true;
    this.refresh();
    timers.once(AWAY_MS, this.node, this.comeBack);
  }

  private readonly comeBack = (): void => {
    this.isAway = false;
    this.refresh();
  };
}

/** Another sum each time, and more in a better hotel. */
function drawGold(): number {
  const { least, more } = MONEY_CASE[Math.min(UserStore.getUserData('hotelLevel'), MONEY_CASE.length) - 1]!;
  return least + Math.floor(Math.random() * more);
}
