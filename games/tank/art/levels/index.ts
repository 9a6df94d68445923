import { greenHills } from './01-green-hills.ts';
import type { Level } from './Level.ts';

/** In the order in which they are played. */
export const LEVELS: Level[] = [greenHills];
