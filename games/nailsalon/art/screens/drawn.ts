import { join } from 'node:path';
import { drawings, KIT_FOLDER } from '../../../../tools/art/kit/pictures.ts';
import { dusk, sunburstDrawings } from '../../../../tools/art/kit/sunburst.ts';

/** Folder of the game's own drawings. */
export const SVG = join(import.meta.dirname, 'svg');

const kit = drawings(KIT_FOLDER);

/** Drawings that are put together from others, or made of numbers. */
export const drawn: Record<string, string> = {
  // The code changes them one by one.
  ...Object.fromEntries(
    ['music', 'sound', 'shake'].flatMap((name) => [
      [`${name}-on`, kit['toggle-on']!],
      [`${name}-off`, kit['toggle-off']!],
    ]),
  ),
  ...sunburstDrawings,
  // Nothing dims the hand.
  dusk: dusk('#07524B', 0.62),
};
