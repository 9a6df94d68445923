import { Color } from 'three';
import type { Made } from './recipe.ts';

// Whoever draws a picture with a colour that doesn't exist gets black, or nothing. Here he is told.

const HEX = /^#([\da-f]{3,4}|[\da-f]{6}|[\da-f]{8})$/i;
/** Such as `rgb(255, 0, 0)` or `hsl(120deg 50% 50% / .5)`. */
const COUNTED = /^(rgb|hsl)a?\(([\d\s.,%/+-]|deg|turn|g?rad)+\)$/i;
/** What drawings may say in place of a colour. */
const NO_COLOUR = /^(none|transparent|currentcolor|inherit|context-(fill|stroke)|url\(.*)$/i;

/** What in a drawing has a colour: as an attribute, or in its styles. */
const PART = '(?<=[\\s;{"\'])(?:fill|stroke|color|(?:stop|flood|lighting)-color)';
const INKS = new RegExp(`${PART}=(?:"([^"]*)"|'([^']*)')|${PART}\\s*:\\s*([^;"'}<]*)`, 'g');
/** Fields of screens and models that hold colours. */
const FIELDS = /"(?:colors?|tint|sky|ground|sun|rim|fog)":("[^"]*"|\["[^\]]*\])/g;

const isColour = (ink: string): boolean =>
  HEX.test(ink) || COUNTED.test(ink) || Object.hasOwn(Color.NAMES, ink.toLowerCase());

/** Answers the drawing when all its colours exist, and all that it names by `url(#…)`. */
export function withRealInks(svg: string): string {
  // Their `fill` says how a movement ends.
  const still = svg.replace(/<(animate|set)\b[^>]*>/g, '');
  for (const [found, ...inks] of still.matchAll(INKS)) {
    const ink = inks.find((ink) => ink !== undefined)!.trim();
    if (!isColour(ink) && !NO_COLOUR.test(ink)) throw new Error(`"${ink}" in ${found} is no colour`);
  }
  for (const [found, name] of svg.matchAll(/url\(["']?#([^"')]+)["']?\)/g))
    if (!new RegExp(`\\bid=["']${name}["']`).test(svg))
      throw new Error(`${found}: the drawing has no "${name}"`);
  return svg;
}

/** Complains of colours in screens and models that don't exist. */
export function checkInks(made: Made): void {
  for (const [path, content] of Object.entries(made))
    for (const [found, inks] of textOf(content).matchAll(FIELDS))
      for (const [, ink] of inks!.matchAll(/"([^"]*)"/g))
        if (!isColour(ink!)) throw new Error(`"${ink}" in ${found} of ${path} is no colour`);
}

/** The text of a file, or what a model says of its parts. */
function textOf(content: Uint8Array | string): string {
  if (typeof content === 'string') return content;
  const bytes = Buffer.from(content.buffer, content.byteOffset, content.byteLength);
  return bytes.toString('latin1', 0, 4) === 'glTF'
    ? bytes.toString('utf8', 20, 20 + bytes.readUInt32LE(12))
    : '';
}
