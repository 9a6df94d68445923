import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { drawings } from '../../../../tools/art/kit/pictures.ts';
import { drawPicture, encodePicture } from '../../../../tools/art/pictures.ts';
import type { Made } from '../../../../tools/art/recipe.ts';

/**
 * What gloves look like, by their names. A picture goes across the hand from the little finger to the thumb, and from
 * the finger tips down to the cuff; the middle of the back is at 128, 150.
 */
export const glovePictures = (): Record<string, string> => drawings(join(import.meta.dirname, 'pictures'));

/** The pictures of gloves and of the rope. */
export async function makePictures(): Promise<Made> {
  const files = Object.entries(glovePictures()).map(
    ([name, svg]) => [`res/Other/skin/${name}.png`, svg] as const,
  );
  const rope = readFileSync(join(import.meta.dirname, 'rope.svg'), 'utf8');
  const made = [...files, ['res/rope.png', rope] as const].map(
    async ([path, svg]) => [path, await encodePicture(await drawPicture(svg, 1))] as const,
  );
  return Object.fromEntries(await Promise.all(made));
}
