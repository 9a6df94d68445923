import type { Group } from 'three';
import type { Triple } from '../../../../engine/world/extras.ts';
import { node } from '../../../../tools/art/nodes.ts';
import { spots } from './Piece.ts';
import { LENGTH, OUT } from './sizes.ts';

/**
 * Rivals run straight on, as fast as the player would be on their way. So their lane says how strong they are: over the
 * strips on one side they are as fast as a player who takes half of all; inside them they take none.
 * Who runs on the right falls off beams.
 */
const LANES = { middle: 0, left: 0.45, right: -0.45, 'left strips': OUT, 'right strips': -OUT };

/** A rival's lane, and how many pieces of the course lie behind him. */
type Spot = [lane: keyof typeof LANES, pieces: number];

/** What a race is like, by where the three stand at the start who are ahead of the player. */
export const RIVALS = {
  /** They are passed one by one: nobody takes strips. */
  Row: [
    ['middle', 1],
    ['right', 2],
    ['middle', 3],
  ],
  /** They stand closer, and the first runs off over the strips with the player behind him. */
  Pack: [
    ['right strips', 0],
    ['left', 1],
    ['middle', 2],
  ],
  /** The first takes all strips on the left, and is caught up with late: who wants to pass him takes them, too. */
  Chase: [
    ['left strips', 1],
    ['right', 2],
    ['middle', 3],
  ],
} satisfies Record<string, [Spot, Spot, Spot]>;

export type RivalsName = keyof typeof RIVALS;

/**
 * The last two come in again when the player has come 0.4 of his way, so far ahead that nobody sees them come. Here the
 * places are counted from the finish. Whoever runs well has passed the one who dashed off by then, and catches him
 * again at the last wall. Slower players still see that one before them, so he stays there, and they meet the other alone.
 */
const AGAIN: Spot[] = [
  ['middle', 1.4],
  ['right', 2],
];
/** They fall into the race from so high: there may be a slide. */
const DROP = 2.5;

/** From the start rivals stand so far into a piece: there each is a plain floor. */
const INTO = 0.5;

/** The places as the game reads them, on a course of so many pieces: a piece of which nothing is seen. */
function makeRivals(name: string, ahead: Spot[], pieces: number): Group {
  const place = ([lane, from]: Spot, y = 0): Triple => [LANES[lane], y, from * LENGTH + INTO];
  return node(
    name,
    [0, 0, 0],
    spots(
      '_EnemyPos',
      ahead.map((spot) => place(spot)),
    ),
    spots(
      '_EnemyAutoPos',
      AGAIN.map(([lane, left]) => place([lane, pieces - left], DROP)),
    ),
  );
}

/** Courses have six pieces or seven. */
export type CourseLength = 6 | 7;
const LENGTHS: CourseLength[] = [6, 7];

/** The places of each kind of race on courses of each length, by the names of their pieces: `Chase7`. */
export const RIVAL_PLACES: Record<string, (name: string) => Group> = Object.fromEntries(
  Object.entries(RIVALS).flatMap(([kind, rivals]) =>
    LENGTHS.map((pieces) => [`${kind}${pieces}`, (name: string) => makeRivals(name, rivals, pieces)]),
  ),
);
