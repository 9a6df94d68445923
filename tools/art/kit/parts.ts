import type {
  ButtonLayout,
  CommonLayout,
  LabelLayout,
  Layout,
  PictureLayout,
} from '../../../engine/flat/description.ts';
import { BANNER_HEIGHT } from '../../../shell/bannerHeight.ts';
import { sliceOf } from './slices.ts';
import { COVER, DEEP, INK, type Role } from './tones.ts';

// The parts of the toy-box kit, as layouts. They show pictures by the names of the drawings.

/** Height of the design that the kit's own places are written for. */
const DESIGN = 1334;

export type Place = Pick<CommonLayout, 'x' | 'y' | 'width' | 'height' | 'stretch'>;
type Box = [x: number, y: number, width: number, height: number];

export const top = (...[x, y, width, height]: Box): Place => ({ x, y, width, height });

/** Places that keep their distance from the middle or the bottom of a screen that was designed so high. */
export const placesOn = (design: number) => ({
  middle: (...[x, y, width, height]: Box): Place => ({
    ...top(x, y, width, height),
    stretch: { centerY: y + (height - design) / 2 },
  }),
  bottom: (...[x, y, width, height]: Box): Place => ({
    ...top(x, y, width, height),
    stretch: { bottom: design - y - height },
  }),
});
export const { middle, bottom } = placesOn(DESIGN);
/** A place so far over the strip at the lower edge that a banner may cover. */
export const aboveBanner = (x: number, up: number, width: number, height: number): Place =>
  bottom(x, DESIGN - BANNER_HEIGHT - up - height, width, height);
export const full: Place = { stretch: { left: 0, right: 0, top: 0, bottom: 0 } };

export function picture(
  skin: string,
  place: Place,
  more: Omit<Partial<PictureLayout>, 'is'> = {},
): PictureLayout {
  const slice = sliceOf(skin);
  return { is: 'picture', skin, ...(slice && { slice }), ...place, ...more };
}

/** Darkens what is below, and keeps touches from it. */
export const cover = (opacity = 0.66): Layout => ({
  is: 'shape',
  name: 'n0',
  color: COVER,
  opacity,
  touch: 'solid',
  ...full,
});

/** Text in the middle of its place. */
export function text(
  words: string,
  size: number,
  place: Place,
  more: Omit<Partial<LabelLayout>, 'is'> = {},
): LabelLayout {
  return {
    is: 'label',
    text: words,
    fontSize: size,
    face: 'text',
    bold: true,
    color: INK,
    align: 'center',
    valign: 'middle',
    ...place,
    ...more,
  };
}

/** White letters with the outline of a coloured face. */
export function title(
  words: string,
  size: number,
  place: Place,
  role: Role | string = 'frame',
  more: Omit<Partial<LabelLayout>, 'is'> = {},
): LabelLayout {
  const color = role in DEEP ? DEEP[role as Role] : role;
  return text(words, size, place, {
    face: 'title',
    // Chinese characters are strong enough as they are, digits look thin beside them.
    bold: !/\p{Script=Han}/u.test(words),
    color: '#FFFFFF',
    outline: { color, width: Math.max(Math.round(size * 0.26), 8) },
    ...more,
  });
}

/** Height of a button's thick lower edge: what stands on its face is centred above it. */
const LIP = 18;

/** The face of a button, as wide and high as its place says. */
export function onFace({ width = 0, height = 0 }: Place, inset = 0): Place {
  return top(inset, 0, width - 2 * inset, height - LIP);
}

type ButtonMore = Omit<Partial<ButtonLayout>, 'is'>;

/** A wide button; what stands on it comes as children. */
export function button(name: string, role: Role, place: Place, more: ButtonMore = {}): ButtonLayout {
  const skin = `button-${role}`;
  return {
    is: 'button',
    name,
    face: { skin, down: `${skin}-down`, off: 'button-disabled', slice: sliceOf(skin)! },
    ...place,
    ...more,
  };
}

/** A wide button with words on it, and before them the mark of what it does. */
export function wordButton(
  name: string,
  role: Role,
  place: Place,
  words: string,
  size: number,
  mark?: { skin: string; name?: string; size?: number },
  more: ButtonMore = {},
): ButtonLayout {
  const { width = 0, height = 0 } = place;
  const markSize = mark?.size ?? size * 1.25;
  const wide = words.length * size + (mark ? markSize + 12 : 0);
  const left = Math.max((width - wide) / 2, 16);
  const wordsPlace = mark
    ? top(left + markSize + 6, 0, width - left - markSize - 16, height - LIP)
    : top(8, 0, width - 16, height - LIP);
  const looks = { name: 'title', shrink: true, ...(mark && { align: 'left' as const }) };
  const children: Layout[] = [
    role === 'quiet'
      ? text(words, size, wordsPlace, { ...looks, color: DEEP.quiet, face: 'title' })
      : title(words, size, wordsPlace, role, looks),
  ];
  if (mark)
    children.unshift(
      picture(mark.skin, top(left, (height - LIP - markSize) / 2, markSize, markSize), {
        origin: 'middle',
        ...(mark.name && { name: mark.name }),
      }),
    );
  return button(name, role, place, { ...more, children: [...children, ...(more.children ?? [])] });
}

/** A square key with a mark on it. */
export function key(
  name: string,
  role: 'frame' | 'play' | 'quiet' | 'stop',
  place: Place,
  mark: string,
  more: ButtonMore = {},
): ButtonLayout {
  const { width = 96, height = 104 } = place;
  const size = width * 0.66;
  return {
    is: 'button',
    name,
    face: { skin: `key-${role}`, down: `key-${role}-down` },
    ...place,
    children: [picture(mark, top((width - size) / 2, (height * 0.88 - size) / 2, size, size))],
    ...more,
  };
}

/** Words that can be tapped, underlined. */
export function link(name: string, words: string, place: Place, color: string): ButtonLayout {
  const { width = 0, height = 0 } = place;
  const size = 30;
  const line = Math.min(words.length * size, width);
  return {
    is: 'button',
    name,
    ...place,
    children: [
      text(words, size, top(0, 0, width, height), { name: 'title', color }),
      { is: 'shape', color, opacity: 0.7, ...top((width - line) / 2, height / 2 + 24, line, 3) },
    ],
  };
}

/** A box that can be ticked, with words behind it. */
export function tickBox(place: Place, words: string, color = INK): ButtonLayout {
  const { width = 0, height = 0 } = place;
  const box = top(4, (height - 64) / 2, 64, 64);
  return {
    is: 'button',
    name: 'checkBox',
    ...place,
    children: [
      picture('check-box', box),
      picture('check-mark', box, { name: 'checkMark', visible: false }),
      text(words, 28, top(78, 0, width - 78, height), { align: 'left', color }),
    ],
  };
}

const BLOCKS = ['red', 'yellow', 'green', 'blue', 'pink'] as const;
const BLOCK_DEEP: Record<string, string> = {
  red: '#861414',
  yellow: '#8A3F00',
  green: '#0A5226',
  blue: '#0B3F7D',
  pink: '#7F1046',
};
/** Toy blocks stand a little aslant, each in its own way. */
const ASLANT = [-5, 3, -3, 5];

/** A title in toy blocks, one character on each, about the middle of the place. */
export function blocks(
  name: string,
  words: string,
  size: number,
  place: Place,
  colors: (typeof BLOCKS)[number][] = [...BLOCKS],
): Layout {
  const step = size * 0.93;
  const { width = 750 } = place;
  const left = (width - step * (words.length - 1) - size) / 2;
  const height = (size * 120) / 108;
  return {
    is: 'node',
    name,
    ...place,
    children: [...words].map((letter, at) => {
      const color = colors[at % colors.length]!;
      return {
        ...picture(
          `block-${color}`,
          top(left + step * at + size / 2, height / 2 + height * (at % 2 ? 0.03 : -0.03), size, height),
        ),
        name: `block${at}`,
        pivot: 'middle',
        angle: ASLANT[at % ASLANT.length]!,
        children: [
          title(letter, Math.round(size * 0.68), top(0, 0, size, height * 0.88), BLOCK_DEEP[color]!),
        ],
      };
    }),
  };
}

/** Covers an area with a pattern. */
export function tiles(pattern: string, size: number, columns: number, rows: number): Layout[] {
  return Array.from({ length: columns * rows }, (_, at) =>
    picture(pattern, top((at % columns) * size, Math.floor(at / columns) * size, size, size)),
  );
}
