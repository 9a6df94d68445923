import { join } from 'node:path';
import { drawings, KIT_FOLDER } from '../../../../tools/art/kit/pictures.ts';
import { blush, dusk, rays, sunburstDrawings } from '../../../../tools/art/kit/sunburst.ts';

/** Folder of the game's own drawings. */
export const SVG = join(import.meta.dirname, 'svg');

const [own, kit] = [drawings(SVG), drawings(KIT_FOLDER)];

/** A drawing that is shown so wide and high. */
const sized = (svg: string, size: number) =>
  svg.replace(/ width="\d+" height="\d+"/, ` width="${size}" height="${size}"`);

/** Two lines in a speech bubble. */
const says = (...lines: string[]) => {
  const written = lines.map(
    (line, at) =>
      `<text x="98" y="${78 + at * 40}" text-anchor="middle" font-size="34" fill="#7F1046">${line}</text>`,
  );
  return own.speech!.replace('</svg>', `${written.join('')}</svg>`);
};

/** Drawings that are put together from others. */
export const drawn: Record<string, string> = {
  ...sunburstDrawings,
  'rays-pink': rays('#FFB9CF'),
  dusk: dusk('#5A3C8C'),
  blush: blush('#FF9CC6', '#FFD3E4'),
  'star-won': sized(kit.star!, 150),
  'star-missed': sized(own['star-off']!, 150),
  'speech-make': says('帮我做', '这一套吧!'),
  'speech-free': says('颜色随你挑', '都是满分!'),
};
