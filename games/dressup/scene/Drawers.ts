import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { CHOICES, wareOf } from '../dressing/choices.ts';
import type { Dressing } from '../dressing/Dressing.ts';
import { COLORS } from '../tables/choices.ts';
import { Drawer } from './Drawer.ts';

/** The two panels of choices: one for garments, and one for colours, patterns and jewellery. */
export class Drawers {
  private readonly garments: Drawer;
  private readonly items: Drawer;
  private current: Drawer | null = null;

  constructor(boxBtn1: Node2D, boxBtn2: Node2D, tapped: (slot: number) => void) {
    this.garments = new Drawer(boxBtn1, tapped);
    this.items = new Drawer(boxBtn2, tapped);
  }

  /** Brings the panel of what is to be chosen now. */
  open(dressing: Dressing, done: () => void): void {
    const ware = wareOf(dressing.gameState)!;
    this.current = ware === 'special' ? this.garments : this.items;
    const which = dressing.asksFor(ware) ? '和目标一样' : '你喜欢';
    // Patterns are seen as the garment will have them.
    const dye = ware === 'pattern' ? COLORS[dressing.look.colorId - 1]![1] : undefined;
    this.current.fill(ware, dressing.chooseArr, `选${which}的${CHOICES[ware].word}`, dye);
    this.updateAd(dressing);
    this.current.comeIn(done);
  }

  close(): void {
    this.current?.goOut();
    this.current = null;
  }

  /** Marks what costs a video. */
  updateAd(dressing: Dressing): void {
    this.current?.updateAd((slot) => dressing.needsVideo(slot));
  }

  updateXZ(slot: number): void {
    this.current?.updateXZ(slot);
  }
}
