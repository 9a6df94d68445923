/**
 * Inks that the toys of this shore share.
 */
export const PINK = '#ff6a9c';
export const DEEP_PINK = '#ff3f82';
export const CREAM = '#fff3e0';
export const WAFER = '#e6a04e';
export const MINT = '#8ff0d0';
export const CHERRY = '#e8245c';
export const SUGAR = '#ffffff';
