/*
 * Builds the node tree of one toilet house from its plan. What stands still is drawn into one
 * model by drawInside, while doors and paper signs are nodes of their own, so that they can move
 * or be shown separately. The built house starts hidden beside the building site in showRoot; the
 * queue, the landing places and the pile of money lie outside it. Coordinates are the hotel's own,
 * so each drawing adds the middle or a cubicle's place itself.
 */
import type { Object3D } from 'three';
import { node } from '../../../../../tools/art/nodes.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { GLOW } from '../../../art/materials.ts';
import { BUILD } from '../../facilities/offers.ts';
import { drawFloor, drawMark, drawMat, drawSoles } from '../house/flat.ts';
import { drawSkirting, HIGH, INSIDE, SKIRTING } from '../house/walls.ts';
import { RED, SKY, TEAL, THEMES } from '../inks.ts';
import { block, Model, once } from '../Model.ts';
import { toiletFurniture } from '../plan/furniture.ts';
import { CELL } from '../plan/rooms.ts';
import type { Spot } from '../plan/Spot.ts';
import { CUBICLE, type Cubicle, type Toilet } from '../plan/toilets.ts';
import { drawBasin, drawDoor, drawNoPaper, drawRoll, drawSeat, drawStripe } from '../things/bath.ts';
import { makeDust } from './dust.ts';
import { clipped } from './moves.ts';
import { makePile } from './pile.ts';
import { group, hidden, row, spot, tilted } from './places.ts';
import { makeSign } from './sign.ts';
import { makeSite } from './site.ts';
import { makeObstacles, makeWalls } from './walls.ts';

/**
 * One leaf for each cubicle, taken by its number. A fourth cubicle would find no door and
 * makeCubicle would throw.
 */
const doors = [RED, '#ffcf3f', SKY].map(
  (ink) => new Model('leaf', (shape) => drawDoor(shape, ink), { core: block(0.86, 0.8, 0.05, 0.46) }),
);
const noPaper = new Model('disc', drawNoPaper, { material: GLOW });
const stripe = new Model('stripe', drawStripe, { material: GLOW });

/** Where the hinge of a door is, seen from the middle of its cubicle. */
const HINGE = { x: -0.44, y: 0.14 };

/**
 * The door's node stands at the hinge, 0.44 to the left of the cubicle's middle, so a turn of the
 * node swings the leaf about its edge. The front is handed in because it is the same z for the
 * whole row.
 */
function makeCubicle({ check, stand }: Cubicle, nth: number, front: number): Object3D {
  const door = clipped(node('Cabin2', [stand[0] + HINGE.x, HINGE.y, front], doors[nth]!.show()), [
    'Open',
    'Close',
  ]);
  return group(
    `cubicle${nth + 1}`,
    spot('checkNode', check),
    spot('standNode', stand),
    group('aniRoot', door),
  );
}

/** Where a handyman stands to throw paper in, and what says that there is none. */
function makePaperPlace({ paper, stand }: Cubicle, nth: number): Object3D {
  // Both signs hang at the same point over the cubicle and start hidden, so they are meant to be
  // shown one at a time.
  const mark = (name: string, model: Model) =>
    hidden(group(name, tilted(model.show([stand[0], 1.45, stand[1] + 0.1]))));
  return group(
    `paperNode${nth + 1}`,
    spot('checkNode', paper),
    mark('jinzhi', noPaper),
    mark('Stripe', stripe),
  );
}

/** All that stands still there. */
function drawInside(shape: Shape, { middle: [x, z], entrance, line, cubicles }: Toilet): void {
  const { floor } = THEMES.bath;
  drawFloor(shape, [x, z, CELL, CELL], floor, { tile: 0.55, y: 0.016 });
  drawMat(shape, [entrance[0] - 0.2, entrance[1], 0.7, 1.5], '#27bfb3', 0.03, 0.12);
  drawMat(shape, [entrance[0] - 0.2, entrance[1], 0.56, 1.36], '#8fe6dc', 0.036, 0.1);
  // The same places become the nodes of lineRoot in makeToilet, so the painted soles lie where the
  // queue stands.
  for (const place of line) drawSoles(shape, place, TEAL);
  drawTiles(shape, [x, z]);
  drawSkirting(shape, [x, z]);
  for (const [nth, { stand }] of cubicles.entries()) {
    shape.at([stand[0], 0, z - 1.62], [0, 0, 0], 1, drawSeat);
    drawMark(shape, [stand[0], stand[1], 1.2, 1.2], nth % 2 ? '#d4f5f0' : '#c8f1ea', 0.022);
    shape.at([stand[0] + 0.62, 0.62, stand[1]], [0, 0, 90], 0.56, drawRoll);
  }
  shape.at([x + 1.65, 0, z + 1.75], [0, 0, 0], 1, drawBasin);
}

/** Turquoise tiles on the back wall. */
function drawTiles(shape: Shape, [x, middle]: Spot): void {
  const { half, back } = INSIDE;
  // Fifteen is odd, so the eighth column lies across the middle of the wall and both ends have the
  // same ink.
  const [columns, z] = [15, middle - back];
  shape.begin();
  for (let column = 0; column < columns; column++)
    for (const [low, high, other] of [
      [SKIRTING, 0.54, 0],
      [0.54, HIGH - 0.02, 1],
    ] as const) {
      // The upper row counts one further than the lower, which makes a chequered pattern: column 0
      // is light below and darker above.
      const ink = (column + other) % 2 ? '#8fe6dc' : '#b4f0e8';
      // Edges run from 0 to 15 and are spread over -1 to 1 times half the width: edge 0 is x -
      // half and edge 15 is x + half. Neighbours share an edge, so no gap is left.
      const [left, right] = [column, column + 1].map((edge) => x + ((edge / columns) * 2 - 1) * half);
      shape.quad(
        shape.point(left!, low, z, ink),
        shape.point(right!, low, z, ink),
        shape.point(right!, high, z, ink),
        shape.point(left!, high, z, ink),
      );
    }
  shape.end({ flat: true });
}

export function makeToilet(toilet: Toilet): Object3D {
  const { id, middle, entrance, out, line, cubicles, pile, build } = toilet;
  // When the first two places have the same x, the queue runs along z and is turned by 180
  // degrees, otherwise by 90. The plan must give at least two places, or this throws.
  const towardsHead = line[0]![0] === line[1]![0] ? 180 : 90;
  const built = group(
    'buildShow',
    once('inside', (shape) => drawInside(shape, toilet), { detail: 0.75 }),
    ...makeWalls(id),
    ...makeDust(middle),
    ...makeObstacles(toiletFurniture(toilet)),
    group(
      'paperRoot',
      ...cubicles.map((cubicle, nth) => makeCubicle(cubicle, nth, middle[1] + CUBICLE.front)),
    ),
    ...cubicles.map(makePaperPlace),
  );
  // The landing places are named 'wc', 'wc (1)', 'wc (2)' and so on: the first has no number.
  return group(
    id,
    group('showRoot', makeSite(middle), hidden(built)),
    makeSign(BUILD, build),
    row('lineRoot', 'p', line, towardsHead),
    group('pathRoot', group('outRoot', spot('corridorNode', out))),
    spot('decoRoot', entrance),
    ...cubicles.map(({ landing: [x, z] }, nth) => node(nth === 0 ? 'wc' : `wc (${nth})`, [x, 0.5, z])),
    makePile(pile, 'toiletMoney'),
  );
}
