/** Gold for a video on the start screen. */
export const FREE_GOLD = 2000;
