// The numbers that shape painting. Lengths of tools are pixels of the garment's picture.

import type { Share } from '../../../engine/Share.ts';

/** A tool and what it paints with: the can lays one colour, the roller a pattern over it. */
export type ToolName = 'spray' | 'brush';

/** How far a tool reaches round its spot. */
export const REACH: Record<ToolName, number> = { spray: 80, brush: 50 };

/** A garment is done when more than this share of its picture is covered. */
export const ENOUGH: Share = 0.7;
/** The share is looked at after so many moves of the finger. */
export const LOOKS_EVERY = 5;

/** World units that a tool moves for each stage pixel of the finger. */
export const FOLLOWS = 1 / 1000;
/** The share of the way to a finger on the garment that a tool makes in each tick. */
export const COMES: Share = 0.5;
/** A tool stays in sight, however often the finger lifts and draws it on: to either side, and in height. */
export const ROOM = { aside: 0.36, low: 0.15, high: 1.4 };

/** The stand turns so many degrees in 16 ms: slowly under a tool near its axis, faster under one beside it. */
export const TURN = { least: 1, most: 2, fullAt: 0.22, for: 16 };

/** In the middle of its spot, the can takes this share of the way to the colour in each tick. */
export const SPRAYS: Share = 0.1;
/** The roller leaves this part of the way to the next tick: a tenth of what is missing goes on each time. */
export const ROLLS = 10;
/** A colour that is so near in each channel counts as there. */
export const NEAR = 50;
/** The can paints no channel darker than this. */
export const DARKEST = 50;

/** Where players see the cloth that they touch: so far before the stand's axis. */
export const CLOTH_Z = 0.12;

/**
 * Where a chosen tool waits beside the garment, how far it hangs below its middle, and how long it takes to slide
 * there, in milliseconds. Pressed there, it paints the middle: whoever rubs the garment itself reaches both ends.
 */
export const READY = { x: 0.2, below: 0.07, ms: 200 };
/** Tools lean while they are pressed: degrees, and milliseconds to get there. */
export const LEAN = { degrees: 30, ms: 100 };
/** The stand turns its front to the player within this time when a step ends, in milliseconds. */
export const TURNS_BACK_MS = 200;
/** Degrees that the roller turns for each stage pixel down. */
export const ROLLS_DEGREES = 3;

/**
 * Who has covered less than this share more within so many ticks is stuck: the stand turns on until the barest side is
 * in front. Whoever is stuck for longer is also shown at which height it is bare.
 */
export const STUCK = { share: 0.1 satisfies Share, ticks: 45, shownAfter: 90 };
/**
 * What is left at the end is slivers on many sides. Whoever needs longer for the last part than so many ticks gets
 * strokes that reach round the garment, in each tick so many degrees further to either side. They reach no higher or
 * lower: who paints one spot is still not done.
 */
export const BROAD = { from: 0.9 satisfies Share, after: 20, grows: 3, most: 85 };
/** A side that is so few degrees from the front is there. */
export const IN_FRONT = 30;

/** Shorter steps of a tool's way need no line between them: the spots themselves lie close enough. */
export const GAP = 0.25;
