import type { Ease } from '../time/Tweens.ts';
import type { ControllerLayout, Looks, StepLayout } from './description.ts';

// Short ways to write what layouts say again and again. Art sources use them; they make plain data.

/** How nodes look when nothing moves them. */
const AT_REST = { shiftX: 0, shiftY: 0, alpha: 1, angle: 0, scale: 1, scaleX: 1, scaleY: 1 };
type Moved = Partial<typeof AT_REST>;

export interface MoveOptions {
  ms: number;
  ease?: Ease;
  /** When the first one begins, in milliseconds. */
  at?: number;
  /** How much later each next one begins. */
  apart?: number;
}

/** Children that come to their places from somewhere else, one after the other. */
export function come(paths: string[], from: Moved, options: MoveOptions): StepLayout[] {
  return paths.map((on, index) => ({ on, from, to: restOf(from), ...timesOf(options, index) }));
}

/** Children that leave their places, one after the other. */
export function leave(paths: string[], to: Moved, options: MoveOptions): StepLayout[] {
  return paths.map((on, index) => ({ on, from: restOf(to), to, ...timesOf(options, index) }));
}

/** The same looks for several children, all at once. */
export function set(paths: string[], to: Looks, at = 0): StepLayout[] {
  return paths.map((on) => ({ on, to, at }));
}

/** Pages on which each child is to be seen, such as `{ btn_begin: [0], btn_start: [0, 3] }`. */
export function shownOn(count: number, where: Record<string, number[]>): ControllerLayout['pages'] {
  return Array.from({ length: count }, (_, page) =>
    Object.fromEntries(
      Object.entries(where).map(([path, pages]): [string, Looks] => [
        path,
        { visible: pages.includes(page) },
      ]),
    ),
  );
}

function restOf(moved: Moved): Looks {
  return Object.fromEntries(Object.keys(moved).map((look) => [look, AT_REST[look as keyof typeof AT_REST]]));
}

function timesOf({ ms, ease, at = 0, apart = 0 }: MoveOptions, index: number): Partial<StepLayout> {
  return { ms, at: at + index * apart, ...(ease && { ease }) };
}
