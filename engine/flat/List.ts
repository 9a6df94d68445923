import { Node2D } from './Node2D.ts';
import type { Panel } from './Panel.ts';

/**
 * Items one under the other (or side by side), scrolled by touch. Either `count` items that `render`
 * fills, of which only those in sight exist; or items taken one by one with `take`.
 */
export class List extends Node2D {
  /** Package component of the items, unless `kindOf` names one for each. */
  item = '';
  /** Component of each item, for lists with sections. */
  kindOf: ((index: number) => string) | null = null;
  /** Fills an item; it runs again on the same item when it comes to serve another index. */
  render: ((index: number, item: Panel) => void) | null = null;
  /** Hears taps on items. */
  onPick: ((item: Panel, index: number) => void) | null = null;
  /** How many items there are. Setting it fills them all again. */
  count = 0;
  /** How far the list is scrolled, in design units. */
  scroll = 0;

  /** Adds an item of that component at the end, from the pool where it can. */
  take(_component: string): Panel {
    throw new Error('not yet');
  }

  /** Puts all items back into the pool. */
  clear(): void {}

  /** Fills the items in sight once more. */
  refresh(): void {}

  scrollTo(_index: number, _gently = false): void {}
}
