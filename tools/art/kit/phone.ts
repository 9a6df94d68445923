import { come, leave } from '../../../engine/flat/compose.ts';
import type { Layout, PanelLayout, TransitionLayout } from '../../../engine/flat/description.ts';
import {
  blocks,
  button,
  cover,
  full,
  type Place,
  picture,
  placesOn,
  text,
  title,
  top,
  wordButton,
} from './parts.ts';
import { DEEP, INK } from './tones.ts';

// Screens and boxes that are designed for 720 × 1280.

/** The design that these screens are drawn for. */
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

/** Darkens the game behind a box, and keeps touches from it. */
export const shade = (opacity?: number): Layout => ({ ...cover(opacity), name: 'cover' });

/** A group that fills the middle of the screen: its children have the places of the design. */
export const group = (name: string, children: Layout[], more: object = {}): Layout => ({
  is: 'node',
  name,
  ...middle(0, 0, SCREEN.width, SCREEN.height),
  children,
  ...more,
});

/** A number in ink. Digits are thin beside Chinese characters, so they have an edge of their own colour. */
export const digits = (name: string, words: string, size: number, place: Place, more: object = {}): Layout =>
  text(words, size, place, { name, face: 'title', outline: { color: INK, width: 3 }, ...more });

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

/** The board of a box, and on its upper edge the title in toy blocks. */
export const board = (
  place: Place,
  words: string,
  colors: Parameters<typeof blocks>[4],
  size = 124,
): Layout[] => [
  picture('panel-board', place, { touch: 'solid' }),
  blocks('title', words, size, top(0, place.y! - size * 0.49, SCREEN.width, (size * 120) / 108), colors),
];

/** A video mark wags now and then, so that the eye finds it. */
export const wag = (mark: string): TransitionLayout => ({
  name: 'wag',
  auto: 0,
  steps: [{ on: mark, at: 2550, ms: 450, from: { angle: 0 }, to: { angle: 8 }, swings: 3 }],
});

/** A box over the game: the cover darkens it, the box jumps up, and the title's blocks drop onto it. */
export function boxScreen(
  name: string,
  script: string,
  {
    letters,
    video,
    box = 'box',
    cover = 'cover',
    follows = false,
  }: {
    letters: number;
    video?: string;
    box?: string;
    cover?: string;
    /** It takes the place of another box: the game between them must not light up. */
    follows?: boolean;
  },
  children: Layout[],
  more: { behind?: Layout[]; before?: Layout[] } = {},
): PanelLayout {
  const { behind = [], before = [] } = more;
  const titles = Array.from({ length: letters }, (_, at) => `${box}/title/block${at}`);
  return screen(
    name,
    script,
    [
      { ...shade(), name: cover },
      group('behind', behind),
      group(box, children, { origin: 'middle' }),
      ...before,
    ],
    {
      transitions: [
        {
          name: 'in',
          auto: 1,
          steps: [
            ...come(follows ? ['behind'] : [cover, 'behind'], { alpha: 0 }, { ms: 160 }),
            ...come([box], { scale: 0.6, alpha: 0 }, { ms: 320, ease: 'backOut' }),
            ...come(titles, { shiftY: -60, alpha: 0 }, { ms: 260, at: 160, apart: 60, ease: 'bounceOut' }),
          ],
        },
        {
          name: 'out',
          steps: [
            ...leave(['behind'], { alpha: 0 }, { ms: 140 }),
            ...leave([box], { scale: 0.85, alpha: 0 }, { ms: 140, ease: 'quadIn' }),
            ...leave([cover], { alpha: 0 }, { ms: 140 }),
          ],
        },
        ...(video ? [wag(`${box}/${video}`)] : []),
      ],
    },
  );
}

/** So large, rays reach the corners of the highest phone. */
export const FAR = 2300;

/** Rays that turn behind what is celebrated or offered. */
export const rays = (x: number, y: number, size: number, alpha: number): Layout =>
  picture('rays', top(x, y, size, size), { name: 'rays', pivot: 'middle', alpha, touch: 'none' });

/** The rare and the best shine in gold letters. */
export const golden = (name: string, words: string, size: number, place: Place): Layout =>
  title(words, size, place, GOLD_EDGE, { name, color: '#FFC61F' });

/** A claim with a video, with its mark, and what to press without one. */
export const videoButton = (
  name: string,
  place: Place,
  words: string,
  size: number,
  mark = 'video_ad',
): Layout =>
  wordButton(name, 'video', place, words, size, {
    skin: 'video',
    name: mark,
    size: Math.min(78, place.height! * 0.6),
  });

const named = { face: 'title', color: DEEP.frame, outline: { color: '#FFFFFF', width: 6 } } as const;

/** A small key's word and the rim below it need so much room, however high the key is. */
const NAMED = 47;

/** A small white key with a picture, and below it a word or how many there are. */
export function smallKey(
  name: string,
  skin: string,
  place: Place,
  words: string,
  more: Layout[] = [],
): Layout {
  const { width = 0, height = 0 } = place;
  const size = height - NAMED;
  return button(name, 'quiet', place, {
    children: [
      picture(skin, top((width - size) / 2, height * 0.04, size, size)),
      text(words, 30, top(0, size, width, 36), { name: 'text1', ...named }),
      ...more,
    ],
  });
}

/** A row of the settings: the whole of it is the switch. `toggle` shows how it stands. */
export const switchRow = (
  name: string,
  [x, y]: [x: number, y: number],
  mark: string,
  words: string,
  toggle: { name: string; skin: string },
): Layout => ({
  is: 'button',
  name,
  ...top(x, y, 536, 118),
  children: [
    picture('panel-inset', top(0, 0, 536, 118)),
    picture('key-frame', top(14, 12, 88, 92)),
    picture(mark, top(31, 26, 54, 54)),
    text(words, 42, top(126, 0, 200, 116), { face: 'title', align: 'left' }),
    picture(toggle.skin, top(381, 19, 136, 80), { name: toggle.name }),
  ],
});
