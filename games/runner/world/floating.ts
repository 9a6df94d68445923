// How toys move on the sea. Their models say it by the fourth part of the vertices' colours, and their material
// moves them.

/** What a vertex does. Those that sway begin at 0.6 and go up by `SWAY` for each unit that they move. */
export const MOVES = { rocks: 0, leaps: 0.3, hovers: 0.5, sways: 0.6, stands: 1 } as const;
export type Move = keyof typeof MOVES;

export const SWAY = { each: 0.1, most: 3 };
/** How far things that hover drift aside. */
export const DRIFT = 0.8;
/** How far things that rock lean, as a slope. */
export const LEAN = 0.05;
/** What leaps is drawn so high over its place, and turns about a point so deep under it. */
export const LEAP = { high: 4, deep: 1.2 };
