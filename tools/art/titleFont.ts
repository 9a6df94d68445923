import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { createFont } from 'fonteditor-core';
import { writeWhole } from './build/memory.ts';
import { MEMORY, ROOT } from './build/paths.ts';

const { resolve } = createRequire(import.meta.url);
const ORIGINAL = resolve('@expo-google-fonts/zcool-kuaile/400Regular/ZCOOLKuaiLe_400Regular.ttf');

/**
 * The font's own zero is a tilted box, which looks like a missing character when it stands alone. Ours is as
 * wide, high and bold: the corners of its outer and inner edge, in thousandths of the font size.
 */
const ZERO = [
  '343,3 317,2 116,80 98,99 61,224 60,252 147,616 163,637 314,716 339,718 531,650 549,632 603,498 606,471 542,102 527,82',
  '461,150 517,475 477,576 333,627 227,571 148,241 175,152 329,92',
];

let file: string | undefined;

/** The file of the font for titles, labels and numbers: an open font, with a zero of our own. */
export function titleFont(): string {
  if (file) return file;
  const format = { type: 'ttf', hinting: true, kerning: true } as const;
  const font = createFont(readFileSync(ORIGINAL), format);
  const [zero] = font.find({ unicode: ['0'.charCodeAt(0)] });
  zero!.contours = ZERO.map(corners);
  file = join(ROOT, MEMORY, 'fonts/title.ttf');
  writeWhole(file, font.write(format) as Buffer);
  return file;
}

function corners(edge: string) {
  return edge.split(' ').map((corner) => {
    const [x, y] = corner.split(',').map(Number);
    return { x: x!, y: y!, onCurve: true };
  });
}
