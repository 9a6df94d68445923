/*
 * Builds the node tree of one guest room from its plan: marks for the ways in and out, two signs,
 * and a showRoot that holds the building site beside the finished room. The finished room starts
 * hidden, so at first the site is seen. The groups get no position of their own, so each part has
 * to add the room's middle itself. The models for the night and the cleaning sign are made once
 * and shared by the rooms.
 */
import type { Object3D } from 'three';
import { node } from '../../../../../tools/art/nodes.ts';
import { GLOW } from '../../../art/materials.ts';
import { BUILD, UPGRADE } from '../../facilities/offers.ts';
import { drawFloor } from '../house/flat.ts';
import { drawSkirting } from '../house/walls.ts';
import { THEMES, type ThemeName } from '../inks.ts';
import { showLook } from '../library/looks.ts';
import { Model, once } from '../Model.ts';
import { NIGHT } from '../materials.ts';
import { roomFurniture } from '../plan/furniture.ts';
import { CELL, type Room } from '../plan/rooms.ts';
import { looksOf } from '../rooms/looks.ts';
import { drawDirty } from '../things/bars.ts';
import { makeDust } from './dust.ts';
import { AWAY, clipped } from './moves.ts';
import { makePaperedWall } from './papers.ts';
import { group, hidden, spot, tilted } from './places.ts';
import { makeSign } from './sign.ts';
import { makeSite } from './site.ts';
import { makeObstacles, makeWalls } from './walls.ts';

/** Where the camera's rig stands to show a whole room between the display and the choice of looks. */
const VIEW = { below: 5.75, back: 1.8 };

/** Over the room while somebody sleeps there: nothing is bright below. */
const night = new Model(
  'night',
  (shape) => drawFloor(shape, [0, 0, CELL - 0.2, CELL - 0.2], ['#27306b', '#27306b'], { tile: 9, y: 1 }),
  { material: NIGHT },
);

const sign = new Model('disc', drawDirty, { material: GLOW });

/** Over the door of a room that has to be cleaned. */
const makeCleanSign = ([x, z]: Room['middle']): Object3D =>
  hidden(group('cleanSign', tilted(sign.show([x, 2.1, z - 1.9]))));

export function makeRoom(room: Room): Object3D {
  const { id, middle, gate, bed, out, build, upgrade } = room;
  const [x, z] = middle;
  // The first five characters of the id choose the theme, so an id that begins with 'zone3' gets
  // THEMES.zone3. The cast keeps the compiler quiet: an id without such a theme throws here, as
  // undefined can't be taken apart.
  const { floor } = THEMES[id.slice(0, 5) as ThemeName];
  // All three levels are made at once and each is hidden. One is seen only when both it and the
  // buildShow around it are shown.
  const levels = ([1, 2, 3] as const).map((level) =>
    hidden(group(`level${level}`, ...looksOf(level).map((look) => showLook(look, room)))),
  );
  return group(
    id,
    group(
      'pathRoot',
      group('inRoot', spot('gateNode', gate), spot('bedNode', bed)),
      group('outRoot', spot('corridorNode', out)),
    ),
    node('LevelView', [x, -VIEW.below, z - VIEW.back]),
    node('SnoreNode', [bed[0] + 0.3, 1.1, bed[1] - 2]),
    makeSign(BUILD, build),
    makeSign(UPGRADE, upgrade),
    group(
      'showRoot',
      makeCleanSign(middle),
      makeSite(middle),
      group('gongyong', clipped(node('shui', [x, 0, z], night.show(AWAY)), ['Shui', 'Idle'])),
      hidden(
        group(
          'buildShow',
          once('floor', (shape) => {
            drawFloor(shape, [x, z, CELL, CELL], floor, { tile: 1.4, planks: true, y: 0.016 });
            drawSkirting(shape, middle);
          }),
          group('decoRoot', group('NeiQiang', makePaperedWall(middle))),
          ...makeWalls(id),
          ...makeDust(middle),
          ...makeObstacles(roomFurniture(room)),
          group('showRoot', ...levels),
        ),
      ),
    ),
  );
}
