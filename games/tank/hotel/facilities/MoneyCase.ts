import type { Object3D } from 'three';
import { setActive } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { UserStore } from '../../save/UserStore.ts';
import type { HotelDirector } from '../HotelDirector.ts';

/** Least gold in it, and how much more it may be, by the hotel's level. From the third on nothing changes. */
const GOLD = [
  [100, 200],
  [500, 200],
  [1000, 500],
] as const;
/** Until a new one stands there. */
const AWAY_MS = 120_000;

/** The money box or the safe: gold for a video, and later again. */
export class MoneyCase {
  private gold = 0;
  private isAway = false;

  constructor(
    private readonly hotel: HotelDirector,
    readonly node: Object3D,
    /** How the offer knows it. */
    private readonly gameBuffId: number,
  ) {}

  /** Fills it anew, and shows it if it may be there. */
  refresh(): void {
    const [least, more] = GOLD[Math.min(UserStore.getUserData('hotelLevel'), GOLD.length) - 1] ?? GOLD[0];
    this.gold = least + Math.floor(Math.random() * more);
    setActive(this.node, !this.isAway && UserStore.getUserData('isShowGoldVideo'));
  }

  offer(): void {
    const { gameBuffId, gold } = this;
    const answer = (taken: boolean) => {
      if (taken) this.empty(gold);
    };
    this.hotel.screens.openOffer({ gameBuffId, gameBuffGoldNum: gold, answer });
  }

  private empty(gold: number): void {
    this.hotel.purse.collect(gold);
    this.isAway = true;
    this.refresh();
    timers.once(AWAY_MS, this.node, this.comeBack);
  }

  private readonly comeBack = (): void => {
    this.isAway = false;
    this.refresh();
  };
}
