// Lengths of the course in world units.

/** Height of the usual floor over the sea. Pieces are drawn and built from there. */
export const FLOOR = 6;
/** From edge to edge. */
export const WIDTH = 3;
/** All pieces are as long as this. */
export const LENGTH = 20;
/** Higher than anybody flies. */
export const SKY = 24;

/**
 * How far from the middle most strips lie: between those who run along the edge and those who never steer. Who
 * swings from side to side without looking misses them.
 */
export const OUT = 0.8;
