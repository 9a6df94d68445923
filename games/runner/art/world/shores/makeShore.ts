import type { Group } from 'three';
import { node } from '../../../../../tools/art/nodes.ts';
import { meshOf } from '../../course/Piece.ts';
import { foam } from '../../course/stage.ts';
import { ToyShape } from '../ToyShape.ts';
import type { Shore } from './Shore.ts';

/** From the middle of the course: nearer, a toy would stand before it where the course bends or slides. */
const FREE = 5;
/** More would be felt on slow phones: up to three bays are in view. */
const MOST_TRIANGLES = 11_000;

/** A shore as the game reads it. */
export function makeShore(name: string, { drawBay, drawHarbour }: Shore): Group {
  return node(
    name,
    [0, 0, 0],
    toys('bay', new ToyShape(FREE), drawBay),
    toys('harbour', new ToyShape(), drawHarbour),
  );
}

function toys(name: string, shape: ToyShape, draw: (shape: ToyShape) => void) {
  draw(shape);
  if (shape.triangles > MOST_TRIANGLES)
    throw new Error(`This ${name} has ${shape.triangles} triangles; ${MOST_TRIANGLES} are the most`);
  const mesh = meshOf(name, shape, 'toy:floating');
  mesh.add(foam(shape.posts));
  return mesh;
}
