import { FREE_POLISHES } from './choices.ts';
import { GameTables } from './GameTables.ts';

/** The levels whose win frees choices: the first of them, and every so many after it. */
const [FIRST, EVERY] = [4, 3];
/** So many choices each time. */
export const FREED_AT_ONCE = 3;

const choices = Object.values(GameTables.choices).reduce((all, count) => all + count, 0);
const times = Math.ceil((choices - FREE_POLISHES) / FREED_AT_ONCE);

/** As many levels as it takes to free all that is locked at first. */
export const UNLOCKS = Array.from({ length: times }, (_, nth) => FIRST + nth * EVERY);
/** Up to this level there are new things to come. */
export const LAST_UNLOCK = UNLOCKS.at(-1)!;
