/*
 * Builds a buggy and the path it drives. The body, the wheels and two soldiers hang under one base
 * node, while the dust and the text position hang on the unit beside it. The path is a separate
 * node whose children are trigger boxes, in the order of the points given.
 */
import type { Object3D } from 'three';
import type { Triple } from '../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../tools/art/nodes.ts';
import { WHEELS } from '../craft/car.ts';
import { makeToyBits } from '../effects/bits.ts';
import { CAR } from '../parts/craft.ts';
import { makeCrew } from './crew.ts';
import { DUST } from './dust.ts';
import { loosePiece, whole } from './loose.ts';
import { marker, unitName } from './marker.ts';
import type { PathPoint } from './path.ts';

/** A buggy with a driver and a gunner who stands behind him. */
export function makeCar(number: number, at: Triple, facing: number): Object3D {
  // Wheels with x above 0 use the first wheel part, the others the second.
  const wheels = WHEELS.map((place, nth) =>
    loosePiece(CAR.wheels[place[0] > 0 ? 0 : 1]!, { name: `wheel ${nth}`, at: place, pivot: [0, 0, 0] }),
  );
  const driver = makeCrew('driver', { name: 'Enemy_Npc', at: [0.34, 0.36, 0], first: 'Sit' });
  const gunner = makeCrew('rifle', {
    name: 'Enemy_AKNpc',
    at: [0, 0.72, -0.72],
    first: 'Fire',
  });
  // The crew's names are read from their nodes, so a renamed soldier stays in step with this list.
  const base = whole(
    node(
      'base',
      [0, 0, 0],
      marker('car', number),
      ...CAR.pieces.map((part) => loosePiece(part)),
      ...wheels,
      driver,
      gunner,
      makeToyBits(),
    ),
    [driver.name, gunner.name],
  );
  // The two dust nodes sit behind the car at x 0.8 and -0.8 and start switched off.
  const car = node(
    unitName('car', number),
    at,
    marker('car', number),
    base,
    node('textPosNode', [0, 3, 0]),
    ...[1, -1].map((side, nth) =>
      withExtras(node(`E1_${nth}`, [side * 0.8, 0.15, -1.3]), { particles: DUST, off: true }),
    ),
  );
  car.rotation.y = (facing * Math.PI) / 180;
  return car;
}

/** Cars don't steer for a point: they must drive through a volume round it. */
const GATE: Triple = [6, 4, 3];

/**
 * The box is raised by half its height, so it stands on the point and reaches 4 above it. The
 * gates aren't turned along the road: they stay 6 wide in x and 3 deep in z. A point without a
 * name of its own becomes 'lu'.
 */
export const makeCarPath = (number: number, points: PathPoint[]): Object3D =>
  node(
    `${unitName('car', number)}LuJing`,
    [0, 0, 0],
    ...points.map(({ at, is = 'lu' }) =>
      withExtras(node(is, at), {
        collider: { shape: 'box', size: GATE, at: [0, GATE[1] / 2, 0], trigger: true },
      }),
    ),
  );
