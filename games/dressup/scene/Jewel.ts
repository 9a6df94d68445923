import type { Picture } from '../../../engine/flat/Picture.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';
import { slotPicture } from './cards.ts';

const IN_MS = 320;
const SMALL = 0.4;
const AWAY_MS = 500;
const AWAY = { shiftX: -460, shiftY: -60, alpha: 0 };

/** The chosen piece of jewellery. It hovers over the stand, where her head would be, until she gets it. */
export class Jewel {
  constructor(private readonly jewel: Picture) {}

  /** Shows a piece, with its middle at a height of the stage. */
  show(id: number, y: number): void {
    const { jewel } = this;
    this.hide();
    jewel.skin = slotPicture('jewelry', id);
    Object.assign(jewel, { visible: true, y: y - jewel.height / 2, shiftX: 0, shiftY: 0, alpha: 1 });
    jewel.scale.set(SMALL);
    screenTweens.to(jewel.scale, { x: 1, y: 1 }, IN_MS, { ease: 'backOut' });
  }

  /** It goes ahead to her. */
  flyToHer(): void {
    screenTweens.to<Picture>(this.jewel, AWAY, AWAY_MS, { ease: 'backIn', done: () => this.hide() });
  }

  hide(): void {
    for (const moved of [this.jewel, this.jewel.scale]) screenTweens.stop(moved);
    this.jewel.visible = false;
  }
}
