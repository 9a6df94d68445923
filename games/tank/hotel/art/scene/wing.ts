import type { Object3D } from 'three';
import { node } from '../../../../../tools/art/nodes.ts';
import { mix } from '../../../../../tools/art/shape/colors.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { WHITE } from '../../../art/inks.ts';
import { BUILD, EMPLOY, UPGRADE } from '../../facilities/offers.ts';
import { between, drawFloor, drawMark, drawMat } from '../house/flat.ts';
import { drawHoarding } from '../house/walls.ts';
import { TEAL, THEMES, type ThemeName, TOP, tiles } from '../inks.ts';
import { block, Model, once } from '../Model.ts';
import { CLOSED, THICK } from '../plan/walls.ts';
import { GALLERY, HALL, HOUSE, type Post, WING_SIGNS, type Wing } from '../plan/wings.ts';
import { drawPadlock } from '../things/rides.ts';
import { drawCleanersShelf } from '../things/service.ts';
import { clipped } from './moves.ts';
import { FENCE, group, hidden, row, solidLine, spot, trigger } from './places.ts';
import { makeRoom } from './room.ts';
import { makeSign } from './sign.ts';
import { makeToilet } from './toilet.ts';
import { makeWalls } from './walls.ts';

/** The floor of a corridor, or of the hall, with its runner. */
function drawWay(shape: Shape, { id, from, to, post }: Wing): void {
  const theme = THEMES[id as ThemeName];
  const runner = 'runner' in theme ? theme.runner : TOP;
  const inks = tiles(runner);
  if (id === 'zone3') {
    const { front, back, left, right, middle } = GALLERY;
    drawFloor(shape, between(left, back, right, front), inks);
    drawMat(shape, [0, middle, 13, 1.5], TOP, 0.02);
    drawMat(shape, [0, middle, 12.74, 1.24], runner, 0.026);
    return;
  }
  const middle = (from + to) / 2;
  drawFloor(shape, between(-HALL, to, HALL, from), inks);
  for (const side of [-1, 1]) drawFloor(shape, between(side * HALL, to, side * HOUSE, to + 2.2), inks);
  drawMark(shape, [0, middle, 1.5, from - to], TOP, 0.02);
  drawMark(shape, [0, middle, 1.24, from - to], runner, 0.026);
  for (const [x, z] of post.stand) {
    drawMat(shape, [x, z, 0.62, 0.5], TEAL, 0.032, 0.16);
    drawMat(shape, [x, z, 0.5, 0.38], mix(TEAL, WHITE, 0.6), 0.038, 0.12);
  }
}

const shelf = new Model('shelf', drawCleanersShelf, { detail: 0.75, core: block(3.3, 0.86, 0.32) });
/** How far the shelf stands behind the middle of a post. */
const BEHIND = 0.82;

/** Where cleaners wait. The wing itself hangs on it: both are there as soon as the wing is built. */
function makePost(wing: Wing): Object3D {
  const { id, middle, stand, hire, upgrade } = wing.post;
  return group(
    id,
    // The camera visits its middle when it is there: its signs lie aside.
    group(
      'showRoot',
      spot('site', middle),
      group('noBuild'),
      hidden(group('buildShow', makeShelf(wing.post))),
    ),
    makeSign(BUILD, hire),
    makeSign(UPGRADE, upgrade),
    makeSign(EMPLOY, hire),
    row('roleRoot', 'stand', stand, middle[0] < -HOUSE ? 60 : 30),
    once('way', (shape) => drawWay(shape, wing)),
    ...makeWalls(wing.id),
  );
}

/** In the hall it stands at the left wall. */
const makeShelf = ({ middle: [x, z] }: Post): Object3D =>
  x < -HOUSE ? shelf.show([x - 1.05, 0, z], 90) : shelf.show([x, 0, z - BEHIND]);

const padlock = new Model('lock', drawPadlock, { core: block(0.9, 0.74, 0.24) });

/** Where rooms will be, somebody has drawn them on the lawn. */
function drawChalk(shape: Shape, { rooms, toilet }: Wing): void {
  const ink = '#d9f7c2';
  for (const { middle } of [...rooms, toilet])
    for (let dash = -1.5; dash <= 1.5; dash++)
      for (const side of [-2, 2]) {
        const [x, z] = middle;
        drawMark(shape, [x + dash * 1.05, z + side, 0.6, 0.13], ink, 0);
        drawMark(shape, [x + side, z + dash * 1.05, 0.13, 0.6], ink, 0);
      }
}

/** Before a wing that isn't built stand boards. A lock hangs there until it is offered. */
function makeClosed(wing: Wing): Object3D[] {
  const { id } = wing;
  const line = CLOSED[id];
  if (!line) return [group('noBuild'), hidden(group('lockRoot'))];
  const [x0, z, x1] = line;
  const lock = clipped(
    node('suo', [(x0 + x1) / 2, 0, z + 0.35], padlock.show(), trigger('lockTrigger', [0, 1, 3, 2.4])),
    ['ChuXian', 'XiaoShi'],
  );
  return [
    hidden(
      group(
        'noBuild',
        once('boards', (shape) => {
          drawHoarding(shape, line);
          drawChalk(shape, wing);
        }),
        solidLine(FENCE, line, THICK),
      ),
    ),
    hidden(group('lockRoot', lock)),
  ];
}

export function makeWing(wing: Wing): Object3D {
  const { id, rooms, toilet, path } = wing;
  return group(
    id,
    group('hotelRoomRoot', ...rooms.map(makeRoom)),
    group('toiletRoot', makeToilet(toilet)),
    group('cleanerRoot', makePost(wing)),
    ...makeClosed(wing),
    makeSign(BUILD, WING_SIGNS[id] ?? path[0]!, 'wing'),
    row('inPath1', 'pos', path),
  );
}
