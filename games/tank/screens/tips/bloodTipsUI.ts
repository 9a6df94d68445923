import { Node2D } from '../../../../engine/flat/Node2D.ts';
import { Picture } from '../../../../engine/flat/Picture.ts';

const picture = (number: number) => new Picture(`UIRes/game/Image_game_${number}.png`);

/** A strip that code makes as wide as the health that it stands for. */
function strip(number: number, inset: number): Picture {
  const node = picture(number);
  node.position.set(inset, inset);
  return node;
}

/** An enemy's health over its head. The boss has a larger frame with his badge. */
export class bloodTipsUI extends Node2D {
  readonly bg = picture(15);
  readonly orange = strip(17, 4);
  /** Health; the orange strip behind it follows slowly, so that a hit can be seen. */
  readonly red = strip(16, 4);
  readonly boosBg = picture(18);
  readonly orange1 = strip(20, 5);
  readonly red1 = strip(19, 5);

  constructor() {
    super();
    this.touch = 'none';
    this.bg.addChild(this.orange, this.red);
    const badge = picture(21);
    badge.position.set(76, -36);
    this.boosBg.addChild(this.orange1, this.red1, badge);
    this.boosBg.visible = false;
    for (const frame of [this.bg, this.boosBg]) frame.middle = 'pivot';
    this.addChild(this.bg, this.boosBg);
  }
}
