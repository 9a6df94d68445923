import type { Layout } from '../../../engine/flat/description.ts';
import type { Game } from '../../../sdkConfig/games.ts';
import { drawings, KIT_FOLDER } from './pictures.ts';

/**
 * The kit wears the colours of each game. It is drawn in those of the runner: the frame's light, face, lip,
 * contour and tint, then the four tones of the main button, and the contour of marks on keys. The cards of the hall have
 * their tones in `shell/look/tones.css`.
 */
const COLOURS: Record<Game, string> = {
  runner: '#7CC4FF #2F8BFF #1B5FD6 #123A94 #B5D0F4 #FFEB8F #FFC61E #F08A00 #8A3F00 #0B2A78',
  rope: '#FFC585 #FF8A1F #D96200 #7A3000 #F6D2AA #9AE0FF #27A9F5 #0F76C4 #0B3F7D #5E2400',
  tank: '#CBE08F #8CA84C #64802F #34461A #D3DFB4 #FFD99A #FF9A2E #D96200 #7A3000 #26340F',
  dressup: '#FFB9D6 #FF5FA2 #D1307A #7F1046 #F9C4DB #A5F1F5 #18B7C4 #0C8492 #054B54 #640C36',
  nailsalon: '#A2EFE2 #2CC9B5 #148F82 #07524B #B4E7DE #FFB3C8 #FF5C8A #D12F62 #7D1237 #043E39',
};

export const drawnIn = COLOURS.runner.split(' ');

/** Parts that wear a game's colours, by the beginnings of their names. Toys, signs and prizes look the same everywhere. */
const DRESSED = /^(button|key|panel|pill|tab|cell|header|wheel|bar|charge|stick|mark)(-|$)/;

/** Its fields tell by their colours what they are worth: only the frame round them is the game's. */
const DIAL = 'wheel-dial';
const FRAME = drawnIn.slice(0, 4);

/** The kit's drawings in a game's colours, by their names. */
export function kitFor(game: Game): Record<string, string> {
  const parts = Object.entries(drawings(KIT_FOLDER));
  return Object.fromEntries(
    parts.map(([name, svg]) => [
      name,
      DRESSED.test(name) ? recolour(svg, game, name === DIAL ? FRAME : drawnIn) : svg,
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

export function recolour(source: string, game: Game, replaced = drawnIn): string {
  const tones = COLOURS[game].split(' ');
  return source.replace(/#[\dA-F]{6}/gi, (tone) => tones[replaced.indexOf(tone.toUpperCase())] ?? tone);
}
