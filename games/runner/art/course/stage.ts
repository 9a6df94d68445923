import type { Group } from 'three';
import { node } from '../../../../tools/art/nodes.ts';
import type { Post } from '../world/SeaShape.ts';
import { Piece, trigger } from './Piece.ts';
import { FLOOR, LENGTH, SKY } from './sizes.ts';

/** Marks in the water where there is foam. */
export const foam = (posts: Post[]): Group =>
  node(
    'foam',
    [0, 0, 0],
    ...posts.map(([x, z, radius]) => {
      const mark = node('post', [x, 0, z]);
      mark.scale.setScalar(radius);
      return mark;
    }),
  );

/** A piece of the course as the game reads it. Any of them may be the last of a course. */
export function makeStage(name: string, build: (piece: Piece) => void): Group {
  const piece = new Piece(name);
  build(piece);
  if (piece.end !== LENGTH)
    throw new Error(`This ${name} ends at ${piece.end}; all pieces are ${LENGTH} long`);
  return node(
    name,
    [0, 0, 0],
    piece.section(),
    // The curtain hangs in the gate of the finish, which stands just behind.
    trigger('mubu', [6, SKY, 0.2], [0, FLOOR + SKY / 2 - 1, LENGTH + 0.35]),
    foam(piece.shape.posts),
  );
}
