import type { Group } from 'three';
import type { Triple } from '../../../../engine/world/extras.ts';
import { node } from '../../../../tools/art/nodes.ts';
import { spots } from './Piece.ts';
import { OUT } from './sizes.ts';

interface Rivals {
  /** Where the three start who are ahead of the player. */
  ahead: [Triple, Triple, Triple];
  /**
   * Where the last two come in again when the player has come 0.4 of his way: so far ahead that nobody sees them
   * come. It takes two places; where there is one, nobody comes again, and who has taken the lead can keep it.
   */
  again: Triple[];
}

/** Nobody comes again. */
const NOBODY: Triple[] = [[0, 0, 80]];

/** Just inside the strips: whoever runs here takes none. */
const INSIDE = 0.52;
/** Where one stands beside two others. */
const SHOULDER = 0.8;

/**
 * What a race asks for, and when it is decided: by where rivals stand, along the whole course. They run straight on,
 * and whoever does so `OUT` on a side takes the strips there. All places lie where every piece has a plain floor:
 * on its first 3 units and on its last 2.
 */
export const RIVALS = {
  /** Decided early: they are passed one by one, and then hang on the player's heels. */
  Chase: {
    ahead: [
      [OUT, 0, -0.4],
      [-OUT, 0, 19.6],
      [OUT, 0, 39.6],
    ],
    again: NOBODY,
  },
  /** Decided early, with a bold move: two bar the way. */
  Pair: {
    ahead: [
      [OUT, 0, -0.4],
      [0.75, 0, 39.6],
      [-0.75, 0, 39.6],
    ],
    again: NOBODY,
  },
  /** Decided in the middle: one has run far ahead. */
  Runaway: {
    ahead: [
      [OUT, 0, -0.4],
      [-OUT, 0, 19.6],
      [OUT, 0, 58.8],
    ],
    again: NOBODY,
  },
  /** Three shoulder to shoulder to break through, and later two more. */
  Pack: {
    ahead: [
      [SHOULDER, 0, 19.6],
      [0, 0, 19.8],
      [-SHOULDER, 0, 19.6],
    ],
    again: [
      [INSIDE, 0, 79.2],
      [-INSIDE, 0, 81.5],
    ],
  },
  /** Two come again close to one another: a duel that lasts, and is over before the finish is in sight. */
  Duel: {
    ahead: [
      [INSIDE, 0, -0.4],
      [-INSIDE, 0, 19.6],
      [INSIDE, 0, 39.6],
    ],
    again: [
      [INSIDE, 0, 79.2],
      [-INSIDE, 0, 81.5],
    ],
  },
  /** The last is caught right before the line. */
  Finish: {
    ahead: [
      [INSIDE, 0, -0.4],
      [-INSIDE, 0, 19.6],
      [INSIDE, 0, 39.6],
    ],
    again: [
      [INSIDE, 0, 82.8],
      [-INSIDE, 0, 98.4],
    ],
  },
} satisfies Record<string, Rivals>;

export type RivalsName = keyof typeof RIVALS;

/** The places as the game reads them: a piece of the course of which nothing is seen. */
export const makeRivals = (name: string, { ahead, again }: Rivals): Group =>
  node(name, [0, 0, 0], spots('_EnemyPos', ahead), spots('_EnemyAutoPos', again));
