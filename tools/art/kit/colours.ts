import type { Layout } from '../../../engine/flat/description.ts';
import { colours, type Tones } from '../../../sdkConfig/colours.ts';
import type { Game } from '../../../sdkConfig/games.ts';
import { drawings, KIT_FOLDER } from './pictures.ts';

/** The tones that the kit's drawings and layouts are written in. Each game has its own in their place. */
const DRAWN_IN = {
  frame: { light: '#7CC4FF', face: '#2F8BFF', lip: '#1B5FD6', deep: '#123A94' },
  tint: '#B5D0F4',
  play: { light: '#FFEB8F', face: '#FFC61E', lip: '#F08A00', deep: '#8A3F00' },
  mark: '#0B2A78',
};

/** What a drawing may wear of a game's colours. */
export type Worn = keyof typeof DRAWN_IN;
const ALL = Object.keys(DRAWN_IN) as Worn[];

/** Parts that wear a game's colours, by the beginnings of their names. Toys, signs and prizes look the same everywhere. */
const DRESSED = /^(button|key|panel|pill|tab|cell|header|wheel|bar|charge|stick|mark)(-|$)/;

/** Its fields tell by their colours what they are worth: only the frame round them is the game's. */
const DIAL = 'wheel-dial';

/** The kit's drawings in a game's colours, by their names. */
export function kitFor(game: Game): Record<string, string> {
  const parts = Object.entries(drawings(KIT_FOLDER));
  return Object.fromEntries(
    parts.map(([name, svg]) => [
      name,
      DRESSED.test(name) ? recolour(svg, game, name === DIAL ? ['frame'] : ALL) : svg,
    ]),
  );
}

/** Puts a game's colours into a layout made of the kit's parts. Toy blocks keep theirs, and so do their letters. */
export function dressLayout<Part extends Layout>(layout: Part, game: Game): Part {
  const isBlock = layout.name?.startsWith('block') ?? false;
  if (isBlock) return layout;
  const { children, ...own } = layout;
  const dressed = JSON.parse(recolour(JSON.stringify(own), game)) as Part;
  return children ? { ...dressed, children: children.map((child) => dressLayout(child, game)) } : dressed;
}

/** Puts a drawing or a layout into a game's colours, or only those parts of it that are named. */
export function recolour(source: string, game: Game, worn: readonly Worn[] = ALL): string {
  const tones = new Map(worn.flatMap((part) => pairs(DRAWN_IN[part], colours[game][part])));
  return source.replace(/#[\dA-F]{6}/gi, (tone) => tones.get(tone.toUpperCase()) ?? tone);
}

/** Each tone that something is drawn in, with the one that takes its place. */
function pairs(drawn: Tones | string, own: Tones | string): [drawn: string, own: string][] {
  if (typeof drawn === 'string' || typeof own === 'string') return [[String(drawn), String(own)]];
  return (['light', 'face', 'lip', 'deep'] as const).map((tone) => [drawn[tone], own[tone]]);
}
