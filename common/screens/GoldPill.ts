import { Label } from '../../engine/flat/Label.ts';
import { Node2D } from '../../engine/flat/Node2D.ts';
import { Picture } from '../../engine/flat/Picture.ts';
import { registerScript } from '../../engine/script/registry.ts';
import { Script } from '../../engine/script/Script.ts';
import { countTo } from './celebrate.ts';
import { flyCoins } from './coins.ts';
import { bounce } from './motion.ts';

/** Between number and coin, and from the coin's left to the end of the pill. */
const GAP = 6;
const COIN_AND_END = 74;
/** How many coins bring gold in; milliseconds of their flight, and between two of them. */
const FLIGHT = { count: 8, ms: 600, apart: 35 };

/** The player's gold, in a pill that grows with the number. */
export class GoldPill extends Script<Node2D> {
  private shown = '';

  override onUpdate(): void {
    const label = this.number;
    if (!label || label.text === this.shown) return;
    const [back, coin] = [this.owner.part('back', Node2D), this.owner.part('coin', Node2D)];
    this.shown = label.text;
    coin.x = label.x + label.textWidth + GAP;
    back.width = coin.x + COIN_AND_END;
    this.owner.width = back.width;
  }

  /**
   * Gold comes in: coins burst out of where it was earned and fly here, and the number counts to what the player
   * has now. `landed` hears each coin.
   */
  receive(from: Node2D, amount: number, landed?: () => void): void {
    bringGold(from, this.owner, this.number, amount, landed);
  }

  private get number(): Label | undefined {
    return this.owner.children.find((child) => child instanceof Label);
  }
}

/** Lets coins fly into a pill with a coin in it, whose number counts to the new amount when the first has landed. */
export function bringGold(
  from: Node2D,
  pill: Node2D,
  number: Label | undefined,
  amount: number,
  landed?: () => void,
): void {
  flyCoins(from, pill, {
    ...FLIGHT,
    coin: pill.part('coin', Picture).skin,
    landed: () => {
      landed?.();
      bounce(pill, 1.08, 120);
    },
  });
  if (number) countTo(number, amount, FLIGHT.ms);
}

registerScript('GoldPill', GoldPill);
