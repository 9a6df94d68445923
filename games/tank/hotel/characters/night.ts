/** How a guest spends his night, in ticks of 12.5 ms. */
export const NIGHT = { liesDown: 90, sleeps: 180, getsUp: 90 } as const;
