import { recolour } from '../../../../tools/art/kit/colours.ts';
import { drawings, KIT_FOLDER } from '../../../../tools/art/kit/pictures.ts';
import { blush, dusk, rays, sunburstDrawings } from '../../../../tools/art/kit/sunburst.ts';
import { SVG } from './folder.ts';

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

const inner = (svg: string) => svg.slice(svg.indexOf('>') + 1);

/** A button's face with words on it, for pictures that change with what they do. */
const onKey = (svg: string, words: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="400" height="132" viewBox="0 0 400 132"><svg width="400" height="132" viewBox="0 0 160 132" preserveAspectRatio="none">${inner(svg)}<text x="200" y="70" text-anchor="middle" font-size="48" fill="#FFFFFF">${words}</text></svg>`;

/** Drawings that are put together from others. */
export const drawn: Record<string, string> = {
  ...sunburstDrawings,
  'rays-pink': rays('#FFB9CF'),
  dusk: dusk('#5A3C8C'),
  blush: blush('#FF9CC6', '#FFD3E4'),
  'star-won': sized(kit.star!, 150),
  'star-missed': sized(own['star-off']!, 150),
  'choice-off': own['plain-box']!,
  'choice-on': own['plain-box']!.replace('</svg>', inner(own['plain-mark']!)),
  'pass-video': onKey(kit['button-video']!, '看视频试做'),
  'pass-plain': onKey(recolour(kit['button-play']!, 'dressup'), '直接开始'),
  'speech-make': says('帮我做', '这一套吧!'),
  'speech-free': says('颜色随你挑', '都是满分!'),
};
