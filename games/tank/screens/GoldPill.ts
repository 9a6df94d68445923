import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { Script } from '../../../engine/script/Script.ts';

/** Between number and coin, and from the coin's left to the end of the pill. */
const GAP = 6;
const COIN_AND_END = 74;

/** A pill that grows with the number in it. */
export class GoldPill extends Script<Node2D> {
  private shown = '';

  override onUpdate(): void {
    const label = this.owner.children.find((child) => child instanceof Label);
    if (!label || label.text === this.shown) return;
    const [back, coin] = [this.owner.part('back', Node2D), this.owner.part('coin', Node2D)];
    this.shown = label.text;
    coin.x = label.x + label.textWidth + GAP;
    back.width = coin.x + COIN_AND_END;
    this.owner.width = back.width;
  }
}

registerScript('GoldPill', GoldPill);
