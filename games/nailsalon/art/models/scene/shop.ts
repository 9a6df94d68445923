import { type Object3D, Vector3 } from 'three';
import { meshOf, node, withExtras } from '../../../../../tools/art/nodes.ts';
import { mix, smooth } from '../../../../../tools/art/shape/colors.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { standing } from '../things/lathe.ts';
import { cameraAt } from './cameras.ts';
import { makeSun } from './lights.ts';

/** Where the turntable's top lies: the game puts each tool so that it stands there. */
const TOP = -0.172;
const RADIUS = 0.105;
const RAYS = 14;

/** The turntable of the shop, before a ground that lets tools of any colour stand out. */
export function makeShop(): Object3D {
  const camera = cameraAt('Camera', 26, new Vector3(0, 0.12, 2.05), new Vector3(0, -0.25, 0));
  return withExtras(
    node(
      'shop',
      [0, 0, 0],
      camera,
      node('GameObject', [0, 0, 0], makePlate()),
      makeGround(),
      makeSun(1.7, -0.5, 0.9, 0.8),
    ),
    { off: true },
  );
}

function makePlate(): Object3D {
  const shape = new Shape();
  standing(
    shape,
    [
      [TOP - 0.03, RADIUS * 0.96, '#e9568a'],
      [TOP - 0.026, RADIUS],
      [TOP - 0.006, RADIUS, '#ff8fb8'],
      [TOP, RADIUS * 0.97],
      [TOP, RADIUS * 0.9, '#fff8f4'],
      [TOP, 0.0001],
    ],
    { seg: 56 },
  );
  return meshOf('plate', shape, 'toy:ground');
}

/** Rays and a white glow behind the tool, far enough away for tall phones. */
function makeGround(): Object3D {
  const shape = new Shape();
  shape.begin();
  const [columns, rows, size] = [RAYS * 8, 14, 3.2];
  const grid = Array.from({ length: rows + 1 }, (_, row) =>
    Array.from({ length: columns + 1 }, (_, column) => {
      const [far, angle] = [(row / rows) ** 1.5 * size, (column / columns) * Math.PI * 2];
      const [x, y] = [far * Math.cos(angle), far * Math.sin(angle)];
      const ground = mix('#2cc9b5', '#7fe3d6', smooth(-0.9, 0.7, y));
      const ray = Math.floor((column / columns) * RAYS * 2) % 2 ? 0.1 : 0;
      return shape.point(
        x,
        y,
        0,
        mix(mix(ground, '#ffffff', ray), '#ffffff', 0.85 * (1 - smooth(0, 0.42, far))),
      );
    }),
  );
  shape.join(grid, { open: true, flip: true });
  shape.end();
  const ground = meshOf('ground', shape, 'glow');
  ground.position.set(0, 0, -0.8);
  return ground;
}
