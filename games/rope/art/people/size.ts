/** World units for one unit of the figures' rig: people are 1.8 high. */
export const FIGURE = 0.036;
