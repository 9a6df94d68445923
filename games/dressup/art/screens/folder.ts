import { join } from 'node:path';

/** Folder of the game's own drawings. */
export const SVG = join(import.meta.dirname, 'svg');
