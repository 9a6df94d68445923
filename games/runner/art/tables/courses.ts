import type { CHALLENGES } from '../../save/daily.ts';
import type { PieceName } from '../course/pieces/index.ts';
import type { RivalsName } from '../course/rivals.ts';
import { LENGTH } from '../course/sizes.ts';

interface Course {
  rivals: RivalsName;
  pieces: PieceName[];
}

/** None ends with `Bounce`: who is fast would fly to the finish, with nothing left to do. */
type Pieces = [...PieceName[], Exclude<PieceName, 'Bounce'>];
const course = (rivals: RivalsName, ...pieces: Pieces): Course => ({ rivals, pieces });

/**
 * The classic courses, by their pieces. They grow harder with what there is to learn. What is new comes first where it
 * costs little: the first beams are the first piece of their course, where nobody has a boost to lose yet.
 *
 * Where a new shore rises before the player's eyes (courses 11, 21, 31 and 41), the first piece is flat and hides
 * nothing of it.
 */
const CLASSIC = [
  // Running, hopping, flying, sliding, climbing: all of it without a risk.
  course('Single', 'Stroll', 'Hops', 'Tower', 'Stroll', 'Bounce', 'Stroll'),
  course('Single', 'Stroll', 'Weave', 'Climb', 'Hops', 'Bounce', 'Stroll'),
  course('Chase', 'Bounce', 'Stroll', 'Flips', 'Hops', 'Stroll', 'Weave'),
  // Walls beside the way, stairs, leaves.
  course('Chase', 'Weave', 'Hops', 'WallLeft', 'Bounce', 'Flips', 'Stroll'),
  course('Chase', 'Stroll', 'Weave', 'Climb', 'Hops', 'WallRight', 'Flips'),
  course('Finish', 'Flips', 'Bounce', 'Stairs', 'Hops', 'Stroll', 'Rampart'),
  course('Chase', 'Hops', 'Climb', 'WallLeft', 'Stroll', 'Lilies', 'Stroll'),
  course('Chase', 'Weave', 'Hops', 'WallRight', 'Bounce', 'WallLeft', 'Flips'),
  course('Finish', 'Lilies', 'Flips', 'Stairs', 'Hops', 'Stroll', 'Rampart'),
  // Longer ones, each with something new: blocks, rafts, the gallery, beams, cushions.
  course('Runaway', 'Stroll', 'Blocks', 'Climb', 'Stairs', 'Tower', 'Bounce', 'Rampart'),
  course('Finish', 'Lilies', 'Flips', 'Stairs', 'WallLeft', 'WallRight', 'Climb', 'Blocks'),
  course('Runaway', 'WallRight', 'Lilies', 'Climb', 'Leap', 'Blocks', 'WallLeft', 'Rampart'),
  course('Chase', 'Lilies', 'WallRight', 'Blocks', 'Climb', 'Hops', 'Leap', 'Rampart'),
  course('Runaway', 'WallLeft', 'Gallery', 'Stroll', 'Bounce', 'Stairs', 'Lilies', 'Blocks'),
  course('Runaway', 'Gallery', 'WallRight', 'Lilies', 'Climb', 'Stroll', 'WallLeft', 'Hops'),
  course('Runaway', 'Beams', 'Lilies', 'Blocks', 'Stairs', 'Tower', 'Bounce', 'Rampart'),
  course('Duel', 'Bounce', 'Gallery', 'Stroll', 'Tower', 'Stairs', 'WallLeft', 'Blocks'),
  course('Duel', 'Hops', 'Climb', 'Lilies', 'Gallery', 'WallRight', 'WallLeft', 'Rampart'),
  course('Finish', 'Bounce', 'WallLeft', 'WallRight', 'Cushions', 'Flips', 'Stairs', 'Rampart'),
  course('Twins', 'WallLeft', 'WallRight', 'Stroll', 'Gallery', 'Weave', 'Tower', 'Blocks'),
  // Everything is known by now.
  course('Runaway', 'Stroll', 'Climb', 'Stairs', 'Blocks', 'Gallery', 'Lilies', 'Hops'),
  course('Twins', 'Flips', 'Gallery', 'WallLeft', 'Tower', 'Blocks', 'Stroll', 'Rampart'),
  course('Duel', 'Stairs', 'Tower', 'Lilies', 'Leap', 'Climb', 'Bounce', 'Blocks'),
  course('Single', 'Climb', 'Cushions', 'WallRight', 'Weave', 'Flips', 'Gallery', 'Rampart'),
  course('Twins', 'Cushions', 'Gallery', 'Bounce', 'WallRight', 'WallLeft', 'Weave', 'Rampart'),
  course('Single', 'Climb', 'Cushions', 'Tower', 'Leap', 'Lilies', 'Stairs', 'Blocks'),
  course('Duel', 'Lilies', 'Beams', 'Gallery', 'Stairs', 'Tower', 'Climb', 'Flips'),
  course('Runaway', 'Blocks', 'Stairs', 'Leap', 'WallLeft', 'Weave', 'Bounce', 'Rampart'),
  course('Finish', 'Lilies', 'Bounce', 'Hops', 'Weave', 'Stairs', 'Cushions', 'Blocks'),
  course('Chase', 'WallLeft', 'Stairs', 'Bounce', 'Climb', 'Blocks', 'Leap', 'Rampart'),
  course('Runaway', 'Flips', 'Climb', 'Tower', 'Gallery', 'WallLeft', 'Cushions', 'Rampart'),
  course('Finish', 'Lilies', 'Leap', 'Beams', 'WallLeft', 'Tower', 'Hops', 'Blocks'),
  course('Runaway', 'Cushions', 'Gallery', 'Leap', 'Climb', 'Hops', 'Lilies', 'Weave'),
  course('Finish', 'Lilies', 'Blocks', 'Stairs', 'Tower', 'Leap', 'WallRight', 'Rampart'),
  course('Single', 'Beams', 'WallRight', 'Gallery', 'Climb', 'Hops', 'Weave', 'Blocks'),
  course('Runaway', 'WallLeft', 'Tower', 'WallRight', 'Blocks', 'Leap', 'Lilies', 'Rampart'),
  course('Twins', 'Cushions', 'Weave', 'Beams', 'Tower', 'WallLeft', 'Stairs', 'Rampart'),
  course('Finish', 'Bounce', 'Climb', 'Flips', 'Leap', 'WallRight', 'Beams', 'Blocks'),
  course('Duel', 'WallLeft', 'Cushions', 'Blocks', 'Gallery', 'Lilies', 'Stairs', 'Flips'),
  course('Finish', 'Tower', 'WallRight', 'Cushions', 'Hops', 'Leap', 'Blocks', 'Rampart'),
  // The strongest rivals.
  course('Duel', 'Flips', 'Leap', 'Lilies', 'Cushions', 'Beams', 'Stairs', 'Blocks'),
  course('Finish', 'Tower', 'Cushions', 'Blocks', 'Gallery', 'Climb', 'WallRight', 'Rampart'),
  course('Single', 'Leap', 'WallLeft', 'Tower', 'WallRight', 'Flips', 'Stairs', 'Rampart'),
  course('Duel', 'Tower', 'Stairs', 'Gallery', 'WallRight', 'Cushions', 'Climb', 'Blocks'),
  course('Chase', 'Stroll', 'Stairs', 'Cushions', 'Beams', 'Climb', 'Flips', 'Lilies'),
  course('Duel', 'Leap', 'Gallery', 'Blocks', 'WallRight', 'Beams', 'Stairs', 'Rampart'),
  course('Finish', 'Tower', 'Cushions', 'Gallery', 'Lilies', 'Stroll', 'Flips', 'Blocks'),
  course('Twins', 'Flips', 'Tower', 'WallRight', 'Beams', 'Stairs', 'Weave', 'Rampart'),
  course('Single', 'Tower', 'Cushions', 'Lilies', 'WallLeft', 'Gallery', 'Stairs', 'Rampart'),
  course('Runaway', 'Leap', 'Gallery', 'Stairs', 'Hops', 'WallRight', 'Bounce', 'Blocks'),
];

/** The daily challenges, `CHALLENGES` in all (`save/daily.ts`). Each is a feast of one thing. */
const DAILY = [
  // Hopping from stone to stone.
  course('Chase', 'Hops', 'Stairs', 'Hops', 'Weave', 'Hops', 'Flips', 'Hops'),
  // High in the air.
  course('Twins', 'Bounce', 'Leap', 'Bounce', 'Tower', 'Leap', 'Bounce', 'Stroll'),
  // Full speed through the night.
  course('Duel', 'Weave', 'Stroll', 'Weave', 'Lilies', 'Weave', 'Stroll', 'Weave'),
  // Slides.
  course('Single', 'Stairs', 'Climb', 'Tower', 'Stairs', 'Climb', 'Tower', 'Rampart'),
  // Along the walls.
  course('Runaway', 'WallLeft', 'WallRight', 'Weave', 'WallLeft', 'WallRight', 'WallLeft', 'Hops'),
  // For climbers.
  course('Runaway', 'Weave', 'Climb', 'Blocks', 'Climb', 'Stairs', 'Climb', 'Rampart'),
  // From hoop to hoop under the stars.
  course('Twins', 'Leap', 'Weave', 'Bounce', 'Leap', 'Bounce', 'Weave', 'Leap'),
  // A steady foot.
  course('Duel', 'Beams', 'Hops', 'Beams', 'WallRight', 'Beams', 'Hops', 'Beams'),
  // Everything soft.
  course('Duel', 'Flips', 'Cushions', 'Lilies', 'Flips', 'Cushions', 'Lilies', 'Flips'),
  // Leaves on a pond.
  course('Twins', 'Lilies', 'Bounce', 'Lilies', 'Leap', 'Lilies', 'Weave', 'Lilies'),
  // The high road at night.
  course('Duel', 'Gallery', 'Tower', 'Gallery', 'Stairs', 'Gallery', 'Climb', 'Gallery'),
  // The great round.
  course('Single', 'Beams', 'Leap', 'WallLeft', 'Blocks', 'Gallery', 'Cushions', 'Rampart'),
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
