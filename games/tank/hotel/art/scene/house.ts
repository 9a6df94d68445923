import type { Object3D } from 'three';
import { node } from '../../../../../tools/art/nodes.ts';
import { rounded } from '../../../../../tools/art/shape/outlines.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { slab } from '../../../../../tools/art/shape/solids.ts';
import { drawCrate } from '../../../art/things/loose.ts';
import { between, drawFloor, drawMark, drawMat, drawRug, drawSoles } from '../house/flat.ts';
import { THEMES, TOP } from '../inks.ts';
import { Model, once } from '../Model.ts';
import { LOBBY_FURNITURE } from '../plan/furniture.ts';
import { DECOR, DESK, FRONT, PORTERS, STORE, TRASH, VIP } from '../plan/lobby.ts';
import { FENCE as FENCES } from '../plan/walls.ts';
import { GALLERY, HOUSE } from '../plan/wings.ts';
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
import { FENCE, group, hidden, solidLine, spot } from './places.ts';
import { makeObstacles, makeWalls } from './walls.ts';

// What is there from the start: the lobby, the yard on its right, and the storeroom's walls.

function drawLobbyFloor(shape: Shape): void {
  const { lobby, store } = THEMES;
  drawFloor(shape, between(-HOUSE, -2.8, 5.2, FRONT), lobby.floor, { tile: 1.17 });
  drawFloor(shape, between(5.2, -2.8, 12, 8.3), lobby.floor, { tile: 1.13 });
  drawMat(shape, [0.35, FRONT, 9.7, 0.3], TOP, 0.02, 0.1);
  for (const { line } of DESK.groups) {
    const [x, z] = [line[0]![0], 3];
    drawMat(shape, [x, z, 1.3, 4.9], TOP, 0.02, 0.4);
    drawMat(shape, [x, z, 1.1, 4.7], '#ff9d86', 0.026, 0.32);
  }
  drawRug(shape, VIP.inPath.at(-1)!, 0.85, ['#e83e73', '#ffcf3f'], 0.02);
  shape.at([0.4, 0, 4.7], [0, 0, 0], 1, () =>
    slab(shape, rounded(starUp(1.15, 0.55), 0.12, 2), [
      [0, 0.02, '#ffe8b8'],
      [0.001, 0.021, '#ffe8b8'],
    ]),
  );
  const [x, z] = STORE.middle;
  drawFloor(shape, [x, z, 4.4, 4.2], store.floor, { tile: 0.9, planks: true, y: 0.014 });
  for (const home of PORTERS.homes) drawSoles(shape, home, '#ff9a4a');
  drawMark(shape, [x - 0.1, 8.3, 2, 0.24], store.floor[1], 0.016);
}

const plant = new Model('plant', (shape) => drawPotPlant(shape));
const lamp = new Model('lamp', drawLampPost);

function drawFurniture(shape: Shape): void {
  const at = (x: number, z: number, draw: () => void, turned = 0) =>
    shape.at([x, 0, z], [0, turned, 0], 1, draw);
  const [x, z, wide, deep] = DESK.desk;
  at(x, z, () => drawDesk(shape, wide, deep));
  at(x, -2.55, () => drawKeys(shape));
  at(DESK.rope[0], DESK.rope[1], () => drawRopes(shape, DESK.rope[3]));
  for (const [fx, fz, long] of DECOR.flowers) at(fx, fz, () => drawFlowerBox(shape, long));
  for (const [sx, sz, turned, ink] of DECOR.sofas) at(sx, sz, () => drawSofa(shape, ink), turned);
  for (const [hx, hz, hedge, long] of DECOR.hedges) at(hx, hz, () => drawHedge(shape, hedge, long));
  at(DECOR.bench[0], DECOR.bench[1], () => drawBench(shape, DECOR.bench[2], DECOR.bench[3]));
  for (const [cx, cz, turned, size] of [
    [8, 11.9, 12, 0.7],
    [11.2, 11.8, -8, 0.7],
    [11.15, 9.1, 20, 0.58],
  ] as const)
    shape.at([cx, 0, cz], [0, turned, 0], size, drawCrate);
}

export const makeHouse = (): Object3D[] => [
  group(
    'house',
    once('lobby', drawLobbyFloor),
    once('furniture', drawFurniture),
    ...DECOR.plants.map(([x, z, size]) => {
      const pot = plant.show([x, 0, z], x * 40);
      pot.scale.setScalar(size);
      return pot;
    }),
    ...DECOR.lamps.map(([x, z]) => lamp.show([x, 0, z])),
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
  spot('TrashCan', TRASH.at, once('can', drawTrashCan), node('ring', [0, 0, TRASH.ring[1] - TRASH.at[1]])),
  // The corner before the third wing's hall. The sixth letter is the Cyrillic "С".
  node('FloorСorridor_02 (7)', [0, 0, GALLERY.middle]),
];

function gateOf(draw: (shape: Shape) => void): Object3D {
  const gate = once('gate', draw);
  gate.position.z = -2.8;
  return gate;
}
