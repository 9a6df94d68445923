import type { Coverage } from '../../../engine/world/paint/Coverage.ts';
import { DARKEST, NEAR, REACH, ROLLS, SPRAYS } from './rules.ts';

/** Pixels that are close to what they are to become, and those that are there. */
export const CLOSE = 1;
export const EXACT = 2;

/** What a tool works on. */
export interface Work {
  pixels: Uint8Array;
  /** What the pixels are to become. */
  goal: Uint8Array;
  coverage: Coverage;
}

const REACH2 = REACH.spray ** 2;

/** The can's mist: the nearer to the middle, the more colour. */
export function sprayPixel({ pixels, goal, coverage }: Work, pixel: number, distance2: number): void {
  if (coverage.marks[pixel] === EXACT) return;
  const first = pixel * 4;
  const share = ((REACH2 - distance2) / REACH2) * SPRAYS;
  for (let at = first; at < first + 3; at++) {
    const aim = Math.max(goal[at]!, DARKEST);
    goal[at] = aim;
    pixels[at] = Math.max(pixels[at]! - Math.ceil((255 - aim) * share), aim);
  }
  judge(pixels, goal, coverage, pixel);
}

/** How far the roller takes a colour, by what is missing: 0 stands in the middle. */
const STEPS = Int16Array.from({ length: 511 }, (_, at) => Math.ceil((at - 255) / ROLLS));

/** The roller takes a tenth of the way in each tick; what is only a little too dark stays so. */
export function rollPixel({ pixels, goal, coverage }: Work, pixel: number): void {
  if (coverage.marks[pixel] === EXACT) return;
  const first = pixel * 4;
  for (let at = first; at < first + 3; at++) {
    const now = pixels[at]!;
    pixels[at] = now - STEPS[now - goal[at]! + 255]!;
  }
  judge(pixels, goal, coverage, pixel);
}

function judge(pixels: Uint8Array, goal: Uint8Array, coverage: Coverage, pixel: number): void {
  const at = pixel * 4;
  const red = Math.abs(pixels[at]! - goal[at]!);
  const green = Math.abs(pixels[at + 1]! - goal[at + 1]!);
  const blue = Math.abs(pixels[at + 2]! - goal[at + 2]!);
  if (red + green + blue === 0) coverage.mark(pixel, EXACT);
  else if (red < NEAR && green < NEAR && blue < NEAR) coverage.mark(pixel, CLOSE);
}
