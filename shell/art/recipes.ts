import { fonts } from '../../tools/art/fonts.ts';

/** The letters of the hall, its ads and its other pages. */
export default [fonts(['shell', 'phone'])];
