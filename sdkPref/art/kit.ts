import { come, leave } from '../../engine/flat/compose.ts';
import type { ButtonLayout, Layout, PictureLayout, TransitionLayout } from '../../engine/flat/description.ts';
import type { Slice } from '../../engine/flat/skins.ts';

// The parts of the SDK's panels: toys in the colours of the game that runs.

/** The design that the panels are drawn for. Wider and higher stages keep the middle. */
export const SCREEN = { width: 750, height: 1334 };

const BUTTON: Slice = [52, 56, 66, 56];

export function skin(part: string): string {
  return `sdkRes/kit/${part}@2x.png`;
}

/** Darkens the game behind a panel, and keeps touches from it. */
export const cover: Layout = {
  is: 'shape',
  name: 'cover',
  color: '#0F2F80',
  opacity: 0.66,
  touch: 'solid',
  stretch: { left: 0, right: 0, top: 0, bottom: 0 },
};

export function board(width: number, height: number): PictureLayout {
  return { is: 'picture', skin: skin('panel-board'), slice: [92, 64, 100, 64], width, height };
}

const TITLE_TONES = { blue: '#0B3F7D', green: '#0A5226', red: '#861414', yellow: '#8A3F00' };
export type Block = keyof typeof TITLE_TONES;
/** Toy blocks stand a little aslant, each in its own way. */
const ASLANT = [-5, 3, -3, 5];

/** A title in toy blocks, one character on each. Its place is that of its upper left corner. */
export function blocks(text: string, tones: Block[], size: number): Layout {
  const height = (size * 120) / 108;
  const step = size * 0.93;
  return {
    is: 'node',
    name: 'title',
    width: step * (text.length - 1) + size,
    height,
    children: [...text].map((character, at) => ({
      is: 'picture',
      name: String(at),
      skin: skin(`block-${tones[at]}`),
      x: at * step + size / 2,
      y: height / 2 + height * (at % 2 ? 0.03 : -0.03),
      width: size,
      height,
      pivot: 'middle',
      angle: ASLANT[at % ASLANT.length],
      children: [
        {
          is: 'label',
          text: character,
          width: size,
          // The face of a block ends above its thick lower edge.
          height: height * 0.88,
          align: 'center',
          valign: 'middle',
          bold: true,
          fontSize: Math.round(size * 0.68),
          color: '#FFFFFF',
          outline: { color: TITLE_TONES[tones[at]!], width: Math.round(size * 0.15) },
        },
      ],
    })),
  };
}

interface ButtonOptions extends Omit<ButtonLayout, 'is' | 'face'> {
  width: number;
  height: number;
  text: string;
  fontSize: number;
  /** Name of the label, if code looks for it. */
  label?: string;
}

/** The one main step of a panel. */
export function mainButton({ text, fontSize, label = 'title', ...place }: ButtonOptions): ButtonLayout {
  return {
    is: 'button',
    face: {
      skin: skin('button-play'),
      down: skin('button-play-down'),
      off: skin('button-disabled'),
      slice: BUTTON,
    },
    ...place,
    children: [
      {
        is: 'label',
        name: label,
        text,
        bold: true,
        fontSize,
        width: place.width,
        height: place.height - 18,
        align: 'center',
        valign: 'middle',
        color: '#FFFFFF',
        outline: { color: '#8A3F00', width: Math.round(fontSize * 0.3) },
      },
    ],
  };
}

/** A second choice; `icon` stands before its text. */
export function quietButton({
  text,
  fontSize,
  icon,
  children = [],
  ...place
}: ButtonOptions & { icon?: string }) {
  const size = 56;
  const label: Layout = {
    is: 'label',
    name: 'title',
    text,
    bold: true,
    fontSize,
    x: icon ? size + 30 : 0,
    width: place.width - (icon ? size + 46 : 0),
    height: place.height - 16,
    align: 'center',
    valign: 'middle',
    color: '#123A94',
  };
  const mark: Layout[] = icon
    ? [
        {
          is: 'picture',
          skin: skin(icon),
          x: 26,
          y: (place.height - 16 - size) / 2,
          width: size,
          height: size,
        },
      ]
    : [];
  return {
    is: 'button',
    face: { skin: skin('button-quiet'), down: skin('button-quiet-down'), slice: BUTTON },
    ...place,
    children: [...children, ...mark, label],
  } satisfies ButtonLayout;
}

/** The red key that closes a panel. */
export function closeKey(
  place: Omit<ButtonLayout, 'is' | 'face'> & { width: number; height: number },
): ButtonLayout {
  const mark = place.width * 0.68;
  return {
    is: 'button',
    name: 'closeBtn',
    face: { skin: skin('key-stop'), down: skin('key-stop-down') },
    ...place,
    children: [
      {
        is: 'picture',
        skin: skin('mark-close'),
        x: (place.width - mark) / 2,
        y: (place.height * 0.88 - mark) / 2,
        width: mark,
        height: mark,
      },
    ],
  };
}

/** Covers an area with a pattern. */
export function tiles(part: string, size: number, columns: number, rows: number): Layout[] {
  return Array.from({ length: columns * rows }, (_, at) => ({
    is: 'picture',
    skin: skin(part),
    x: (at % columns) * size,
    y: Math.floor(at / columns) * size,
    width: size,
    height: size,
  }));
}

/** A box comes up out of the middle, and its title drops onto it; it goes the same way, but faster. */
export function boxMotion(box: string, title: string): TransitionLayout[] {
  const blocks = [0, 1, 2, 3].map((block) => `${box}/${title}/${block}`);
  return [
    {
      name: 'in',
      auto: 1,
      steps: [
        ...come(['cover'], { alpha: 0 }, { ms: 160 }),
        ...come([box], { scale: 0.6 }, { ms: 320, ease: 'backOut' }),
        ...come([box], { alpha: 0 }, { ms: 100 }),
        ...come(blocks, { shiftY: -60, alpha: 0 }, { ms: 260, at: 160, apart: 60, ease: 'bounceOut' }),
      ],
    },
    {
      name: 'out',
      steps: [
        ...leave([box], { scale: 0.85, alpha: 0 }, { ms: 140, ease: 'quadIn' }),
        ...leave(['cover'], { alpha: 0 }, { ms: 140 }),
      ],
    },
  ];
}

/** A page or a large notice comes up from a little below. */
export function pageMotion(page: string, from: number): TransitionLayout[] {
  const below = { shiftY: from, alpha: 0 };
  return [
    { name: 'in', auto: 1, steps: come([page], below, { ms: 260, ease: 'quadOut' }) },
    { name: 'out', steps: leave([page], below, { ms: 160, ease: 'quadIn' }) },
  ];
}
