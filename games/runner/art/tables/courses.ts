import type { CHALLENGES } from '../../save/daily.ts';
import type { PieceName } from '../course/pieces/index.ts';
import type { RivalsName } from '../course/rivals.ts';
import { LENGTH } from '../course/sizes.ts';

interface Course {
  rivals: RivalsName;
  pieces: PieceName[];
}

/** None ends with one of these: who is fast would fly over the gate of the finish, and not run through its ribbons. */
type Flying = 'Bounce' | 'Hops' | 'Lilies';
type Pieces = [...PieceName[], Exclude<PieceName, Flying>];
const course = (rivals: RivalsName, ...pieces: Pieces): Course => ({ rivals, pieces });

/**
 * The classic courses, by their pieces. They grow harder with what there is to learn. What is new comes first where it
 * costs little: the first beams are the first piece of their course, where nobody has a boost to lose yet. No two
 * races in a row end with the same piece.
 *
 * Where a new shore rises before the player's eyes (courses 11, 21, 31 and 41), the first piece is flat and hides
 * nothing of it.
 */
const CLASSIC = [
  // Running, hopping, flying, sliding, climbing: all of it without a risk.
  course('Chase', 'Stroll', 'Weave', 'Tower', 'Bounce', 'Hops', 'Stroll'),
  course('Row', 'Stroll', 'Weave', 'Climb', 'Hops', 'Bounce', 'Rampart'),
  course('Row', 'Flips', 'Bounce', 'Stroll', 'Hops', 'Stroll', 'Basin'),
  // Walls beside the way, stairs, leaves.
  course('Pack', 'WallLeft', 'Hops', 'Flips', 'Weave', 'Bounce', 'Rampart'),
  course('Row', 'Stroll', 'Weave', 'Climb', 'Hops', 'WallRight', 'Bypass'),
  course('Chase', 'Stairs', 'Bounce', 'Hops', 'Stroll', 'Flips', 'Basin'),
  course('Pack', 'Hops', 'Climb', 'WallLeft', 'Weave', 'Lilies', 'Rampart'),
  course('Row', 'Weave', 'Hops', 'WallRight', 'WallLeft', 'Bounce', 'Basin'),
  course('Row', 'Lilies', 'Flips', 'Stairs', 'Hops', 'Stroll', 'Bypass'),
  // Longer ones, each with something new: blocks, rafts, the gallery, beams, cushions.
  course('Chase', 'Bounce', 'Weave', 'Blocks', 'Tower', 'Hops', 'Stroll', 'Rampart'),
  course('Chase', 'Lilies', 'Climb', 'Stairs', 'WallLeft', 'WallRight', 'Flips', 'Blocks'),
  course('Row', 'WallRight', 'Lilies', 'Climb', 'Leap', 'Blocks', 'WallLeft', 'Basin'),
  course('Chase', 'Leap', 'Lilies', 'Hops', 'WallRight', 'Climb', 'Blocks', 'Bypass'),
  course('Row', 'Gallery', 'Stroll', 'WallLeft', 'Bounce', 'Lilies', 'Stairs', 'Rampart'),
  course('Chase', 'Gallery', 'WallRight', 'Lilies', 'Climb', 'Stroll', 'WallLeft', 'Blocks'),
  course('Row', 'Beams', 'Lilies', 'Tower', 'Blocks', 'Bounce', 'Stairs', 'Rampart'),
  course('Chase', 'Bounce', 'Gallery', 'Stroll', 'Tower', 'Stairs', 'WallLeft', 'Blocks'),
  course('Row', 'WallLeft', 'Hops', 'Gallery', 'WallRight', 'Climb', 'Lilies', 'Basin'),
  course('Chase', 'Bounce', 'WallLeft', 'WallRight', 'Cushions', 'Flips', 'Stairs', 'Rampart'),
  course('Row', 'WallLeft', 'WallRight', 'Stroll', 'Gallery', 'Weave', 'Tower', 'Blocks'),
  // Everything is known by now.
  course('Row', 'Stroll', 'Climb', 'Stairs', 'Blocks', 'Gallery', 'Lilies', 'Bypass'),
  course('Row', 'Stroll', 'Gallery', 'WallLeft', 'Blocks', 'Tower', 'Flips', 'Basin'),
  course('Pack', 'Stairs', 'Lilies', 'Leap', 'Climb', 'Tower', 'Bounce', 'Blocks'),
  course('Row', 'Gallery', 'Cushions', 'WallRight', 'Weave', 'Climb', 'Flips', 'Rampart'),
  course('Row', 'Bounce', 'Cushions', 'Gallery', 'WallRight', 'Weave', 'WallLeft', 'Basin'),
  course('Pack', 'Climb', 'Cushions', 'Tower', 'Leap', 'Lilies', 'Stairs', 'Bypass'),
  course('Chase', 'Stairs', 'Beams', 'Gallery', 'Tower', 'Climb', 'Lilies', 'Blocks'),
  course('Row', 'Bounce', 'Stairs', 'Blocks', 'WallLeft', 'Weave', 'Leap', 'Rampart'),
  course('Chase', 'Stairs', 'Weave', 'Bounce', 'Lilies', 'Hops', 'Cushions', 'Blocks'),
  course('Row', 'WallLeft', 'Stairs', 'Bounce', 'Climb', 'Blocks', 'Leap', 'Bypass'),
  // Springs in a row, here and there: they charge a second battery while there is a stretch left on which it pays.
  course('Row', 'Flips', 'Climb', 'Hopscotch', 'Gallery', 'WallLeft', 'Cushions', 'Rampart'),
  course('Row', 'Leap', 'Lilies', 'Hopscotch', 'WallLeft', 'Beams', 'Tower', 'Bypass'),
  course('Chase', 'Cushions', 'Gallery', 'Leap', 'Climb', 'Hopscotch', 'Lilies', 'Basin'),
  course('Chase', 'Hopscotch', 'WallRight', 'Stairs', 'Blocks', 'Lilies', 'Leap', 'Rampart'),
  course('Chase', 'Beams', 'WallRight', 'Gallery', 'Hopscotch', 'Climb', 'Weave', 'Basin'),
  course('Row', 'WallLeft', 'Hopscotch', 'WallRight', 'Blocks', 'Leap', 'Lilies', 'Bypass'),
  course('Chase', 'Stairs', 'Beams', 'Cushions', 'WallLeft', 'Weave', 'Hopscotch', 'Basin'),
  course('Pack', 'Climb', 'Bounce', 'Hopscotch', 'Leap', 'WallRight', 'Beams', 'Blocks'),
  course('Row', 'WallLeft', 'Cushions', 'Blocks', 'Hopscotch', 'Lilies', 'Stairs', 'Rampart'),
  course('Chase', 'Leap', 'Hopscotch', 'WallRight', 'Tower', 'Cushions', 'Blocks', 'Bypass'),
  // The strongest rivals.
  course('Chase', 'Flips', 'Lilies', 'Cushions', 'Leap', 'Stairs', 'Beams', 'Blocks'),
  course('Chase', 'Hopscotch', 'WallRight', 'Cushions', 'Tower', 'Climb', 'Blocks', 'Basin'),
  course('Chase', 'Leap', 'Lilies', 'WallLeft', 'Hopscotch', 'WallRight', 'Stairs', 'Rampart'),
  course('Row', 'Hopscotch', 'Stairs', 'Climb', 'Tower', 'Cushions', 'WallRight', 'Blocks'),
  course('Pack', 'Climb', 'Cushions', 'Hopscotch', 'Stroll', 'Beams', 'Stairs', 'Bypass'),
  course('Chase', 'Leap', 'Gallery', 'Blocks', 'WallRight', 'Beams', 'Stairs', 'Basin'),
  course('Chase', 'Tower', 'Stroll', 'Cushions', 'Hopscotch', 'Gallery', 'Lilies', 'Blocks'),
  course('Row', 'Flips', 'Hopscotch', 'WallRight', 'Beams', 'Stairs', 'Weave', 'Rampart'),
  course('Pack', 'Tower', 'Cushions', 'Lilies', 'WallLeft', 'Gallery', 'Stairs', 'Bypass'),
  course('Row', 'Gallery', 'WallRight', 'Stairs', 'Bounce', 'Hopscotch', 'Leap', 'Basin'),
];

/** The daily challenges, `CHALLENGES` in all (`save/daily.ts`). Each is a feast of one thing. */
const DAILY = [
  // Hopping from stone to stone.
  course('Row', 'Hops', 'Stairs', 'Hops', 'Weave', 'Hopscotch', 'Hops', 'Rampart'),
  // High in the air.
  course('Chase', 'Bounce', 'Leap', 'Bounce', 'Tower', 'Leap', 'Bounce', 'Stroll'),
  // Full speed through the night.
  course('Chase', 'Weave', 'Stroll', 'Weave', 'Lilies', 'Weave', 'Stroll', 'Weave'),
  // Slides.
  course('Chase', 'Stairs', 'Climb', 'Tower', 'Stairs', 'Climb', 'Tower', 'Basin'),
  // Along the walls.
  course('Row', 'WallLeft', 'WallRight', 'Weave', 'WallLeft', 'WallRight', 'WallLeft', 'Bypass'),
  // For climbers.
  course('Row', 'Climb', 'Stroll', 'Climb', 'Weave', 'Blocks', 'Weave', 'Rampart'),
  // From hoop to hoop under the stars.
  course('Chase', 'Leap', 'Weave', 'Bounce', 'Leap', 'Bounce', 'Weave', 'Leap'),
  // A steady foot.
  course('Chase', 'Beams', 'WallRight', 'Hops', 'Beams', 'Hops', 'Beams', 'Weave'),
  // Everything soft.
  course('Row', 'Flips', 'Cushions', 'Lilies', 'Flips', 'Cushions', 'Lilies', 'Flips'),
  // Leaves on a pond.
  course('Chase', 'Weave', 'Lilies', 'Bounce', 'Lilies', 'Leap', 'Lilies', 'Weave'),
  // The high road at night.
  course('Chase', 'Gallery', 'Tower', 'Gallery', 'Climb', 'Gallery', 'Weave', 'Rampart'),
  // The great round.
  course('Chase', 'Beams', 'Cushions', 'WallLeft', 'Leap', 'Blocks', 'Gallery', 'Basin'),
] as const satisfies { length: typeof CHALLENGES };

/** In the order of the table: the daily challenges follow the classic courses. */
export const COURSES = [...CLASSIC, ...DAILY];

/** The game reads where rivals stand from the third part of a course. */
const RIVALS_AT = 2;

export function levelRow({ rivals, pieces }: Course): object {
  const parts = pieces.map((piece, at) => ({ name: `Stage${piece}`, z: at * LENGTH }));
  parts.splice(RIVALS_AT, 0, { name: `Stage${rivals}${pieces.length}`, z: 0 });
  return {
    LevelData: parts.map(({ name }) => name).join('_'),
    PosString: [...parts.map(({ z }) => z), pieces.length * LENGTH].map((z) => `0,0,${z}`).join('_'),
    AiDataId: 'AI1',
  };
}
