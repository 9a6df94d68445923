/*
 * Draws a bed in any of the looks, tidy or untidy. The look's own builder sets up frame and head
 * first; mattress, pillow and blanket then follow at the same heights for every look, so each
 * builder has to leave room for them above HIGH. Only pillow and blanket differ between a tidy and
 * an untidy bed. Both blankets are grids of the same size, which lets one rule colour them by row.
 */
import { type Ink, shade } from '../../../../../tools/art/shape/colors.ts';
import { circle } from '../../../../../tools/art/shape/outlines.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, box, cone, loft, type Row, sheet, slab } from '../../../../../tools/art/shape/solids.ts';
import { WHITE } from '../../../art/inks.ts';
import { BED } from '../plan/rooms.ts';
import { LOOKS, type LookName } from './looks.ts';

// The bed tells a room's look from far away. It stands about the origin, with its head at the back wall.

const { wide: WIDE, deep: DEEP } = BED;
/**
 * Depth of the head's end, −0.95. The foot is at −BACK.
 */
const BACK = -DEEP / 2;
/** Height of the mattress' underside. */
const HIGH = 0.36;
const SIDES = [1, -1] as const;

/** The same rows, moved aside. */
const moved = (rows: Row[], x: number, z: number): Row[] =>
  rows.map(([y, wide, deep, more]) => [y, wide, deep, { ...more, x, z }]);

/**
 * It reaches from 0.14 to 0.34. The mattress starts at 0.29, so it sinks into the frame and no gap
 * shows.
 */
function drawFrame(shape: Shape, wood: Ink): void {
  box(shape, [0, HIGH - 0.12, 0], [WIDE, 0.2, DEEP], 0.07, wood, { steps: 1 });
}

/**
 * Legs end at 0.165, inside the frame, which starts at 0.14.
 */
function drawLegs(shape: Shape, wood: Ink): void {
  for (const x of SIDES)
    for (const z of SIDES)
      box(
        shape,
        [x * (WIDE / 2 - 0.09), 0.08, z * (DEEP / 2 - 0.09)],
        [0.13, 0.17, 0.13],
        0.04,
        shade(wood, 0.86),
        {
          steps: 1,
        },
      );
}

function drawHead(shape: Shape, high: number, ink: Ink, round = 0.1): void {
  box(shape, [0, high / 2, BACK + 0.06], [WIDE + 0.08, high, 0.14], round, ink, { steps: 2 });
}

const onLegs = (shape: Shape, wood: Ink) => {
  drawFrame(shape, wood);
  drawLegs(shape, wood);
};

/**
 * Every look needs its entry here, or the types don't fit. A builder that leaves out `onLegs` has
 * to bring something else for the bed to stand on.
 */
const BEDS: Record<LookName, (shape: Shape, wood: Ink) => void> = {
  camp(shape, wood) {
    onLegs(shape, wood);
    drawHead(shape, 0.72, wood);
  },

  /** Surf boards stand at its head. */
  beach(shape, wood) {
    onLegs(shape, wood);
    // The middle board is at 0, which counts as false: that is how it gets the other colour.
    // Bushes and flames below are told apart in the same way.
    for (const x of [-0.42, 0, 0.42])
      ball(shape, [x, 0.62, BACK + 0.05], [0.2, 0.62, 0.07], x ? '#ff8f6b' : '#ffcf3f', {
        seg: 10,
        rings: 8,
      });
  },

  garden(shape, wood) {
    onLegs(shape, wood);
    for (const [x, y, radius] of [
      [-0.46, 0.78, 0.28],
      [0, 0.95, 0.34],
      [0.46, 0.78, 0.28],
    ] as const)
      ball(shape, [x, y, BACK + 0.04], [radius, radius, 0.16], x ? '#4fb85a' : '#66cc5c', {
        seg: 11,
        rings: 8,
      });
    // The bushes bulge out to BACK + 0.2 at most, so blossoms with their middle there aren't
    // swallowed.
    for (const [x, y] of [
      [-0.5, 0.9],
      [0.1, 1.1],
      [0.4, 0.76],
    ] as const)
      ball(shape, [x, y, BACK + 0.2], 0.07, '#ff6f9f', { seg: 7, rings: 5 });
  },

  /** Lollipops. */
  candy(shape, wood) {
    onLegs(shape, wood);
    drawHead(shape, 0.66, '#ffb3cf');
    for (const side of SIDES) {
      const x = side * 0.52;
      cone(shape, [x, 0, BACK + 0.05], [x, 0.8, BACK + 0.05], 0.05, 0.05, WHITE, { seg: 6 });
      shape.at([x, 0.95, BACK + 0.05], [90, 0, 0], 1, () => {
        // The smaller a disc, the thicker it is: each stands out by 0.015 on both faces. With
        // equal thickness their faces would lie in one plane and the inner colours would fight
        // with the outer one.
        for (const [radius, half, ink] of [
          [0.3, 0.08, '#ff5f8f'],
          [0.2, 0.095, WHITE],
          [0.11, 0.11, '#ff5f8f'],
        ] as const)
          slab(shape, circle(radius, 14), [
            [0, -half, ink],
            [0, half, ink],
          ]);
      });
    }
  },

  /** A tank with eyes, whose gun is the pillow's neighbour. */
  tank(shape, wood) {
    // Tracks carry this bed instead of legs. Their outer face is at 0.64 + 0.13 = 0.77, just where
    // the wheels begin, and the turn by −90 * side makes the wheels face outwards on either side.
    for (const side of SIDES) {
      box(shape, [side * (WIDE / 2 - 0.03), 0.2, 0], [0.26, 0.38, DEEP + 0.04], 0.17, '#3b3f57');
      for (let wheel = 0; wheel < 4; wheel++)
        shape.at([side * (WIDE / 2 + 0.1), 0.2, (wheel - 1.5) * 0.44], [0, 0, -90 * side], 1, () =>
          slab(shape, circle(0.14, 10), [
            [0, 0, '#fff3d0'],
            [0.03, 0.03, '#ffcf2e'],
          ]),
        );
    }
    box(shape, [0, 0.34, 0], [WIDE - 0.1, 0.22, DEEP], 0.08, wood, { steps: 1 });
    box(shape, [0, 0.72, BACK + 0.14], [0.94, 0.56, 0.32], 0.15, wood, { steps: 2 });
    cone(shape, [0, 0.84, BACK + 0.2], [0, 0.92, BACK + 0.86], 0.11, 0.1, '#fff3d0', { seg: 10 });
    for (const side of SIDES) {
      ball(shape, [side * 0.27, 0.88, BACK + 0.31], [0.11, 0.12, 0.05], WHITE, { seg: 9, rings: 6 });
      // Pupils reach to BACK + 0.38 and the whites to BACK + 0.36, so 0.02 of them shows.
      ball(shape, [side * 0.26, 0.87, BACK + 0.35], [0.06, 0.07, 0.03], '#2b2137', { seg: 7, rings: 5 });
    }
  },

  castle(shape, wood) {
    drawFrame(shape, wood);
    drawHead(shape, 0.94, '#ff7f6b', 0.04);
    for (const x of SIDES)
      for (const z of SIDES) {
        // Towers at the head are 1.7 high with their roofs, those at the foot 0.78. All start at
        // the floor and so serve as legs.
        const [high, roof, ink] =
          z < 0 ? ([1.2, 0.5, '#ef3f74'] as const) : ([0.62, 0.16, '#ffcf3f'] as const);
        const tower: Row[] = [
          [0, 0.17, 0.17, { c: '#fff0cf' }],
          [high, 0.17, 0.17],
          [high + 0.02, 0.22, 0.22, { c: ink }],
          [high + 0.1, 0.22, 0.22],
          [high + roof, 0.02, 0.02],
        ];
        loft(shape, moved(tower, x * (WIDE / 2 - 0.02), z * (DEEP / 2 - 0.1)), { seg: 11 });
      }
    // Battlements are sunk by 0.04 into the headboard, which ends at 0.94.
    for (const x of [-0.34, 0, 0.34])
      box(shape, [x, 1, BACK + 0.06], [0.2, 0.2, 0.14], 0.03, '#ff7f6b', { steps: 1 });
  },

  rocket(shape, wood) {
    // The turn lays the hull down: the rows' heights become depths from head to foot, and the
    // third scale, 0.55, flattens it to the height of a bed.
    shape.at([0, 0.16, 0], [90, 0, 0], [1, 1, 0.55], () =>
      loft(
        shape,
        [
          [-1, 0.5, 0.4, { c: wood }],
          [-0.6, 0.7, 0.46],
          [0.5, 0.72, 0.46, { c: '#ff5546' }],
          [0.62, 0.72, 0.46, { c: wood }],
          [0.95, 0.6, 0.42],
        ],
        { seg: 16, cap0: 0.06, cap1: 0.1 },
      ),
    );
    // Turned the other way round, so that growing heights run backwards and the nose tapers away
    // from the sleeper.
    shape.at([0, 0.42, BACK + 0.08], [-90, 0, 0], [1, 1, 0.9], () =>
      loft(
        shape,
        [
          [-0.16, 0.62, 0.42, { c: '#ff5546' }],
          [0.1, 0.52, 0.4],
          [0.34, 0.26, 0.24],
          [0.46, 0.08, 0.08],
        ],
        { seg: 16, cap1: 0.05 },
      ),
    );
    for (const side of SIDES)
      shape.at([side * 0.78, 0.3, 0.74], [0, 0, side * -16], 1, () =>
        box(shape, [0, 0, 0], [0.12, 0.56, 0.52], 0.06, '#ff5546', { steps: 2 }),
      );
    for (const flame of [-1, 0, 1])
      ball(shape, [flame * 0.32, 0.22, -BACK + 0.1], [0.15, 0.13, 0.2], flame ? '#ff9a2e' : '#ffe14d', {
        seg: 9,
        rings: 6,
      });
  },
};

/** A bed, made or as a guest has left it. */
export function drawBed(shape: Shape, name: LookName, isTidy: boolean): void {
  // `sheet` is renamed because the function of that name is needed below.
  const { wood, sheet: linen, cover, level } = LOOKS[name];
  BEDS[name](shape, wood);
  box(shape, [0, HIGH + 0.02, 0.02], [WIDE - 0.12, 0.18, DEEP - 0.16], 0.08, linen, { steps: 1 });
  const [x, turned] = isTidy ? [0, 0] : [-0.22, 38];
  shape.at([x, HIGH + 0.2, BACK + 0.36], [-8, turned, 0], name === 'tank' ? 0.85 : 1, () =>
    ball(shape, [0, 0, 0], [0.36, 0.13, 0.22], WHITE, { seg: 12, rings: 7, p: 2.8 }),
  );
  // A tidy bed has its first three rows pale, like a blanket folded back. From level 2 on there
  // are stripes of two rows as well: tidy rows 0 to 2 are pale, 3 is dark, 4 and 5 are pale again.
  // An untidy bed of level 1 has one colour.
  const isPale = (row: number) => (isTidy && row < 3) || (level > 1 && row % 4 < 2);
  sheet(shape, isTidy ? smoothBlanket() : heapedBlanket(), (row, _column, back) =>
    back ? shade(cover[0], 0.8) : cover[isPale(row) ? 1 : 0],
  );
}

/** Rows of points from the pillow to the foot, and from side to side. */
const cloth = (place: (aside: number, down: number) => Point): Point[][] => {
  // These count the gaps, so there are 13 by 10 points. `aside` runs from −1 to 1 and `down` from
  // 0 to 1, both ends included.
  const [rows, columns] = [12, 9];
  return Array.from({ length: rows + 1 }, (_, row) =>
    Array.from({ length: columns + 1 }, (_, column) => place((column / columns) * 2 - 1, row / rows)),
  );
};

const smoothBlanket = () =>
  cloth((aside, down) => {
    // How far the edge drops. Of the ten columns only the outermost lie beyond 0.84, as the next
    // ones are at 0.78; they drop by 0.19. The last row drops by 0.16, and at the foot's corners
    // both add up to 0.35, which still ends above the floor.
    const hangs = 1.2 * Math.max(0, Math.abs(aside) - 0.84) + 1.6 * Math.max(0, down - 0.9);
    const y = HIGH + 0.155 + 0.012 * Math.sin(down * 9) - hangs;
    return [aside * (WIDE / 2 + 0.07), y, -0.28 + down * (DEEP / 2 + 0.33)];
  });

const heapedBlanket = () =>
  cloth((aside, down) => {
    // The width swells and shrinks on the way down, and the whole heap is pushed to the right,
    // while the untidy pillow lies to the left.
    const x =
      aside * (WIDE / 2 + 0.07) * (0.78 + 0.2 * Math.sin(down * 5)) + 0.2 * Math.sin(down * 3.2) + 0.1;
    const wave = 0.12 * Math.sin(aside * 5 + down * 4) * Math.cos(down * 7 - aside * 2);
    return [
      x,
      HIGH + 0.17 + wave + 0.1 * (1 - aside * aside),
      -0.1 + down * 0.95 + 0.1 * Math.sin(aside * 4),
    ];
  });
