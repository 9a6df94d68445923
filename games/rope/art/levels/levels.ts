import { put, type Thing } from './things.ts';

/** Where levels can stand. */
export type PlaceName = 'Street' | 'Forest';

export interface Level {
  /** What the player finds out. */
  idea: string;
  place: PlaceName;
  things: Thing[];
}

/** All levels in the order in which they are played; after the last, the game draws any of them. */
export const LEVELS: Level[] = [
  {
    idea: 'Tap somebody, and swipe.',
    place: 'Street',
    things: [
      put('man', 0.6, 16),
      put('Ninja', -0.9, 19),
      put('Explosive_Barrel', -1.9, 12.4),
      put('Wooden_Box', 1.5, 13.2, { turned: 12 }),
      put('Wooden_Box', 1.45, 13.25, { y: 1, turned: -9 }),
    ],
  },
];
