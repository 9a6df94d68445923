import { come, leave } from '../../engine/flat/compose.ts';
import type { Layout, TransitionLayout } from '../../engine/flat/description.ts';
import { cover, full, type Place, picture, top } from '../../tools/art/kit/parts.ts';

// What the SDK's panels have beside the parts that all games share.

/** The design that the panels are drawn for. Wider and higher stages keep the middle. */
export const SCREEN = { width: 750, height: 1334 };

/** Darkens the game behind a panel, and keeps touches from it. */
export const shade: Layout = { ...cover(), name: 'cover' };

/** The board of a panel. */
export function board(name: string, place: Place, children: Layout[] = []): Layout {
  return picture('panel-board', place, { name, children });
}

/** The background that fills a whole screen. */
export const paper = (color: string, children: Layout[]): Layout => ({
  is: 'shape',
  name: 'bg',
  color,
  ...full,
  children,
});

/** Covers an area with a pattern. */
export function tiles(pattern: string, size: number, columns: number, rows: number): Layout[] {
  return Array.from({ length: columns * rows }, (_, at) =>
    picture(pattern, top((at % columns) * size, Math.floor(at / columns) * size, size, size)),
  );
}

/** A box comes up out of the middle, and its title drops onto it; it goes the same way, but faster. */
export function boxMotion(box: string, title: string): TransitionLayout[] {
  const blocks = [0, 1, 2, 3].map((block) => `${box}/${title}/block${block}`);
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
