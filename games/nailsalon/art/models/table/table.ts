import { Mesh, MeshBasicMaterial, type Object3D } from 'three';
import { meshOf, node } from '../../../../../tools/art/nodes.ts';
import { insetRectangle } from '../../../../../tools/art/shape/outlines.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { slab } from '../../../../../tools/art/shape/solids.ts';
import { CENTIMETRE, PLACE } from '../nail/place.ts';
import { drawPattern } from './pattern.ts';
import { drawHardThings, drawSoftThings } from './things.ts';

/** Size of the mat in centimetres, and how far its middle lies below the nail at work. */
const MAT = { width: 18.4, depth: 34, middle: 4.6 };
/** One tile of its pattern covers so many centimetres. */
const TILE = 4;
/** How much white the game's colour takes, and on the rim. */
const [FROST, RIM_FROST] = [0.45, 0.81];

const atWork = <Node extends Object3D>(node: Node): Node => {
  node.position.set(PLACE.x, 0, PLACE.z);
  node.scale.setScalar(CENTIMETRE);
  return node;
};

/** The mat that takes the colour of the day. */
export async function makeMat(): Promise<Mesh> {
  const shape = new Shape();
  shape.at([0, 0, MAT.middle], [0, 0, 0], 1, () => {
    const rim = insetRectangle(MAT.width + 0.9, MAT.depth + 0.9, 2.6, 8);
    slab(shape, rim, [
      [0, -0.34, [RIM_FROST, 0.86, 0]],
      [0, -0.1, [RIM_FROST, 1, 0]],
      [0.14, 0, [RIM_FROST, 1, 0]],
      [0.9, 0, [RIM_FROST, 1, 0]],
    ]);
    slab(shape, insetRectangle(MAT.width, MAT.depth, 2.2, 8), [[0, 0.01, [FROST, 1, 0]]]);
  });
  for (let at = 0; at < shape.points; at++) {
    shape.uvs[at * 2] = shape.positions[at * 3]! / TILE;
    shape.uvs[at * 2 + 1] = shape.positions[at * 3 + 2]! / TILE;
  }
  const material = new MeshBasicMaterial({ name: 'toy:mat' });
  material.userData = { picture: await drawPattern() };
  const mat = new Mesh(shape.geometry({ uv: true }), material);
  mat.name = 'Plane';
  return atWork(mat);
}

/** The pale table under the mat, and what lies on it. */
export function makeTable(): Object3D {
  const top = new Shape();
  slab(top, insetRectangle(90, 90, 3), [[0, -0.35, '#ffeee6']]);
  const [soft, hard] = [new Shape(), new Shape()];
  soft.detail = hard.detail = 0.7;
  drawSoftThings(soft);
  drawHardThings(hard);
  const things = [meshOf('soft', soft, 'toy:ground'), meshOf('hard', hard, 'toy:gloss')];
  for (const thing of things) thing.userData = { casts: true };
  return atWork(node('Table', [0, 0, 0], meshOf('top', top, 'toy:ground'), ...things));
}
