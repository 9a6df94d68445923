import type { Group } from 'three';
import type { Triple } from '../../../../engine/world/extras.ts';
import { node } from '../../../../tools/art/nodes.ts';
import type { Post } from '../world/SeaShape.ts';
import { Piece, spots, trigger } from './Piece.ts';
import { FLOOR, LENGTH, SKY } from './sizes.ts';

/** Where a rival starts who is ahead of the player: one on each of the first three pieces. */
const START: Triple = [0.62, 0, -0.4];
/**
 * Where the last two rivals come in again who have fallen behind, if this is the third piece: so far ahead, at the
 * end of the fourth and in the fifth, that nobody sees them come, and that the player meets one after the other.
 */
const CATCH_UP_SPOTS: Triple[] = [
  [0.62, 0, 38.9],
  [-0.62, 0, 52],
];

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

/** A piece of the course as the game reads it. Any of them may be the first, the third or the last of a course. */
export function makeStage(name: string, build: (piece: Piece) => void, side: 1 | -1): Group {
  const piece = new Piece(name);
  build(piece);
  return node(
    name,
    [0, 0, 0],
    piece.section(),
    // The curtain hangs in the gate of the finish, which stands just behind.
    trigger('mubu', [6, SKY, 0.2], [0, FLOOR + SKY / 2 - 1, LENGTH + 0.35]),
    spots('_EnemyPos', [[START[0] * side, START[1], START[2]]]),
    spots('_EnemyAutoPos', CATCH_UP_SPOTS),
    foam(piece.shape.posts),
  );
}
