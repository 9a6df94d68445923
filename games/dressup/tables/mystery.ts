// The mystery garment comes out of the dark in five steps, one for each level that is done.

/** Where the mask stands after 0 to 5 steps, in the units of its screen. */
export const arr = [440, 360, 280, 200, 120, 40];

/** What the screen says then, in per cent. */
export const ratios = [0, 20, 40, 60, 80, 100];
