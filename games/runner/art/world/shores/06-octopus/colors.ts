/**
 * Hex colours for this shore; its layout passes the last three in.
 */
export const VIOLET = '#b95cf8';
export const PALE = '#dcbcff';
export const JELLY = '#d08cff';
export const PINK_CORAL = '#ff7ad0';
export const ORANGE_CORAL = '#ff9a5c';
