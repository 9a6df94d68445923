import type { Group } from 'three';
import type { Triple } from '../../../../engine/world/extras.ts';
import { node } from '../../../../tools/art/nodes.ts';
import type { Post } from '../world/SeaShape.ts';
import { Piece, spots, trigger } from './Piece.ts';
import { FLOOR, LENGTH, SKY } from './sizes.ts';

/** Where three rivals stand behind the start line, seen from the first piece of a course. */
const START_SPOTS: Triple[] = [
  [-0.95, 0, -2.9],
  [0.95, 0, -2.9],
  [0.05, 0, -2.6],
];
/** Where the last two rivals appear who have fallen far behind, if this is the third piece. */
const CATCH_UP_SPOTS: Triple[] = [
  [0.68, 0, 18.6],
  [-0.68, 0, 17.4],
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
export function makeStage(name: string, build: (piece: Piece) => void): Group {
  const piece = new Piece(name);
  build(piece);
  return node(
    name,
    [0, 0, 0],
    piece.section(),
    // The curtain hangs in the gate of the finish, which stands just behind.
    trigger('mubu', [6, SKY, 0.2], [0, FLOOR + SKY / 2 - 1, LENGTH + 0.35]),
    spots('_EnemyPos', START_SPOTS),
    spots('_EnemyAutoPos', CATCH_UP_SPOTS),
    foam(piece.shape.posts),
  );
}
