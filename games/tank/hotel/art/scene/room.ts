import type { Object3D } from 'three';
import { node } from '../../../../../tools/art/nodes.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { GLOW } from '../../../art/materials.ts';
import { BUILD, UPGRADE } from '../../facilities/offers.ts';
import { drawFloor, drawRug } from '../house/flat.ts';
import { drawSkirting } from '../house/walls.ts';
import { THEMES, type ThemeName } from '../inks.ts';
import { block, type Draw, Model, once } from '../Model.ts';
import { NIGHT } from '../materials.ts';
import { roomFurniture } from '../plan/furniture.ts';
import { BED, CELL, CORNER, type Prop, type PropName, type Room, sideOf } from '../plan/rooms.ts';
import { drawBed } from '../rooms/beds.ts';
import { CORNERS, ON_WALL } from '../rooms/decor.ts';
import { LOOK_NAMES, LOOKS, type LookName, looksOf } from '../rooms/looks.ts';
import { drawBasket, drawTable } from '../rooms/things.ts';
import { drawDirty } from '../things/bars.ts';
import { makeBar, TOWARDS_CAMERA } from './bar.ts';
import { AWAY, clipped } from './moves.ts';
import { makePaperedWall } from './papers.ts';
import { group, hidden, row, spot } from './places.ts';
import { makeSign } from './sign.ts';
import { makeSite } from './site.ts';
import { makeObstacles, makeWalls } from './walls.ts';

/** Where the camera's rig stands to show a whole room between the display and the choice of looks. */
const VIEW = { below: 5.75, back: 1.8 };
/** How high the bar over a thing hangs. */
const BAR_HIGH: Record<PropName, number> = { basket: 1.05, table: 1.5, bed: 1.4 };

/** Segments, against what they ask for: rooms are seen from far above. */
const detail = 0.75;

const models = Object.fromEntries(
  LOOK_NAMES.map((look) => {
    const both = (core: Draw, draw: (shape: Shape, isTidy: boolean) => void) => ({
      tidy: new Model('tidy', (shape) => draw(shape, true), { core, detail }),
      untidy: new Model('untidy', (shape) => draw(shape, false), { core, detail }),
    });
    return [
      look,
      {
        basket: both(block(0.3, 0.36, 0.3), drawBasket),
        table: both(block(0.6, 0.52, 0.5), (shape, isTidy) => drawTable(shape, look, isTidy)),
        bed: both(block(BED.wide - 0.1, 0.5, BED.deep - 0.08), (shape, isTidy) =>
          drawBed(shape, look, isTidy),
        ),
      },
    ];
  }),
) as Record<LookName, Record<PropName, { tidy: Model; untidy: Model }>>;
const basket = models.camp.basket;

/** Something that has to be cleaned: where one stands for it, and how it looks before and after. */
function makeProp(look: LookName, { name, at, check, path }: Prop): Object3D {
  const { tidy, untidy } = name === 'basket' ? basket : models[look][name];
  return group(
    name,
    spot('checkNode', check),
    makeBar('clean', [at[0], BAR_HIGH[name], at[1]]),
    row('pathRoot', 'p', path),
    clipped(node('aniRoot', [at[0], 0, at[1]], tidy.show(), untidy.show(AWAY))),
  );
}

function makeLook(look: LookName, { props, middle: [x, z], ...room }: Room): Object3D {
  const side = sideOf(room);
  const decor = once(
    'decor',
    (shape) => {
      const { rug, level } = LOOKS[look];
      drawRug(shape, [x + 0.45 * side, z + 0.55], 0.78, rug);
      if (level === 1) return;
      const better = look as keyof typeof CORNERS;
      shape.at([x + CORNER[0] * side, 0, z + CORNER[1]], [0, 0, 0], 1, () => CORNERS[better](shape));
      shape.at([x, 0, z - 2.05], [0, 0, 0], [side, 1, 1], () => ON_WALL[better](shape));
    },
    { detail },
  );
  const things = group('cleanRoot', ...props.map((prop) => makeProp(look, prop)));
  return hidden(group(look, clipped(group('aniRoot', decor, things))));
}

/** Over the room while somebody sleeps there: nothing is bright below. */
const night = new Model(
  'night',
  (shape) => drawFloor(shape, [0, 0, CELL - 0.2, CELL - 0.2], ['#27306b', '#27306b'], { tile: 9, y: 1 }),
  { material: NIGHT },
);

const sign = new Model('disc', drawDirty, { material: GLOW });

/** Over the door of a room that has to be cleaned. */
function makeCleanSign([x, z]: Room['middle']): Object3D {
  const disc = sign.show([x, 2.1, z - 1.9]);
  disc.rotation.x = (TOWARDS_CAMERA * Math.PI) / 180;
  return hidden(group('cleanSign', disc));
}

export function makeRoom(room: Room): Object3D {
  const { id, middle, gate, bed, out, build, upgrade } = room;
  const [x, z] = middle;
  const { floor } = THEMES[id.slice(0, 5) as ThemeName];
  const levels = ([1, 2, 3] as const).map((level) =>
    hidden(group(`level${level}`, ...looksOf(level).map((look) => makeLook(look, room)))),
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
      group('gongyong', clipped(node('shui', [x, 0, z], night.show(AWAY)))),
      hidden(
        group(
          'buildShow',
          once('floor', (shape) => {
            drawFloor(shape, [x, z, CELL, CELL], floor, { tile: 1.4, planks: true, y: 0.016 });
            drawSkirting(shape, middle);
          }),
          group('decoRoot', group('NeiQiang', makePaperedWall(middle))),
          ...makeWalls(id),
          ...makeObstacles(roomFurniture(room)),
          group('showRoot', ...levels),
        ),
      ),
    ),
  );
}
