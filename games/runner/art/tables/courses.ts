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
 * The classic courses, by their pieces. They grow harder with what there is to learn, and with the rivals:
 * on the first courses they are easily passed, on the last they fight for it.
 *
 * Where a new shore rises before the player's eyes (courses 11, 21, 31 and 41), the first piece is flat and hides
 * nothing of it.
 */
const CLASSIC = [
  // Running, hopping, flying, sliding, climbing: all of it without a risk.
  course('Duel', 'Stroll', 'Hops', 'Tower', 'Stroll', 'Bounce', 'Stroll'),
  course('Pair', 'Stroll', 'Weave', 'Climb', 'Hops', 'Bounce', 'Stroll'),
  course('Pack', 'Bounce', 'Stroll', 'Flips', 'Hops', 'Stroll', 'Weave'),
  // Walls beside the way, stairs, leaves.
  course('Chase', 'Weave', 'Hops', 'WallLeft', 'Bounce', 'Flips', 'Stroll'),
  course('Runaway', 'Stroll', 'Weave', 'Climb', 'Hops', 'WallRight', 'Flips'),
  course('Chase', 'Flips', 'Bounce', 'Stairs', 'Hops', 'Stroll', 'Weave'),
  course('Duel', 'Hops', 'Climb', 'WallLeft', 'Stroll', 'Lilies', 'Stroll'),
  course('Pair', 'Weave', 'Hops', 'WallRight', 'Bounce', 'WallLeft', 'Flips'),
  course('Pack', 'Lilies', 'Flips', 'Stairs', 'Hops', 'Stroll', 'Weave'),
  // Longer ones, each with something new: blocks, rafts, the gallery, beams, cushions.
  course('Finish', 'Stroll', 'Blocks', 'Climb', 'Stairs', 'Tower', 'Bounce', 'Flips'),
  course('Duel', 'Lilies', 'Flips', 'Blocks', 'WallLeft', 'WallRight', 'Climb', 'Stairs'),
  course('Finish', 'WallRight', 'Lilies', 'Climb', 'Leap', 'Blocks', 'WallLeft', 'Flips'),
  course('Runaway', 'Lilies', 'WallRight', 'Blocks', 'Climb', 'Hops', 'Leap', 'Stairs'),
  course('Chase', 'WallLeft', 'Gallery', 'Stroll', 'Bounce', 'Stairs', 'Lilies', 'Flips'),
  course('Pack', 'Gallery', 'WallRight', 'Lilies', 'Climb', 'Stroll', 'WallLeft', 'Hops'),
  course('Chase', 'Blocks', 'Lilies', 'Beams', 'Stairs', 'Tower', 'Bounce', 'Weave'),
  course('Finish', 'Bounce', 'Gallery', 'Stroll', 'Tower', 'Stairs', 'WallLeft', 'Flips'),
  course('Pair', 'Hops', 'Climb', 'Lilies', 'Gallery', 'WallRight', 'WallLeft', 'Stairs'),
  course('Finish', 'Bounce', 'WallLeft', 'WallRight', 'Cushions', 'Flips', 'Stairs', 'Stroll'),
  course('Chase', 'WallLeft', 'WallRight', 'Stroll', 'Gallery', 'Weave', 'Tower', 'Stairs'),
  // Everything is known by now.
  course('Pack', 'Stroll', 'Climb', 'Stairs', 'Blocks', 'Gallery', 'Lilies', 'Hops'),
  course('Finish', 'Flips', 'Gallery', 'WallLeft', 'Tower', 'Blocks', 'Stroll', 'Weave'),
  course('Pack', 'Blocks', 'Tower', 'Lilies', 'Leap', 'Climb', 'Bounce', 'Stairs'),
  course('Runaway', 'Climb', 'Cushions', 'WallRight', 'Weave', 'Flips', 'Gallery', 'Hops'),
  course('Finish', 'Cushions', 'Gallery', 'Bounce', 'WallRight', 'WallLeft', 'Weave', 'Stairs'),
  course('Runaway', 'Climb', 'Cushions', 'Tower', 'Leap', 'Lilies', 'Stairs', 'Weave'),
  course('Chase', 'Lilies', 'Beams', 'Gallery', 'Stairs', 'Tower', 'Climb', 'Flips'),
  course('Finish', 'Blocks', 'Stairs', 'Leap', 'WallLeft', 'Weave', 'Bounce', 'Lilies'),
  course('Duel', 'Lilies', 'Bounce', 'Blocks', 'Weave', 'Stairs', 'Cushions', 'Hops'),
  course('Finish', 'WallLeft', 'Stairs', 'Bounce', 'Climb', 'Blocks', 'Leap', 'Flips'),
  course('Pair', 'Flips', 'Climb', 'Tower', 'Gallery', 'WallLeft', 'Cushions', 'Hops'),
  course('Finish', 'Lilies', 'Leap', 'Beams', 'WallLeft', 'Tower', 'Hops', 'Stairs'),
  course('Pack', 'Cushions', 'Gallery', 'Leap', 'Climb', 'Hops', 'Lilies', 'Weave'),
  course('Finish', 'Lilies', 'Blocks', 'Stairs', 'Tower', 'Leap', 'WallRight', 'Cushions'),
  course('Chase', 'Beams', 'WallRight', 'Gallery', 'Climb', 'Hops', 'Weave', 'Stairs'),
  course('Duel', 'WallLeft', 'Tower', 'WallRight', 'Blocks', 'Leap', 'Lilies', 'Hops'),
  course('Chase', 'Cushions', 'Weave', 'Beams', 'Tower', 'WallLeft', 'Stairs', 'Climb'),
  course('Pack', 'Bounce', 'Climb', 'Flips', 'Leap', 'WallRight', 'Beams', 'Stairs'),
  course('Finish', 'WallLeft', 'Cushions', 'Blocks', 'Gallery', 'Lilies', 'Stairs', 'Flips'),
  course('Duel', 'Tower', 'WallRight', 'Cushions', 'Hops', 'Leap', 'Blocks', 'Beams'),
  // The strongest rivals.
  course('Pair', 'Flips', 'Leap', 'Lilies', 'Cushions', 'Beams', 'Stairs', 'Hops'),
  course('Runaway', 'Tower', 'Cushions', 'Blocks', 'Gallery', 'Climb', 'WallRight', 'Beams'),
  course('Finish', 'Leap', 'WallLeft', 'Tower', 'WallRight', 'Flips', 'Stairs', 'Hops'),
  course('Duel', 'Tower', 'Blocks', 'Gallery', 'WallRight', 'Cushions', 'Climb', 'Stairs'),
  course('Pair', 'Stroll', 'Stairs', 'Cushions', 'Beams', 'Climb', 'Flips', 'Lilies'),
  course('Finish', 'Leap', 'Gallery', 'Blocks', 'WallRight', 'Beams', 'Stairs', 'Hops'),
  course('Pair', 'Tower', 'Cushions', 'Gallery', 'Lilies', 'Stroll', 'Flips', 'Weave'),
  course('Finish', 'Flips', 'Tower', 'WallRight', 'Beams', 'Stairs', 'Weave', 'Hops'),
  course('Pair', 'Tower', 'Cushions', 'Lilies', 'WallLeft', 'Gallery', 'Stairs', 'Leap'),
  course('Duel', 'Leap', 'Gallery', 'Stairs', 'Blocks', 'WallRight', 'Bounce', 'Hops'),
];

/** The daily challenges, `CHALLENGES` in all (`save/daily.ts`). Each is a feast of one thing. */
const DAILY = [
  // Hopping from stone to stone.
  course('Pair', 'Hops', 'Stairs', 'Hops', 'Weave', 'Hops', 'Flips', 'Hops'),
  // High in the air.
  course('Duel', 'Bounce', 'Leap', 'Bounce', 'Tower', 'Leap', 'Bounce', 'Stroll'),
  // Full speed through the night.
  course('Chase', 'Weave', 'Stroll', 'Weave', 'Lilies', 'Weave', 'Stroll', 'Weave'),
  // Slides.
  course('Runaway', 'Climb', 'Tower', 'Stairs', 'Climb', 'Tower', 'Stairs', 'Weave'),
  // Along the walls.
  course('Finish', 'WallLeft', 'WallRight', 'Weave', 'WallLeft', 'WallRight', 'WallLeft', 'Hops'),
  // For climbers.
  course('Duel', 'Weave', 'Climb', 'Blocks', 'Climb', 'Stairs', 'Climb', 'Blocks'),
  // From hoop to hoop under the stars.
  course('Chase', 'Leap', 'Weave', 'Bounce', 'Leap', 'Bounce', 'Weave', 'Leap'),
  // A steady foot.
  course('Finish', 'Beams', 'Hops', 'Beams', 'WallRight', 'Beams', 'Hops', 'Beams'),
  // Everything soft.
  course('Pack', 'Flips', 'Cushions', 'Lilies', 'Flips', 'Cushions', 'Lilies', 'Flips'),
  // Leaves on a pond.
  course('Finish', 'Lilies', 'Bounce', 'Lilies', 'Leap', 'Lilies', 'Weave', 'Lilies'),
  // The high road at night.
  course('Duel', 'Gallery', 'Tower', 'Gallery', 'Stairs', 'Gallery', 'Climb', 'Gallery'),
  // The great round.
  course('Finish', 'Beams', 'Leap', 'WallLeft', 'Blocks', 'Gallery', 'Cushions', 'Climb'),
] as const satisfies { length: typeof CHALLENGES };

/** In the order of the table: the daily challenges follow the classic courses. */
export const COURSES = [...CLASSIC, ...DAILY];

/** From these courses on, rivals are as strong as 1, 2, 3 and 4. The daily challenges are for everybody. */
const STRONGER_FROM = [0, 9, 25, 40];
const DAILY_RIVALS = 2;

function rivalsOf(nth: number): number {
  return nth < CLASSIC.length ? STRONGER_FROM.filter((from) => nth >= from).length : DAILY_RIVALS;
}

/** The game reads where rivals stand from the third part of a course. */
const RIVALS_AT = 2;

export function levelRow({ rivals, pieces }: Course, nth: number): object {
  const parts = pieces.map((piece, at) => ({ name: `Stage${piece}`, z: at * LENGTH }));
  parts.splice(RIVALS_AT, 0, { name: `Stage${rivals}`, z: 0 });
  return {
    LevelData: parts.map(({ name }) => name).join('_'),
    PosString: [...parts.map(({ z }) => z), pieces.length * LENGTH].map((z) => `0,0,${z}`).join('_'),
    AiDataId: `AI${rivalsOf(nth)}`,
  };
}
