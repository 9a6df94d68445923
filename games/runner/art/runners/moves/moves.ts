import type { Move } from '../../../../../tools/art/figure/moves/Move.ts';
import type { AnimType } from '../../../runner/AnimType.ts';
import * as course from './course.ts';
import * as flying from './flying.ts';
import * as running from './running.ts';
import * as showing from './showing.ts';

/** All moves by the names that the game plays them by (`ClipName`). Whatever these files export is one. */
export const MOVES = { ...showing, ...running, ...flying, ...course } satisfies Record<
  Exclude<`${AnimType}`, `${AnimType.dance1 | AnimType.dance2}`>,
  Move
>;
