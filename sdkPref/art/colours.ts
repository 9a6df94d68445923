import type { Game } from '../../shell/look/games.ts';
import { recolour, type Worn } from '../../tools/art/kit/colours.ts';

/** The SDK's parts wear the colours of the game that they stand over; these, by the beginnings of their names, all. */
const DRESSED = /^((button|key)-(frame|play|quiet)|panel-board|pattern-rays|return|ysxy|yhxy)/;
/** Parts that wear those of its frame alone: the yellow in them is the same everywhere. */
const FRAMED = /^(field|wheel-dial|bar-cells|luping|sliderIcon|text)/;
const FRAME: Worn[] = ['frame', 'tint'];

/** Toys, signs and prizes look the same in all games. */
export function isDressed(name: string): boolean {
  return DRESSED.test(name) || FRAMED.test(name);
}

/** Puts a game's colours into the drawing of that name. */
export function dressDrawing(name: string, svg: string, game: Game): string {
  return recolour(svg, game, FRAMED.test(name) ? FRAME : undefined);
}
