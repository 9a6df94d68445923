/**
 * Hex colours shared between the toys of this shore.
 */
export const RED = '#f8392f';
export const DARK_RED = '#b8222e';
export const GOLD = '#ffc928';
export const CREAM = '#fff1cf';
export const LEAF = '#62cc66';
