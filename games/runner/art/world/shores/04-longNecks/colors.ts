/**
 * Inks that the toys of this shore share.
 */
export const GREEN = '#6fd63c';
export const YOUNG = '#a6e84e';
export const MUZZLE = '#eaf79a';
export const HORN = '#ffb02e';
export const SHELL = '#fff6dc';
export const ROCK = '#d8643a';
export const LAVA = '#ff7a2e';
