import type { Object3D } from 'three';
import { node, withExtras } from '../../../../../tools/art/nodes.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { drawRug } from '../house/flat.ts';
import { block, type Draw, Model, once } from '../Model.ts';
import { BED, type Prop, type PropName, type Room, room, sideOf } from '../plan/rooms.ts';
import { drawBed } from '../rooms/beds.ts';
import { drawCorner, ON_WALL } from '../rooms/decor.ts';
import { LOOK_NAMES, LOOKS, type LookName } from '../rooms/looks.ts';
import { drawBasket, drawTable } from '../rooms/things.ts';
import { makeBar } from '../scene/bar.ts';
import { AWAY, clipped } from '../scene/moves.ts';
import { group, hidden, row, spot } from '../scene/places.ts';
import { LIBRARY } from './files.ts';

// The looks of rooms. Each room has all seven; here they lie once for all rooms of a kind.

/** How high the bar over a thing hangs. */
const BAR_HIGH: Record<PropName, number> = { basket: 1.05, table: 1.5, bed: 1.4 };

/** Segments, against what they ask for: rooms are seen from far above. */
const detail = 0.75;

interface Thing {
  tidy: Model;
  untidy: Model;
}
const thing = (core: Draw, draw: (shape: Shape, isTidy: boolean) => void): Thing => ({
  tidy: new Model('tidy', (shape) => draw(shape, true), { core, detail }),
  untidy: new Model('untidy', (shape) => draw(shape, false), { core, detail }),
});

const basket = thing(block(0.3, 0.36, 0.3), drawBasket);
const furniture = Object.fromEntries(
  LOOK_NAMES.map((look) => [
    look,
    {
      basket,
      table: thing(block(0.6, 0.52, 0.5), (shape, isTidy) => drawTable(shape, look, isTidy)),
      bed: thing(block(BED.wide - 0.1, 0.5, BED.deep - 0.08), (shape, isTidy) =>
        drawBed(shape, look, isTidy),
      ),
    },
  ]),
) as Record<LookName, Record<PropName, Thing>>;

/** Something that has to be cleaned: where one stands for it, and how it looks before and after. */
function makeProp(look: LookName, { name, at, check, also, path }: Prop): Object3D {
  const { tidy, untidy } = furniture[look][name];
  return group(
    name,
    spot('checkNode', check),
    row('alsoRoot', 'a', also),
    makeBar('clean', [at[0], BAR_HIGH[name], at[1]]),
    row('pathRoot', 'p', path),
    clipped(node('aniRoot', [at[0], 0, at[1]], tidy.show(), untidy.show(AWAY)), ['Bad', 'Good']),
  );
}

/** Whatever stands in a room of that look. Its middle is the origin. */
function makeLook(look: LookName, door: Room['door']): Object3D {
  const { corner, props } = room('', [0, 0], door);
  const side = sideOf({ door });
  const decor = once(
    'decor',
    (shape) => {
      const { rug, level } = LOOKS[look];
      drawRug(shape, [0.45 * side, 0.55], 0.78, rug);
      if (level === 1) return;
      const better = look as keyof typeof ON_WALL;
      drawCorner(shape, better, corner);
      shape.at([0, 0, -2.05], [0, 0, 0], [side, 1, 1], () => ON_WALL[better](shape));
    },
    { detail },
  );
  const things = group('cleanRoot', ...props.map((prop) => makeProp(look, prop)));
  return group(nameOf(look, door), clipped(group('aniRoot', decor, things), ['ShengJi'], 'ShengJi'));
}

const nameOf = (look: LookName, door: Room['door']) => `${look}, door ${door}`;

/** All looks, for each kind of room. */
export const makeLooks = (): Object3D =>
  hidden(
    group(
      'looks',
      ...LOOK_NAMES.flatMap((look) =>
        (['right', 'left', 'front'] as const).map((door) => makeLook(look, door)),
      ),
    ),
  );

/** Lets a room show one of them. */
export const showLook = (look: LookName, { middle: [x, z], door }: Room): Object3D =>
  withExtras(node(look, [x, 0, z]), {
    off: true,
    shows: { file: LIBRARY, node: `${nameOf(look, door)}/aniRoot` },
  });
