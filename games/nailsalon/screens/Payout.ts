import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { payCoins } from './payCoins.ts';
import { UiFactory } from './UiFactory.ts';

/** What a level has earned. It is paid once, however many ways there are to ask for it. */
export class Payout {
  private isPaid = false;

  /** The coins fly out of `purse`. */
  constructor(private readonly purse: Node2D) {}

  /** Pays, and calls when the last coin has arrived. Answers whether it was due. */
  pay(coins: number, arrived: () => void): boolean {
    if (this.isPaid) return false;
    this.isPaid = true;
    payCoins(coins);
    const { width, height } = this.purse;
    UiFactory.Ins.goldEffect(this.purse.toStage({ x: width / 2, y: height / 2 }), 10, undefined, arrived);
    return true;
  }
}
