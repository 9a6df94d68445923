/*
 * Builds the street scene by filling three drawings of one Place. Sky and hills go into the far
 * one, ground, house rows and gate into the town one, lamps, tubs and flags into the street one.
 * The solids are added last, as plain boxes that are set by hand: they don't follow the drawn
 * houses, so a change to a row or to the gate needs a look at them too.
 */
import { mix, smooth } from '../../../../../tools/art/shape/colors.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball } from '../../../../../tools/art/shape/solids.ts';
import { Place } from '../Place.ts';
import { drawSky } from '../sky.ts';
import { drawBunting, drawLamp, drawTubTree } from './furniture.ts';
import { drawGate } from './gate.ts';
import { drawGround } from './ground.ts';
import { type Detail, drawHouse } from './house.ts';

// The toy high street. The player stands at its beginning and looks along +z; +x is the left of the screen.

type House = [width: number, height: number, wall: string, roof: string, accent: string, flowers?: string];

const LEFT: House[] = [
  [4.5, 6.4, '#ff9d86', '#7a5cc0', '#3fa796', '#ffcf5a'],
  [5.2, 8.6, '#ffd98a', '#e8664f', '#5a7fd6', '#ff7a8a'],
  [4.6, 7, '#9fdcc4', '#e8664f', '#ff7a5c'],
  [5.4, 9.4, '#ffb9c4', '#5a6fc0', '#8a63c9', '#ffd23f'],
  [4.8, 7.4, '#a9cdf7', '#e8664f', '#ffb02e', '#ff7a8a'],
  [5.2, 8.2, '#ffe2a8', '#7a5cc0', '#3fa796'],
];
const RIGHT: House[] = [
  [5.2, 7.8, '#a7d4ff', '#e8664f', '#ff6f7f', '#ffd23f'],
  [4.6, 6.2, '#ffe3b0', '#3fa09c', '#e8664f', '#ff7ab0'],
  [5.2, 9, '#ffa98f', '#5a6fc0', '#3fa796'],
  [4.8, 7.2, '#cfe8a0', '#e8664f', '#7a5cc0', '#ff7a8a'],
  [5.4, 8.8, '#ffd0e0', '#5a6fc0', '#ffb02e', '#ffd23f'],
  [4.8, 7.4, '#b9e4ef', '#e8664f', '#ff7a5c'],
];
const FLAGS = ['#ff6f61', '#ffd23f', '#4fc0e8', '#7fd17a', '#ff8fc0'];

/**
 * In rows of six, house 0 is near, 1 to 3 are plain, 4 and 5 are far.
 */
const detailOf = (number: number): Detail => (number < 1 ? 'near' : number < 4 ? 'plain' : 'far');

function drawRow(shape: Shape, houses: House[], side: 1 | -1, begin: number): void {
  // Where the next house starts along the street, not its middle.
  let z = begin;
  houses.forEach(([width, height, wall, roof, accent, flowers], number) => {
    // Even houses stand 0.35 further back than odd ones, which breaks up the line of fronts.
    const x = side * (4.25 + (number % 2 ? 0 : 0.35));
    shape.at([x, 0.12, z + width / 2], [0, -side * 90, 0], 1, () => {
      drawHouse(shape, {
        width,
        height,
        wall,
        roof,
        accent,
        flowers,
        number,
        detail: detailOf(number),
        isTurned: number % 2 === 1,
        hasShutters: number % 3 === 1,
        side: number < 2 ? (-side as 1 | -1) : undefined,
      });
    });
    // A gap of 0.25 follows the house. On the left the first fills 8.2 to 12.7 with its middle at
    // 10.45, and the second begins at 12.95.
    z += width + 0.25;
  });
}

/**
 * The depth stays 8 whatever the radius, so a hill is a flat backdrop: radius 26 gives half sizes
 * of 39 by 19.5.
 */
function drawHills(shape: Shape): void {
  for (const [x, y, z, radius, ink] of [
    [-34, -6, 104, 26, '#9ad7a8'],
    [36, -8, 100, 30, '#8fd0b4'],
    [4, -9, 112, 34, '#b4e2b4'],
  ] as const)
    ball(
      shape,
      [x, y, z],
      [radius * 1.5, radius * 0.75, 8],
      (_, up) => mix('#e9f0cf', ink, smooth(0.35, 0.95, up)),
      { seg: 26, rings: 16 },
    );
}

export function makeStreet(): Place {
  const place = new Place();
  const { town, street, far } = place;
  drawSky(far, { top: '#4fb4f2', middle: '#a9e2f7', horizon: '#fff0cf' });
  drawHills(far);
  drawGround(town);
  drawRow(town, LEFT, 1, 8.2);
  drawRow(town, RIGHT, -1, 7.4);
  town.at([0, 0, 57], [0, 180, 0], 1, drawGate);
  for (const [x, z] of [
    [3, 11.5],
    [-3, 14.5],
    [3, 21],
    [-3, 26],
    [3, 33],
  ] as const)
    drawLamp(street, x, z, x > 0 ? -1 : 1);
  for (const [x, z, size] of [
    [3.4, 16.4, 1],
    [-3.55, 8.2, 1],
    [-3.4, 18.4, 1.05],
    [3.4, 27, 1.1],
    [-3.4, 33, 1],
  ] as const)
    drawTubTree(street, x, z, size);
  drawBunting(street, [4.4, 7.3, 16], [-4.4, 7, 17], 13, FLAGS, 0.45);
  // The kerb lies low for what tumbles over it.
  place.solid([5.4, 1, 70], [0, -0.5, 29]);
  // The kerb boxes reach from 2.7 to 4.9 on both sides, so they meet the 5.4 wide road without a
  // gap, and their tops lie at 0.13. The walls overlap them from 4.4 outwards.
  for (const side of [1, -1]) {
    place.solid([2.2, 1, 70], [side * 3.8, -0.37, 29]);
    place.solid([1, 12, 52], [side * 4.9, 6, 33]);
  }
  place.solid([12, 12, 1], [0, 6, 57]);
  return place;
}
