import { LENGTH } from '../course/sizes.ts';

/**
 * The classic courses, by their pieces. They grow harder with what there is to learn, and with the rivals:
 * on the first courses they are easily passed, on the last they fight for it.
 */
const CLASSIC = [
  // Running, hopping, flying, sliding, climbing: all of it without a risk.
  'Stroll Hops Tower Stroll Bounce Stroll',
  'Stroll Weave Climb Hops Bounce Stroll',
  'Bounce Stroll Flips Hops Stroll Weave',
  // Walls beside the way, stairs, leaves.
  'Weave Hops WallLeft Bounce Flips Stroll',
  'Stroll Weave Climb Hops WallRight Flips',
  'Flips Bounce Stairs Hops Stroll Weave',
  'Hops Climb WallLeft Stroll Lilies Stroll',
  'Weave Hops WallRight Bounce WallLeft Flips',
  'Lilies Flips Stairs Hops Stroll Weave',
  // Longer ones, each with something new: blocks, rafts, the gallery, beams, cushions.
  'Stairs Climb Flips Blocks Bounce Tower Stroll',
  'Lilies Flips Blocks WallLeft WallRight Climb Stairs',
  'WallRight Lilies Climb Leap Blocks WallLeft Flips',
  'Lilies WallRight Blocks Climb Hops Leap Stairs',
  'WallLeft Gallery Stroll Bounce Stairs Lilies Flips',
  'Gallery WallRight Lilies Climb Stroll WallLeft Hops',
  'Blocks Lilies Beams Stairs Tower Weave Bounce',
  'Bounce Gallery Stroll Tower Stairs WallLeft Flips',
  'Stairs Climb WallLeft Lilies WallRight Gallery Hops',
  'Bounce WallLeft WallRight Cushions Flips Stairs Stroll',
  'WallLeft WallRight Stroll Gallery Weave Tower Stairs',
  // Everything is known by now.
  'Gallery Climb Stairs Blocks Stroll Lilies Hops',
  'Flips Gallery WallLeft Tower Blocks Stroll Weave',
  'Blocks Tower Lilies Leap Climb Bounce Stairs',
  'Climb Cushions WallRight Weave Flips Gallery Hops',
  'Cushions Gallery Bounce WallRight WallLeft Weave Stairs',
  'Climb Cushions Tower Leap Lilies Stairs Weave',
  'Lilies Beams Gallery Stairs Tower Climb Flips',
  'Blocks Stairs Leap WallLeft Weave Bounce Lilies',
  'Lilies Bounce Blocks Weave Stairs Cushions Hops',
  'WallLeft Stairs Bounce Climb Blocks Leap Flips',
  'Climb Tower Flips Gallery WallLeft Cushions Hops',
  'Lilies Leap Beams WallLeft Tower Hops Stairs',
  'Cushions Gallery Leap Climb Hops Lilies Weave',
  'Lilies Blocks Stairs Tower Leap WallRight Cushions',
  'Beams WallRight Gallery Climb Hops Weave Stairs',
  'WallLeft Tower WallRight Blocks Leap Lilies Hops',
  'Cushions Weave Beams Tower WallLeft Stairs Climb',
  'Bounce Climb Flips Leap WallRight Beams Stairs',
  'WallLeft Cushions Blocks Gallery Lilies Stairs Flips',
  'Tower WallRight Cushions Hops Leap Blocks Beams',
  // The strongest rivals.
  'Flips Leap Lilies Cushions Beams Stairs Hops',
  'Tower Cushions Blocks Gallery Climb WallRight Beams',
  'Leap WallLeft Tower WallRight Flips Stairs Hops',
  'Tower Blocks Gallery WallRight Cushions Climb Stairs',
  'Stroll Stairs Cushions Beams Climb Flips Lilies',
  'Leap Gallery Blocks WallRight Beams Stairs Hops',
  'Tower Cushions Gallery Lilies Stroll Flips Weave',
  'Flips Tower WallRight Beams Stairs Weave Hops',
  'Tower Cushions Lilies WallLeft Gallery Stairs Leap',
  'Leap Gallery Stairs Blocks WallRight Hops Bounce',
];

/** The daily challenges, `CHALLENGES` in all. Each is a feast of one thing. */
const DAILY = [
  // Hopping from stone to stone.
  'Hops Stairs Hops Weave Hops Flips Hops',
  // High in the air.
  'Bounce Leap Bounce Tower Leap Bounce Stroll',
  // Full speed through the night.
  'Weave Stroll Weave Lilies Weave Stroll Weave',
  // Slides.
  'Climb Tower Stairs Climb Tower Stairs Weave',
  // Along the walls.
  'WallLeft WallRight Weave WallLeft WallRight WallLeft Hops',
  // For climbers.
  'Climb Blocks Climb Stairs Blocks Climb Weave',
  // From hoop to hoop under the stars.
  'Leap Weave Bounce Leap Bounce Weave Leap',
  // A steady foot.
  'Beams Hops Beams WallRight Beams Hops Beams',
  // Everything soft.
  'Flips Cushions Lilies Flips Cushions Lilies Flips',
  // Leaves on a pond.
  'Lilies Bounce Lilies Leap Lilies Weave Lilies',
  // The high road at night.
  'Gallery Tower Gallery Stairs Gallery Climb Gallery',
  // The great round.
  'Beams Leap WallLeft Blocks Gallery Cushions Climb',
];

/** In the order of the table: the daily challenges follow the classic courses. */
export const COURSES = [...CLASSIC, ...DAILY];

/** From these courses on, rivals are as strong as 1, 2, 3 and 4. The daily challenges are for everybody. */
const STRONGER_FROM = [0, 9, 25, 40];
const DAILY_RIVALS = 2;

function rivalsOf(nth: number): number {
  return nth < CLASSIC.length ? STRONGER_FROM.filter((from) => nth >= from).length : DAILY_RIVALS;
}

export function levelRow(course: string, nth: number): object {
  const pieces = course.split(' ').map((piece) => `Stage${piece}`);
  return {
    LevelData: pieces.join('_'),
    PosString: [...pieces, 'End'].map((_, at) => `0,0,${at * LENGTH}`).join('_'),
    AiDataId: `AI${rivalsOf(nth)}`,
  };
}
