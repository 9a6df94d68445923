import type { Move } from '../../../../../tools/art/figure/moves/Move.ts';
import type { ClipName } from '../../../runner/AnimType.ts';
import * as course from './course.ts';
import * as flying from './flying.ts';
import * as running from './running.ts';
import * as showing from './showing.ts';

/** All moves by the names that the game plays them by. */
export const MOVES: Record<ClipName, Move> = { ...showing, ...running, ...flying, ...course };
