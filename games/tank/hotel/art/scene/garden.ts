/*
 * Builds what surrounds the hotel as one group: a single flat mesh for the land, trees and bushes
 * from a few shared models, and a parked tank. The land is layered by small differences in height,
 * so a new layer that overlaps others needs a height of its own. The plants are put at the listed
 * spots, and their variants take turns by index.
 */
import type { Object3D } from 'three';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, box } from '../../../../../tools/art/shape/solids.ts';
import { drawPatch } from '../../../art/land/ground.ts';
import { scout } from '../../../art/tanks/players/scout.ts';
import { drawBush, drawFir, drawTree } from '../../../art/things/plants.ts';
import { between, drawFloor, drawMark, drawMat } from '../house/flat.ts';
import { LAWN, SAND, TOP } from '../inks.ts';
import { Model, once } from '../Model.ts';
import { DECOR, DESK, PARK } from '../plan/lobby.ts';
import type { Spot } from '../plan/Spot.ts';
import { group } from './places.ts';

// Round the house: lawn, street, forecourt and trees.

const TREES: Spot[] = [
  [-8.6, -5],
  [-9.6, -9.4],
  [-8.2, -13.5],
  [-9.8, -17.6],
  [-8.4, -21.5],
  [9.8, -11],
  [8.2, -14.6],
  [9.8, -18.4],
  [8.6, -22],
  [-12, -27.5],
  [-9.2, -31.5],
  [9, -32],
  [12.6, -24],
  [13.6, -4],
  [13.8, 2],
  [-14.4, 5],
  [-14.6, 11],
  [-11, -3.6],
  [-6, -36.5],
  [0.8, -37.6],
  [6.6, -36.2],
  [-2.6, -41.5],
  [4, -42.4],
  [-9.4, -40],
  [10.4, -39.4],
  [0, -46],
];
/** Where somebody walks behind them, only low things stand. */
const BUSHES: Spot[] = [
  [13.3, 7.4],
  [13, 11.2],
  [10.6, 13.8],
  [7.6, 13.7],
  [14.4, 13.6],
];

/**
 * A rough ball as a plant's core, a tenth taller than it is wide, with its middle at height `y`.
 */
const crown = (y: number, radius: number) => (shape: Shape) =>
  ball(shape, [0, y, 0], [radius, radius * 1.1, radius], LAWN, { seg: 8, rings: 5 });
const look = { detail: 0.6, core: crown(1.9, 0.95) };
const trees = [
  new Model('tree', (shape) => drawTree(shape, '#5fc257', { fruit: '#ff8a3c' }), look),
  new Model('fir', (shape) => drawFir(shape, '#3fae5a', '#3fae5a'), { ...look, core: crown(1.5, 0.7) }),
  new Model('tree', (shape) => drawTree(shape, '#6fd05c'), look),
];
const bushes = ['#ffffff', undefined, '#ff8fb8'].map(
  (blossoms) => new Model('bush', (shape) => drawBush(shape, '#58bd55', blossoms), { detail: 0.75 }),
);

function drawLand(shape: Shape): void {
  drawMark(shape, [0, 0, 120, 120], LAWN, -0.06);
  // The remainders scatter the patches, yet each run gives the same garden: x stays within -30 to
  // 30 and z within -38 to 14. Patch 2 lands at x = 74 % 61 - 30 = -17 and z = 46 % 53 - 38 = 8.
  for (let nth = 0; nth < 26; nth++) {
    const [x, z] = [((nth * 37) % 61) - 30, ((nth * 23) % 53) - 38];
    const ink = nth % 2 ? '#95e06c' : '#7ccd57';
    // Every patch lies a thousandth above the one before, so that overlapping ones don't flicker.
    // The last, at -0.025, is still below the street's edge at -0.02.
    drawPatch(shape, [x, z], [2.2 + (nth % 3), 1.5 + (nth % 4) * 0.5], ink, {
      high: -0.05 + nth * 0.001,
      points: 16,
    });
  }
  drawMat(shape, [0, 17, 70, 4.2], '#fff3cf', -0.02, 0.2);
  drawMat(shape, [0, 17, 70, 3.5], '#f0d6a0', -0.014, 0.2);
  for (let dash = -12; dash < 13; dash++) drawMark(shape, [dash * 2.6, 17, 1.1, 0.16], '#fffaf0', -0.006);
  drawMat(shape, [0.4, 11, 10.6, 9.2], '#fff0cd', -0.004, 0.4);
  drawFloor(shape, between(-4.7, 6.6, 5.5, 15.2), ['#f7d9a4', '#f2cf94'], { tile: 1.28, y: 0.004 });
  // Guests come on a red carpet, straight to the desk.
  const [aisle] = DESK.desk;
  // The wider mat below shows as a border of 0.15 on both sides of the carpet.
  drawMat(shape, [aisle, 10.9, 3.1, 8.6], TOP, 0.012, 0.1);
  drawMat(shape, [aisle, 10.9, 2.8, 8.6], '#ff7f6b', 0.018, 0.1);
  // Stripes from z = 7.3 to 14.65, which keeps them on the carpet between 6.6 and 15.2.
  for (let step = 0; step < 8; step++)
    drawMark(shape, [aisle, 7.3 + step * 1.05, 2.8, 0.34], '#ff9480', 0.024);
  drawMat(shape, [PARK.barrier[0], 6.2, 7, 17.4], '#fff0cd', 0, 0.5);
  drawMat(shape, [PARK.barrier[0], 6.3, 6.5, 17], '#8f95b8', 0.008, 0.4);
  drawMat(shape, [...DECOR.tank, 3.4, 3.8], SAND, 0, 0.6);
}

/** The player's tank waits there for its commander. */
const tank = new Model(
  'tank',
  (shape) => {
    // Hull and turret go into one shape, so the turret can't turn on its own.
    scout.hull(shape);
    scout.turret(shape);
  },
  { detail: 0.45, core: (shape) => box(shape, [0, 0.9, 0], [2.4, 1.8, 2.8], 0, LAWN, { steps: 0 }) },
);

function makeTank(): Object3D {
  const [x, z] = DECOR.tank;
  const mesh = tank.show([x, 0, z], -28);
  mesh.scale.setScalar(0.89);
  return mesh;
}

export function makeGarden(): Object3D {
  const land = once('land', drawLand);
  // It is so large that what lies on it would sink in.
  land.geometry.userData = { steps: 2 ** 21 };
  // Each of the TREES has a bush beside it, and both kinds of model repeat after three. Number 4
  // is a fir, because 4 % 3 is 1, turned by 200, and its bush is turned by 280.
  return group(
    'garden',
    land,
    ...TREES.flatMap(([x, z], nth) => [
      trees[nth % trees.length]!.show([x, 0, z], nth * 50),
      bushes[nth % bushes.length]!.show([x + 1.2, 0, z + 1.1], nth * 70),
    ]),
    ...BUSHES.map(([x, z], nth) => bushes[nth % bushes.length]!.show([x, 0, z], nth * 70)),
    makeTank(),
  );
}
