/*
 * Draws a platform between two z positions: a slab, floor panels on it, striped kerbs along chosen
 * sides and pillars down to the seabed. The slab and panels are drawn round their own middle
 * inside a shifted frame, while kerbs and pillars get course coordinates and are drawn outside it.
 * Pillars also enter their position in the shape's shared list of posts.
 */
import { insetRectangle, roundedRectangle } from '../../../../../tools/art/shape/outlines.ts';
import { loft, slab } from '../../../../../tools/art/shape/solids.ts';
import type { SeaShape } from '../../world/SeaShape.ts';
import { ink } from '../CourseShape.ts';
import { WIDTH } from '../sizes.ts';
import { drawKerb } from './kerb.ts';

export const THICK = 0.55;
/** From the floor down to below the water. */
const TO_SEABED = 6.4;

/**
 * `from` and `to` are z positions, and `to` must be the larger, since the length is their
 * difference.
 */
export interface DeckPlan {
  from: number;
  to: number;
  /** Height over the course's usual floor. */
  y?: number;
  /** Its middle, seen from the middle of the course. */
  x?: number;
  width?: number;
  /** Sides with a striped kerb: 1 is left, −1 right, as runners see it. */
  kerbs?: (1 | -1)[];
  pillars?: boolean;
}

const CORNER = 0.28;
/** From the edge of a platform to its panels. */
const MARGIN = 0.43;
const PANEL = 1.9;
/**
 * With the kerb's half width of 0.11 this leaves 0.06 free at the platform's edge.
 */
const KERB_INSET = 0.17;
const KERB_ENDS = 0.14;
const BETWEEN_PILLARS = 9;
const PILLAR = 0.34;
const DASHES = 0.56;

const FLOORS = [
  { joint: ink.jointToo, rim: ink.rimToo, floor: ink.floorToo, dash: ink.dashToo },
  { joint: ink.joint, rim: ink.rim, floor: ink.floor, dash: ink.dash },
];

/** A platform: a thick soft slab with panels, kerbs and pillars. */
export function drawDeck(shape: SeaShape, plan: DeckPlan): void {
  const { from, to, y = 0, x = 0, width = WIDTH, kerbs = [1, -1], pillars = true } = plan;
  const long = to - from;
  shape.at([x, y, (from + to) / 2], [0, 0, 0], 1, () => {
    // The corner stays under half the width, so that a narrow platform keeps a valid outline:
    // width 0.5 gives 0.227 instead of 0.28.
    slab(shape, insetRectangle(width, long, Math.min(CORNER, width / 2.2)), [
      [0.32, -THICK, ink.keel],
      [0.1, -THICK + 0.03, ink.hull],
      [0.02, -THICK + 0.12, ink.low],
      [0, -0.26, ink.low],
      [0, -0.24, ink.side],
      [0, -0.07, ink.brow],
      [0.02, -0.02, ink.bevel],
      [0.07, 0, ink.bevel],
      [0.1, 0, ink.margin],
    ]);
    drawPanels(shape, width, long);
  });
  for (const side of kerbs)
    drawKerb(shape, {
      x: x + side * (width / 2 - KERB_INSET),
      from: from + KERB_ENDS,
      to: to - KERB_ENDS,
      y,
    });
  if (!pillars) return;
  // Length 20 gives 2.22, so 2 pillars, 5 and 15 from the start. Their heads are `radius * 1.9`
  // wide, so the limit `width / 3.8` keeps them from sticking out beyond a narrow platform.
  const count = Math.max(1, Math.round(long / BETWEEN_PILLARS));
  for (let nth = 0; nth < count; nth++)
    drawPillar(
      shape,
      x,
      from + (long * (nth + 0.5)) / count,
      y - THICK + 0.02,
      Math.min(PILLAR, width / 3.8),
    );
}

function drawPanels(shape: SeaShape, width: number, long: number): void {
  // The margin is fixed on wide platforms (4 gives 3.14), but below a width of about 2.26 the
  // share takes over: 1 gives 0.62, where the margin would leave just 0.14.
  const wide = Math.max(width - 2 * MARGIN, width * 0.62);
  const count = Math.max(1, Math.round(long / PANEL));
  const each = (long - 0.3) / count;
  for (let nth = 0; nth < count; nth++) {
    const { joint, rim, floor, dash } = FLOORS[nth % 2]!;
    shape.at([0, 0, -long / 2 + 0.15 + each * (nth + 0.5)], [0, 0, 0], 1, () => {
      slab(shape, insetRectangle(wide, each - 0.045, Math.min(0.17, wide / 3)), [
        [0, 0.001, joint],
        [0.016, 0.014, rim],
        [0.04, 0.0145, floor],
      ]);
      // Panels narrower than 1.52 go without dashes, which would come too near their edges.
      if (wide < 2 * DASHES + 0.4) return;
      for (const side of [1, -1])
        shape.at([side * DASHES, 0.0155, 0], [0, 0, 0], 1, () =>
          slab(shape, roundedRectangle(0.055, 0.4, 0.027), [
            [0, 0, dash],
            [0.004, 0.003, dash],
          ]),
        );
    });
  }
}

/** A striped pillar from the seabed up to `top`. */
export function drawPillar(shape: SeaShape, x: number, z: number, top: number, radius = PILLAR): void {
  // The post is stored with x and z as given, so call this outside a `shape.at` that moves things,
  // or the post and the drawn pillar would part.
  shape.posts.push([x, z, radius]);
  const foot = -TO_SEABED;
  // The lower rings are shares of the height and the upper ones hang at fixed distances from
  // `top`. They stay in order while the height is over 1.25.
  const height = top - foot;
  shape.at([x, 0, z], [0, 0, 0], 1, () =>
    loft(
      shape,
      [
        [foot, radius * 1.15, radius * 1.15, { c: ink.bandInWater }],
        [foot + height * 0.2, radius * 1.02, radius * 1.02, { c: ink.pillarInWater }],
        [foot + height * 0.42, radius * 0.98, radius * 0.98, { c: ink.bandOverWater }],
        [foot + height * 0.56, radius * 0.98, radius * 0.98, { c: ink.pillarOverWater }],
        [top - 0.55, radius, radius, { c: ink.pillar }],
        [top - 0.3, radius * 1.1, radius * 1.1, { c: ink.band }],
        [top - 0.1, radius * 1.7, radius * 1.7],
        [top + 0.02, radius * 1.9, radius * 1.9],
      ],
      { seg: 12 },
    ),
  );
}
