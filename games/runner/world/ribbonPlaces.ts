/** How many ribbons hang in the gate of the finish. */
export const RIBBONS = 15;
/** From the middle of the gate to its posts. */
const HALF = 1.48;

/** Where a ribbon hangs, across the course. */
export const ribbonPlace = (nth: number): number => (((nth + 0.5) / RIBBONS) * 2 - 1) * HALF;
