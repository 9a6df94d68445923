/**
 * Her clips, by the names that the game plays them by. Many are pinyin: jin comes in, tui leaves. How she moves in each
 * stands in `art/models/figure/moves.ts`; the compiler asks there for what is named here.
 */
export type ClipName =
  | 'jin'
  | 'tui'
  // She greets, and how she stands then.
  | 'skdj'
  | 'standby'
  | 'lddj'
  | 'ldxh'
  // Wrong, and right.
  | 'cuo'
  | 'duojiao'
  | 'dui'
  | 'ye'
  // She shows herself.
  | 'charm'
  | 'tada'
  | 'amazed'
  | 'dainty'
  | 'aside';

/** How long she walks out or in, and greets, in milliseconds. The game waits for it. */
export const WALK_MS = 1650;
export const GREET_MS = 600;
