// The numbers that shape a run. Times are milliseconds.

/** The camera's way between the figure and the stand. */
export const WAY_MS = 1200;

/** From Next until the panel of the colours is dealt: the garments have left by then. */
export const CHANGE_MS = 250;

/** The stand turns its front to the player when a painting step ends. */
export const TURN_MS = 200;

/** She wears the look already, and the player has a moment to see that all is done. */
export const WEAR_MS = 1600;

/** The target of a panel lies in one of the first slots, which never cost a video. */
export const FREE_SLOTS = 3;

/** A finger that goes further than this changes her head, in design units. */
export const SWIPE = 200;
