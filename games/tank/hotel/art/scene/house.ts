/*
 * Puts together the lobby with its furniture, walls and fences, the gates for the hotel's level,
 * the trash can and a bare node in the gallery. Floors and mats are painted into one mesh and told
 * apart by height, while furniture comes as models with simple blocks as cores. Places come mostly
 * from the plan. The result is a list of four separate nodes, not one group, and their names
 * matter because the game and the moves find things by them.
 */
import type { Object3D } from 'three';
import { node } from '../../../../../tools/art/nodes.ts';
import { rounded } from '../../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { slab } from '../../../../../tools/art/shape/solids.ts';
import { drawCrate } from '../../../art/things/loose.ts';
import { between, drawFloor, drawMark, drawMat, drawSoles } from '../house/flat.ts';
import { THEMES, TOP } from '../inks.ts';
import { block, type Draw, Model, once } from '../Model.ts';
import { LOBBY_FURNITURE } from '../plan/furniture.ts';
import { DECOR, DESK, FRONT, PORTERS, STORE, TRASH } from '../plan/lobby.ts';
import type { Area } from '../plan/Spot.ts';
import { FENCE as FENCES } from '../plan/walls.ts';
import { GALLERY, HALL, HOUSE } from '../plan/wings.ts';
import { starUp } from '../things/coins.ts';
import {
  drawBench,
  drawDesk,
  drawFlowerBox,
  drawHedge,
  drawKeys,
  drawLampPost,
  drawPotPlant,
  drawRopes,
  drawSofa,
  drawTrashCan,
} from '../things/furniture.ts';
import { drawArch, drawPennants } from '../things/gate.ts';
import { clipped } from './moves.ts';
import { FENCE, group, hidden, solidLine, spot } from './places.ts';
import { makeObstacles, makeWalls } from './walls.ts';

// What is there from the start: the lobby, the yard on its right, and the storeroom's walls.

function drawLobbyFloor(shape: Shape): void {
  const { lobby, store } = THEMES;
  drawFloor(shape, between(-HOUSE, -2.8, 5.2, FRONT), lobby.floor, { tile: 1.17 });
  // Meets the first floor at x = 5.2 without overlapping it, since both lie at the same height.
  drawFloor(shape, between(5.2, -2.8, 12, 8.3), lobby.floor, { tile: 1.13 });
  drawMat(shape, [0.35, FRONT, 9.7, 0.3], TOP, 0.02, 0.1);
  // One mat for each queue, centred on the x of its first guest, so a line must have at least one
  // spot. The wider mat below shows as a rim of 0.1.
  for (const { line } of DESK.groups) {
    const [x, z] = [line[0]![0], 3];
    drawMat(shape, [x, z, 1.3, 4.9], TOP, 0.02, 0.4);
    drawMat(shape, [x, z, 1.1, 4.7], '#ff9d86', 0.026, 0.32);
  }
  shape.at([0.4, 0, 4.7], [0, 0, 0], 1, () =>
    slab(shape, rounded(starUp(1.15, 0.55), 0.12, 2), [
      [0, 0.02, '#ffe8b8'],
      [0.001, 0.021, '#ffe8b8'],
    ]),
  );
  const [x, z] = STORE.middle;
  drawFloor(shape, [x, z, 4.4, 4.2], store.floor, { tile: 0.9, planks: true, y: 0.014 });
  for (const home of PORTERS.homes) drawSoles(shape, home, '#ff9a4a');
  // Covers the seam at z = 8.3, where the yard's tiles end, and lies 0.002 above the planks.
  drawMark(shape, [x - 0.1, 8.3, 2, 0.24], store.floor[1], 0.016);
}

/**
 * These three models are shared by copies that differ at most in place, turn and scale. `thing`
 * makes a new model on each call instead, because sizes or colours may go into the drawing.
 */
const plant = new Model('plant', (shape) => drawPotPlant(shape), { core: block(0.6, 0.9, 0.6) });
const lamp = new Model('lamp', drawLampPost, { core: block(0.12, 1.8, 0.12) });
const crate = new Model('crate', drawCrate, { core: block(0.9, 0.9, 0.9) });

/** Shows a thing that stands at one place, with a block for its shadow. */
const thing = (name: string, [x, z, wide, deep]: Area, high: number, draw: Draw, turned = 0): Object3D =>
  new Model(name, draw, { core: block(wide - 0.1, high, deep - 0.1) }).show([x, 0, z], turned);

/**
 * CRATES is declared further down, so this must not run before the module has finished loading.
 */
function makeFurniture(): Object3D[] {
  const { plants, lamps, flowers, sofas, hedges, bench } = DECOR;
  // The desk's z is skipped: the keys share its x, but have a fixed z of -2.55.
  const [deskX, , wide, deep] = DESK.desk;
  return [
    thing('desk', DESK.desk, 0.86, (shape) => drawDesk(shape, wide, deep)),
    thing('keys', [deskX, -2.55, 2.2, 0.2], 1.2, drawKeys),
    thing('ropes', DESK.rope, 0.1, (shape) => drawRopes(shape, DESK.rope[3])),
    thing('bench', bench, 0.38, (shape) => drawBench(shape, bench[2], bench[3])),
    ...flowers.map(([x, z, long]) =>
      thing('flowers', [x, z, long, 0.56], 0.5, (shape) => drawFlowerBox(shape, long)),
    ),
    ...sofas.map(([x, z, turned, ink]) =>
      thing('sofa', [x, z, 1.9, 0.8], 0.5, (shape) => drawSofa(shape, ink), turned),
    ),
    ...hedges.map((hedge) => thing('hedge', hedge, 0.55, (shape) => drawHedge(shape, hedge[2], hedge[3]))),
    ...plants.map(([x, z, size]) => {
      // The angle comes from the plant's own x, so that plants look different without an angle in
      // the plan. Two with the same x are turned alike.
      const pot = plant.show([x, 0, z], x * 40);
      pot.scale.setScalar(size);
      return pot;
    }),
    ...lamps.map(([x, z]) => lamp.show([x, 0, z])),
    ...CRATES.map(([x, z, turned, size]) => {
      const box = crate.show([x, 0, z], turned);
      box.scale.setScalar(size);
      return box;
    }),
  ];
}

/** In the storeroom's corners. */
const CRATES: [x: number, z: number, turned: number, size: number][] = [
  [8, 11.9, 12, 0.7],
  [11.2, 11.8, -8, 0.7],
  [11.15, 9.1, 20, 0.58],
];

/**
 * The groups under `Dating` start hidden, and the first has no gate in it. The ring is a child of
 * the can's spot, so its z is the difference between the two places, and it keeps the can's x.
 * FENCES are lines from the plan, while FENCE is the name that their solids get.
 */
export const makeHouse = (): Object3D[] => [
  group(
    'house',
    once('lobby', drawLobbyFloor),
    ...makeFurniture(),
    ...makeWalls('house'),
    ...makeObstacles(LOBBY_FURNITURE),
    ...FENCES.map((line) => solidLine(FENCE, line, 0.1)),
  ),
  group(
    'Dating',
    // By the hotel's level; the first is bare.
    ...[() => {}, drawPennants, drawArch].map((draw, nth) =>
      hidden(group(`Zhuangshi${nth + 1}`, ...(nth > 0 ? [gateOf(draw)] : []))),
    ),
  ),
  spot(
    'TrashCan',
    TRASH.at,
    once('can', drawTrashCan, { core: block(0.5, 0.66, 0.5) }),
    node('ring', [0, 0, TRASH.ring[1] - TRASH.at[1]]),
  ),
  // The corner before the third wing's hall. The sixth letter is the Cyrillic "С".
  node('FloorСorridor_02 (7)', [0, 0, GALLERY.middle]),
];

/** The shadows of its two posts. */
const drawPostCores: Draw = (shape) => {
  // HALL is half the distance between the posts, which stand at equal distances from the middle.
  for (const side of [1, -1]) block(0.24, 1.8, 0.24, side * HALL)(shape);
};

/** Each gate comes out of the floor when the hotel has earned it. */
function gateOf(draw: Draw): Object3D {
  const gate = once('gate', draw, { core: drawPostCores });
  // The inner group must be called `walls`, since Rise moves the node of that name. Its keys set
  // whole positions, from 1.05 below the floor to 0.08 above it and then to rest after 0.35
  // seconds. The place at z = -2.8 therefore belongs to the outer node, where the move can't
  // overwrite it.
  return clipped(node('rising', [0, 0, -2.8], group('walls', gate)), ['Rise'], 'Rise');
}
