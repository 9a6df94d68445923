/** Lengths of the course in world units. */
export const FLOOR = 6;
export const WIDTH = 3;
/** All pieces are as long as this. */
export const LENGTH = 20;
/** Free at both ends of a piece: runners hop from one to the next. */
export const GAP = 0.35;
/** What is above a floor counts as on it up to this height. */
export const OVER_FLOOR = 0.7;
