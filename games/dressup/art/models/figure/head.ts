import { Matrix4, Quaternion, Vector3 } from 'three';
import { type Ink, smooth } from '../../../../../tools/art/shape/colors.ts';
import { type Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball } from '../../../../../tools/art/shape/solids.ts';
import { bone } from './skeleton.ts';

// The head's surface and the patch that carries the painted face. Hair and hats stand on the same surface.

const RAD = Math.PI / 180;
export const CENTRE: Point = [0, 149.4, 0.6];
const HALF: Point = [14.7, 17.3, 15.0];

/** Point on the head in direction (x, y, z), `off` centimetres above the skin. */
export function headPoint(x: number, y: number, z: number, off = 0): Point {
  const length = Math.hypot(x, y, z) || 1;
  const [dx, dy, dz] = [x / length, y / length, z / length];
  const round = Math.abs(dx) ** 2.2 + Math.abs(dy) ** 2.2 + Math.abs(dz) ** 2.2;
  const k = round ** (-1 / 2.2);
  let [px, py, pz] = [dx * k * HALF[0], dy * k * HALF[1], dz * k * HALF[2]];
  const low = smooth(0.05, -1, py / HALF[1]);
  px *= 1 - 0.2 * low ** 1.6;
  px *= 1 + 0.035 * Math.exp(-(((py / HALF[1] + 0.3) / 0.22) ** 2));
  if (pz > 0) pz *= 1 - 0.1 * low;
  else pz *= 1 - 0.34 * low;
  py += 1.1 * low * smooth(0.3, 1, -pz / HALF[2]);
  const size = Math.hypot(px, py, pz);
  const grow = (size + off) / size;
  return [CENTRE[0] + px * grow, CENTRE[1] + py * grow, CENTRE[2] + pz * grow];
}

/** Direction from azimuth (0 = face, + = her left) and elevation in degrees. */
const toward = (azimuth: number, elevation: number): Point => [
  Math.sin(azimuth * RAD) * Math.cos(elevation * RAD),
  Math.sin(elevation * RAD),
  Math.cos(azimuth * RAD) * Math.cos(elevation * RAD),
];
export const onHead = (azimuth: number, elevation: number, off = 0) =>
  headPoint(...toward(azimuth, elevation), off);

/** Builds something standing on the head; its +y points away from the head. */
export function standOn(
  shape: Shape,
  azimuth: number,
  elevation: number,
  off: number,
  build: () => void,
  turn = 0,
  size = 1,
) {
  const out = new Vector3(...toward(azimuth, elevation));
  const matrix = new Matrix4().compose(
    new Vector3(...onHead(azimuth, elevation, off)),
    new Quaternion().setFromUnitVectors(new Vector3(0, 1, 0), out),
    new Vector3(1, 1, 1),
  );
  shape.within(matrix, () => shape.at([0, 0, 0], [0, turn, 0], size, build));
}

/** Skull, ears and nose. */
export function skull(shape: Shape, skin: Ink, blush: Ink) {
  shape.skin = bone.head;
  shape.begin();
  const [columns, rows] = [28, 20];
  const grid: number[][] = [];
  for (let r = 0; r <= rows; r++) {
    const theta = (r / rows) * Math.PI;
    grid.push(
      Array.from({ length: columns }, (_, s) => {
        const angle = (s / columns) * Math.PI * 2;
        const d: Point = [
          Math.sin(theta) * Math.sin(angle),
          Math.cos(theta),
          Math.sin(theta) * Math.cos(angle),
        ];
        return shape.point(...headPoint(...d), skin);
      }),
    );
  }
  shape.join(grid, { flip: true });
  shape.end();
  for (const side of [1, -1]) {
    ball(shape, [side * 14.6, 146.8, -0.6], [1.4, 3.1, 2.1], skin, { seg: 10, rings: 7 });
    ball(shape, [side * 15.4, 147.0, 0.0], [0.7, 1.9, 1.2], blush, { seg: 8, rings: 5 });
  }
  const [x, y, z] = onHead(0, -13.5, -0.25);
  ball(shape, [x, y, z], [0.95, 0.8, 0.95], blush, { seg: 10, rings: 7 });
}

/** The part of the front that the face picture covers, in centimetres round the head's axis. */
export const FACE = { left: -13.9, right: 13.9, top: 163, bottom: 135.2 };

/** A curved patch just above the skin. It shows the first cell of its picture, which has so many. */
export function facePatch([columns, rows]: readonly [number, number]): Shape {
  const shape = new Shape();
  shape.skin = bone.head;
  shape.begin();
  const steps = 18;
  const grid: number[][] = [];
  for (let j = 0; j <= steps; j++) {
    grid.push(
      Array.from({ length: steps + 1 }, (_, i) => {
        const azimuth = (i / steps - 0.5) * 128;
        const elevation = 42 - (j / steps) * 92;
        const [x, y, z] = onHead(azimuth, elevation, 0.07);
        const u = (x - FACE.left) / (FACE.right - FACE.left);
        const v = (FACE.top - y) / (FACE.top - FACE.bottom);
        return shape.point(x, y, z, '#ffffff', [u / columns, v / rows]);
      }),
    );
  }
  shape.join(grid, { open: true, flip: true });
  return shape.end();
}
