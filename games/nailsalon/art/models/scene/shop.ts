import { join } from 'node:path';
import sharp from 'sharp';
import { Mesh, MeshBasicMaterial, type Object3D, Vector3 } from 'three';
import { drawings, KIT_FOLDER } from '../../../../../tools/art/kit/pictures.ts';
import { meshOf, node, withExtras } from '../../../../../tools/art/nodes.ts';
import { drawPicture } from '../../../../../tools/art/pictures.ts';
import { mix, smooth } from '../../../../../tools/art/shape/colors.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { standing } from '../things/lathe.ts';
import { cameraAt } from './cameras.ts';

/** Where the turntable's top lies: the game puts each tool so that it stands there. */
const TOP = -0.172;
const RADIUS = 0.105;
const RAYS = 14;

/** The turntable of the shop, before a ground that lets tools of any colour stand out. */
export async function makeShop(): Promise<Object3D> {
  const camera = cameraAt('Camera', 26, new Vector3(0, 0.15, 2.05), new Vector3(0, -0.215, 0));
  return withExtras(
    node('shop', [0, 0, 0], camera, node('GameObject', [0, 0, 0], makePlate()), await makeGround()),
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

/** Rays and a white glow behind the tool, far enough away for tall phones, with the toys that all shops have. */
async function makeGround(): Promise<Object3D> {
  const shape = new Shape();
  shape.begin();
  const [columns, rows, size] = [RAYS * 8, 14, 3.2];
  const grid = Array.from({ length: rows + 1 }, (_, row) =>
    Array.from({ length: columns + 1 }, (_, column) => {
      const [far, angle] = [(row / rows) ** 1.5 * size, (column / columns) * Math.PI * 2];
      const [x, y] = [far * Math.cos(angle), far * Math.sin(angle)];
      const ground = mix('#2cc9b5', '#7fe3d6', smooth(-0.9, 0.7, y));
      const ray = Math.floor((column / columns) * RAYS * 2) % 2 ? 0.1 : 0;
      const light = 0.85 * (1 - smooth(0, 0.42, far));
      return shape.point(x, y, 0, mix(mix(ground, '#ffffff', ray), '#ffffff', light), [x / TILE, y / TILE]);
    }),
  );
  shape.join(grid, { open: true, flip: true });
  shape.end();
  const material = new MeshBasicMaterial({ name: 'glow' });
  material.userData = { picture: await drawToys() };
  const ground = new Mesh(shape.geometry({ uv: true }), material);
  ground.name = 'ground';
  ground.position.set(0, 0, -0.8);
  return ground;
}

/** One tile of the pattern covers so much, in units. */
const TILE = 0.24;

async function drawToys(): Promise<Uint8Array> {
  const toys = drawings(join(KIT_FOLDER, 'panel'))['pattern-toys']!.replace(/opacity="[^"]*"/, '');
  const { width, height, data } = await drawPicture(toys, 1);
  return sharp(data, { raw: { width, height, channels: 4 } })
    .flatten({ background: '#f5f9f8' })
    .jpeg({ quality: 88 })
    .toBuffer();
}
