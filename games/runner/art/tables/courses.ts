import { LENGTH } from '../course/sizes.ts';

/**
 * The classic courses, by their pieces. Each new piece first comes among quiet ones; later courses are
 * longer, and leave less room between what is hard.
 */
const CLASSIC = [
  // Running, hopping, flying, sliding: all of it without a risk.
  'Stroll Hops Bounce Stroll Tower Stroll',
  'Stroll Weave Climb Hops Bounce Stroll',
  'Weave Flips Tower Stroll Hops Stroll',
  // Walls beside the way, stairs, leaves.
  'Stroll WallRight Hops Flips Bounce Weave',
  'Weave Stairs Stroll Climb WallLeft Stroll',
  'Hops Lilies Bounce Stroll Stairs Weave',
  'Flips WallRight Stroll Tower Lilies Stroll',
  'Weave Climb Hops WallLeft Bounce Flips',
  'Stroll Stairs Lilies Weave Climb Hops',
  'Bounce Flips WallRight Tower Stroll Weave',
  // Blocks with a free side, pads in the sea.
  'Stroll Blocks Hops Weave Leap Stroll Flips',
  'Hops Leap Stroll WallLeft Blocks Weave Stroll',
  'Weave Gallery Bounce Stroll Flips Stairs Hops',
  'Climb Stroll Leap Lilies Gallery Hops Stroll',
  'Flips Blocks WallRight Stroll Tower Weave Bounce',
  'Stroll Beams Hops Gallery Climb Stroll Weave',
  'Lilies Leap Stroll Beams Stairs Flips Stroll',
  'Hops WallLeft Blocks Weave Leap Tower Stroll',
  'Weave Cushions Stroll Gallery Hops Climb Flips',
  'Stairs Beams Bounce Cushions Stroll WallRight Weave',
  // Everything is known by now.
  'Hops Blocks Leap Flips Gallery Stairs Stroll',
  'Weave WallRight Cushions Climb Lilies Leap Hops',
  'Bounce Beams Flips WallLeft Tower Blocks Weave',
  'Lilies Gallery Hops Leap Cushions Stairs Stroll',
  'Flips Climb Beams Weave WallRight Leap Hops',
  'Stairs Cushions Blocks Bounce Gallery WallLeft Weave',
  'Leap Hops Lilies Climb Beams Flips Stroll',
  'WallLeft Weave Cushions Tower Blocks Leap Hops',
  'Gallery Flips Stairs Beams Bounce WallRight Weave',
  'Hops Leap Climb Cushions Lilies Gallery Stroll',
  // No quiet pieces any more.
  'Beams Blocks Leap WallLeft Stairs Cushions Hops',
  'Climb Lilies Gallery Flips Beams Leap Weave',
  'Cushions WallRight Blocks Hops Tower Beams Flips',
  'Leap Stairs Lilies Gallery Climb Cushions Weave',
  'Blocks Beams WallLeft Bounce Leap Lilies Hops',
  'Flips Gallery Cushions Climb WallRight Beams Weave',
  'Stairs Leap Blocks Lilies Hops Gallery Cushions',
  'WallLeft Beams Tower Cushions Flips Blocks Leap',
  'Lilies Climb Leap Gallery WallRight Stairs Beams',
  'Cushions Hops Beams Blocks Leap WallLeft Flips',
  'Gallery Stairs Cushions Lilies Climb Beams Leap',
  'Blocks Flips Leap WallRight Beams Gallery Cushions',
  'Beams Climb Hops Cushions Blocks Leap WallLeft',
  'Leap Lilies Gallery Beams Stairs Cushions Flips',
  'WallRight Blocks Cushions Leap Climb Lilies Beams',
  'Tower Beams Leap Gallery Cushions WallLeft Blocks',
  'Cushions Stairs Beams Flips Leap Blocks Gallery',
  'Climb WallRight Lilies Beams Cushions Leap Hops',
  'Blocks Leap Gallery WallLeft Beams Climb Cushions',
  'Leap Beams Blocks Cushions Gallery Stairs Lilies',
];

/** The daily challenges. Each is a feast of one thing. */
const DAILY = [
  // Hopping from stone to stone.
  'Hops Stairs Hops Leap Hops Cushions Hops',
  // High in the air.
  'Bounce Leap Bounce Tower Leap Bounce Stroll',
  // Full speed through the night.
  'Weave Stroll Weave Lilies Weave Stroll Weave',
  // Slides.
  'Tower Stairs Climb Tower Stairs Climb Stroll',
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

export function levelRow(course: string): object {
  const pieces = course.split(' ').map((piece) => `Stage${piece}`);
  return {
    LevelData: pieces.join('_'),
    PosString: [...pieces, 'End'].map((_, at) => `0,0,${at * LENGTH}`).join('_'),
    AiDataId: 'AI1',
  };
}
