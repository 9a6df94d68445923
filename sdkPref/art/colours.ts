import type { Layout } from '../../engine/flat/description.ts';
import type { Game } from '../../sdkConfig/games.ts';

/**
 * The SDK's parts wear the colours of the game that they stand over. They are drawn in those of the
 * runner: the frame's light, face, lip, contour and tint, then the same four tones of the main button.
 */
const COLOURS: Record<Game, string> = {
  runner: '#7CC4FF #2F8BFF #1B5FD6 #123A94 #B5D0F4 #FFEB8F #FFC61E #F08A00 #8A3F00',
  rope: '#FFC585 #FF8A1F #D96200 #7A3000 #F6D2AA #9AE0FF #27A9F5 #0F76C4 #0B3F7D',
  tank: '#CBE08F #8CA84C #64802F #34461A #D3DFB4 #FFD99A #FF9A2E #D96200 #7A3000',
  dressup: '#FFB9D6 #FF5FA2 #D1307A #7F1046 #F9C4DB #A5F1F5 #18B7C4 #0C8492 #054B54',
  nailsalon: '#A2EFE2 #2CC9B5 #148F82 #07524B #B4E7DE #FFB3C8 #FF5C8A #D12F62 #7D1237',
};

const drawnIn = COLOURS.runner.split(' ');
const FRAME = drawnIn.slice(0, 5);

/** Parts that wear all of a game's colours, by the beginnings of their names. */
const DRESSED = /^((button|key)-(frame|play|quiet)|panel-board|pattern-rays|return|ysxy|yhxy)/;
/** Parts that wear those of its frame alone: the yellow in them is the same everywhere. */
const FRAMED = /^(field|wheel-dial|bar-cells|luping|sliderIcon|text)/;

/** Toys, signs and prizes look the same in all games. */
export function isDressed(name: string): boolean {
  return DRESSED.test(name) || FRAMED.test(name);
}

/** Puts a game's colours into the drawing of that name. */
export function dressDrawing(name: string, svg: string, game: Game): string {
  return recolour(svg, game, FRAMED.test(name) ? FRAME : drawnIn);
}

/** Puts a game's colours into a prefab. Toy blocks keep theirs, and so do their letters. */
export function dressLayout(layout: Layout, game: Game): Layout {
  const isBlock = layout.name?.startsWith('block') ?? false;
  if (isBlock) return layout;
  const { children, ...own } = layout;
  const dressed = JSON.parse(recolour(JSON.stringify(own), game)) as Layout;
  return children ? { ...dressed, children: children.map((child) => dressLayout(child, game)) } : dressed;
}

function recolour(source: string, game: Game, replaced = drawnIn): string {
  const tones = COLOURS[game].split(' ');
  return source.replace(/#[\dA-F]{6}/gi, (tone) => tones[replaced.indexOf(tone.toUpperCase())] ?? tone);
}
