import type { Layout } from '../../../engine/flat/description.ts';
import type { Game } from '../../../sdkConfig/games.ts';
import { drawings, KIT_FOLDER } from './pictures.ts';

/** From the light at the upper edge to the contour. */
interface Tones {
  light: string;
  face: string;
  lip: string;
  deep: string;
}

interface Colours {
  /** Frames, boards and keys. The game's card in the hall has the same (`shell/look/tones.css`). */
  frame: Tones;
  /** What lies on a board. */
  tint: string;
  /** The main button. */
  play: Tones;
  /** The contour of marks on keys. */
  mark: string;
  /** The pill in which the player's gold is counted, and everything else that looks like it. */
  pill: string;
}

/** The tones that the kit's drawings and layouts are written in. Each game has its own in their place. */
const DRAWN_IN: Colours = {
  frame: { light: '#7CC4FF', face: '#2F8BFF', lip: '#1B5FD6', deep: '#123A94' },
  tint: '#B5D0F4',
  play: { light: '#FFEB8F', face: '#FFC61E', lip: '#F08A00', deep: '#8A3F00' },
  mark: '#0B2A78',
  pill: '#FDFEFF',
};

/** The colours that the kit wears in each game. */
export const COLOURS: Record<Game, Colours> = {
  runner: {
    frame: { light: '#7CC4FF', face: '#2F8BFF', lip: '#1B5FD6', deep: '#123A94' },
    tint: '#B5D0F4',
    play: { light: '#FFEB8F', face: '#FFC61E', lip: '#F08A00', deep: '#8A3F00' },
    mark: '#0B2A78',
    pill: '#FDFEFF',
  },
  rope: {
    frame: { light: '#FFC585', face: '#FF8A1F', lip: '#D96200', deep: '#7A3000' },
    tint: '#F6D2AA',
    play: { light: '#9AE0FF', face: '#27A9F5', lip: '#0F76C4', deep: '#0B3F7D' },
    mark: '#5E2400',
    pill: '#FDFEFF',
  },
  tank: {
    frame: { light: '#CBE08F', face: '#8CA84C', lip: '#64802F', deep: '#34461A' },
    tint: '#D3DFB4',
    play: { light: '#FFD99A', face: '#FF9A2E', lip: '#D96200', deep: '#7A3000' },
    mark: '#26340F',
    pill: '#FDFEFF',
  },
  dressup: {
    frame: { light: '#FFB9D6', face: '#FF5FA2', lip: '#D1307A', deep: '#7F1046' },
    tint: '#F9C4DB',
    play: { light: '#A5F1F5', face: '#18B7C4', lip: '#0C8492', deep: '#054B54' },
    mark: '#640C36',
    pill: '#FDFEFF',
  },
  nailsalon: {
    frame: { light: '#A2EFE2', face: '#2CC9B5', lip: '#148F82', deep: '#07524B' },
    tint: '#B4E7DE',
    play: { light: '#FFB3C8', face: '#FF5C8A', lip: '#D12F62', deep: '#7D1237' },
    mark: '#043E39',
    pill: '#FDFEFF',
  },
};

/** What a drawing may wear of a game's colours. */
export type Worn = keyof Colours;
const ALL: readonly Worn[] = ['frame', 'tint', 'play', 'mark', 'pill'];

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
  const tones = new Map(worn.flatMap((part) => pairs(DRAWN_IN[part], COLOURS[game][part])));
  return source.replace(/#[\dA-F]{6}/gi, (tone) => tones.get(tone.toUpperCase()) ?? tone);
}

/** Each tone that something is drawn in, with the one that takes its place. */
function pairs(drawn: Tones | string, own: Tones | string): [drawn: string, own: string][] {
  if (typeof drawn === 'string' || typeof own === 'string') return [[String(drawn), String(own)]];
  return (['light', 'face', 'lip', 'deep'] as const).map((tone) => [drawn[tone], own[tone]]);
}
