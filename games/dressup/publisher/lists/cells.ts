import { Frames } from '../../../../engine/flat/Frames.ts';
import { Label } from '../../../../engine/flat/Label.ts';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { Slot } from '../../../../engine/flat/Slot.ts';
import { findNode } from '../../../../engine/script/find.ts';

/** Shows a game's picture and words on the parts that a cell has for them. */
export function fillCell(cell: Node2D, texts: Readonly<Record<string, string>>, icon: string): void {
  const slot = cell.find('icon');
  if (slot instanceof Slot) slot.url = icon;
  for (const [name, text] of Object.entries(texts)) {
    const label = cell.find(name);
    if (label instanceof Label) label.text = text;
  }
}

/** What was drawn by lot for one game of a list. It looks the same whenever it comes into sight again. */
export interface Looks {
  title: number;
  tag: number;
}

/** Colours the title, and marks what is hot or new. Layouts from elsewhere have a strip for each. */
export function markCell(cell: Node2D, { title, tag }: Looks, isMarked: boolean): void {
  showFrame(findNode(cell, 'titleBg'), title);
  const strip = findNode(cell, 'tag');
  if (strip) {
    strip.visible = isMarked;
    showFrame(strip, tag);
    return;
  }
  const marks = [cell.find('hot'), cell.find('new')].filter((mark) => mark !== undefined);
  marks.forEach((mark, at) => {
    mark.visible = isMarked && at === Math.floor(tag * marks.length);
  });
}

function showFrame(strip: Node2D | undefined, lot: number): void {
  if (!(strip instanceof Frames)) return;
  strip.playing = false;
  strip.skin = strip.skins[Math.floor(lot * strip.skins.length)] ?? '';
}
