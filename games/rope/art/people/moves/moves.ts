import type { Move } from '../../../../../tools/art/figure/moves/Move.ts';
import * as caught from './caught.ts';
import * as friends from './friends.ts';
import * as standing from './standing.ts';
import { sprint, stomp, stroll } from './walking.ts';

/** All moves of the game's people, by the names of their clips. */
export const MOVES: Record<string, Move> = { ...standing, ...caught, ...friends, sprint, stomp, stroll };
