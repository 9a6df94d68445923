import type { Layout, PanelLayout } from '../../../../../engine/flat/description.ts';
import { cover, full, type Place, picture, placesOn, text, top } from '../../../../../tools/art/kit/parts.ts';

/** The design that the tank game's screens are drawn for. */
export const SCREEN = { width: 720, height: 1280 };
export const { middle, bottom } = placesOn(SCREEN.height);

/** Gold letters and their edge, which no game's colours replace. */
export const GOLD = '#FFE34D';
export const GOLD_EDGE = '#8A3F01';

/** A screen of its own, as high as the phone, with the script that runs it. */
export const screen = (
  name: string,
  script: string,
  children: Layout[],
  more: Omit<Partial<PanelLayout>, 'is'> = {},
): PanelLayout => ({
  is: 'panel',
  name,
  ...full,
  scripts: [{ is: script }],
  children,
  ...more,
});

/** Darkens the battle behind a box, and keeps touches from it. */
export const shade = (opacity?: number): Layout => ({ ...cover(opacity), name: 'cover' });

/** A group that fills the middle of the screen: its children have the places of the design. */
export const group = (name: string, children: Layout[], more: object = {}): Layout => ({
  is: 'node',
  name,
  ...middle(0, 0, SCREEN.width, SCREEN.height),
  children,
  ...more,
});

/** The player's gold: the pill grows with the number, away from the edge that it stands at. */
export function goldPill(label: string, atRight = false): Layout {
  const place: Place = atRight
    ? { y: 26, width: 201, height: 76, stretch: { right: 20 } }
    : top(20, 26, 201, 76);
  return {
    is: 'node',
    name: 'goldPill',
    ...place,
    scripts: [{ is: 'GoldPill' }],
    children: [
      picture('pill', top(0, 0, 201, 76), { name: 'back' }),
      text('0', 40, top(20, 14, 110, 44), { name: label, face: 'title', align: 'left' }),
      picture('coin', top(133, 8, 54, 54), { name: 'coin' }),
    ],
  };
}

/** White words on a dark strip. */
export const night = (name: string, words: string, size: number, place: Place): Layout => ({
  is: 'node',
  name,
  ...place,
  children: [
    picture('panel-night', top(0, 0, place.width!, place.height!)),
    text(words, size, top(0, 0, place.width!, place.height! - 4), { face: 'title', color: '#FFFFFF' }),
  ],
});
