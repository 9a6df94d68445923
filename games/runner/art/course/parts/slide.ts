import { mix } from '../../../../../tools/art/shape/colors.ts';
import type { SeaShape } from '../../world/SeaShape.ts';
import { ink } from '../CourseShape.ts';
import { WIDTH } from '../sizes.ts';
import { drawPillar } from './deck.ts';

const WATER = '#3cc8ff';

export interface SlidePlan {
  from: number;
  to: number;
  /** Heights at its two ends. */
  top: number;
  foot: number;
}

/** Half of the slide's section, from its outer edge to the middle. */
const HALF = [
  [-WIDTH / 2, -0.28],
  [-WIDTH / 2, 0.3],
  [-WIDTH / 2 + 0.08, 0.37],
  [-WIDTH / 2 + 0.2, 0.37],
  [-WIDTH / 2 + 0.28, 0.28],
  [-WIDTH / 2 + 0.36, 0.1],
  [-WIDTH / 2 + 0.55, 0],
  [0, 0],
] as const;
const SECTION = [
  ...HALF,
  ...HALF.slice(0, -1)
    .map(([x, y]) => [-x, y] as const)
    .reverse(),
];
/** Parts of the section by the points between which they lie. */
const BOARDS = [
  [0, 1],
  [13, 14],
] as const;
const RIMS = [
  [1, 4],
  [10, 13],
] as const;
const WATERWAY = [[4, 10]] as const;

/** How high a slide is at a share of its length: flat at both ends. */
export const slideHeight = ({ top, foot }: Pick<SlidePlan, 'top' | 'foot'>, share: number): number =>
  top + (foot - top) * share ** 3 * (share * (6 * share - 15) + 10);

const STEPS = 22;

export function drawSlide(shape: SeaShape, plan: SlidePlan): void {
  const { from, to } = plan;
  for (let step = 0; step < STEPS; step++) {
    const draw = (parts: readonly (readonly [number, number])[], color: Parameters<SeaShape['point']>[3]) => {
      for (const [first, last] of parts) {
        shape.begin();
        const rows = [step, step + 1].map((at) =>
          SECTION.slice(first, last + 1).map(([x, y]) =>
            shape.point(x, y + slideHeight(plan, at / STEPS), from + ((to - from) * at) / STEPS, color),
          ),
        );
        shape.join(rows, { open: true, flip: true });
        shape.end();
      }
    };
    draw(BOARDS, ink.side);
    draw(RIMS, step % 2 ? ink.kerb : '#ffffff');
    draw(WATERWAY, step % 2 ? WATER : mix(WATER, '#ffffff', 0.16));
  }
  for (const share of [0.3, 0.7])
    drawPillar(shape, 0, from + (to - from) * share, slideHeight(plan, share) - 0.42);
}
