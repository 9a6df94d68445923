import type { Group } from 'three';
import type { Triple } from '../../../../engine/world/extras.ts';
import { node } from '../../../../tools/art/nodes.ts';
import { spots } from './Piece.ts';
import { LENGTH, OUT } from './sizes.ts';

/**
 * Rivals run straight on, as fast as the player would be on their way. So their lane says how strong they are: over the
 * strips on one side they are as fast as a player who takes half of all; inside them they take none.
 */
const LANES = { middle: 0, left: 0.45, right: -0.45, 'left strips': OUT, 'right strips': -OUT };

/** A rival's lane, and how many pieces of the course lie behind him. Below 0 they are counted from the finish. */
type Spot = [lane: keyof typeof LANES, pieces: number];

interface Rivals {
  /** Where the three start who are ahead of the player. */
  ahead: [Spot, Spot, Spot];
  /** Where the last two come in again when the player has come 0.4 of his way: so far ahead that nobody sees them come. */
  again: [Spot, Spot];
}

/** What a race is like, by where rivals stand along the whole course. */
export const RIVALS = {
  /** Slow ones are passed one by one: nobody takes strips. */
  Single: {
    ahead: [
      ['left', 0],
      ['middle', 1],
      ['middle', 2],
    ],
    again: [
      ['right', 4],
      ['middle', -2],
    ],
  },
  /** Two fast ones to chase: at first one on the left, later one on the right. */
  Chase: {
    ahead: [
      ['left strips', 0],
      ['right', 1],
      ['middle', 2],
    ],
    again: [
      ['right strips', 4],
      ['middle', -2],
    ],
  },
  /** Slow ones bar the way, but the last takes all strips on the left: who wants to win takes them, too. */
  Duel: {
    ahead: [
      ['middle', 1],
      ['middle', 2],
      ['middle', 3],
    ],
    again: [
      ['right', 4],
      ['left strips', -2],
    ],
  },
  /** The last two take all strips, one on each side. */
  Twins: {
    ahead: [
      ['middle', 1],
      ['middle', 2],
      ['left', 3],
    ],
    again: [
      ['left strips', 4],
      ['right strips', -2],
    ],
  },
  /** One has run far ahead from the start, and a fast one comes up to him with the player. */
  Runaway: {
    ahead: [
      ['left', 1],
      ['middle', 2],
      ['left', 4],
    ],
    again: [
      ['left strips', 4],
      ['left', -2],
    ],
  },
  /** The last two wait close before the finish, and are passed right before the line. */
  Finish: {
    ahead: [
      ['right strips', 1],
      ['middle', 2],
      ['middle', 3],
    ],
    again: [
      ['right strips', -2],
      ['middle', -1],
    ],
  },
} satisfies Record<string, Rivals>;

export type RivalsName = keyof typeof RIVALS;

/** From the start and from the finish, rivals stand so far into a piece: there each is a plain floor. */
const INTO = 0.5;

/** The places as the game reads them, on a course of so many pieces: a piece of which nothing is seen. */
function makeRivals(name: string, { ahead, again }: Rivals, pieces: number): Group {
  const place = ([lane, from]: Spot): Triple => [
    LANES[lane],
    0,
    (from < 0 ? pieces + from : from) * LENGTH + INTO,
  ];
  return node(
    name,
    [0, 0, 0],
    spots('_EnemyPos', ahead.map(place)),
    spots('_EnemyAutoPos', again.map(place)),
  );
}

/** Courses have six pieces or seven. */
export type CourseLength = 6 | 7;
const LENGTHS: CourseLength[] = [6, 7];

/** The places of each kind of race on courses of each length, by the names of their pieces: `Duel7`. */
export const RIVAL_PLACES: Record<string, (name: string) => Group> = Object.fromEntries(
  Object.entries(RIVALS).flatMap(([kind, rivals]) =>
    LENGTHS.map((pieces) => [`${kind}${pieces}`, (name: string) => makeRivals(name, rivals, pieces)]),
  ),
);
