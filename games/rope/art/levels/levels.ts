import {
  airship,
  BRIDGE,
  bridge,
  DECK,
  fence,
  platform,
  put,
  several,
  stack,
  stroll,
  type Thing,
  trap,
  weight,
} from './things.ts';

/** Where levels can stand. */
export type PlaceName = 'Street' | 'Forest';

export interface Level {
  /** What the player finds out. */
  idea: string;
  place: PlaceName;
  things: Thing[];
}

/**
 * All levels in the order in which they are played; behind the last, the game draws any of them. The player
 * stands at 0 and looks along +z; the left of the screen is +x. Keep people between z = 9 and 18, and the
 * nearer they are, the nearer to the middle. Those who walk are there after z − 5 seconds: whoever comes
 * from z = 21 and beyond is the second wave, when the riddle of the level is solved.
 */
export const LEVELS: Level[] = [
  {
    idea: 'Tap somebody, and swipe.',
    place: 'Street',
    things: [
      put('man', 0.5, 16),
      put('Ninja', -0.9, 19.5),
      ...stack(2, 12.8, 2),
      put('Wooden_Box', -2, 14.6),
    ],
  },
  {
    idea: 'A barrel among them: one tap is enough.',
    place: 'Forest',
    things: [
      put('Explosive_Barrel', 0, 13.6),
      put('man', 1.9, 16.2),
      put('Ninja', -1.9, 16.4),
      put('Coah', 1.3, 17.4),
      put('Wooden_Box', 2.3, 11, { turned: 14 }),
    ],
  },
  {
    idea: 'What flies can be pulled down.',
    place: 'Street',
    things: [put('Aircraft', 0.9, 14.4, { y: 3.7 }), put('Coah', -1, 18), ...stack(-2, 14, 1)],
  },
  {
    idea: 'The first rope binds all who stand close together.',
    place: 'Street',
    things: [
      ...several('Ninja', [1.8, 15], [0.8, 15.6], [1.6, 16.8]),
      put('man', -2, 16),
      put('Terriest', -2.1, 19.4),
      airship(5.6, 17),
      put('Coah', 0.5, 22),
    ],
  },
  {
    idea: 'A show: one barrel sets off the next.',
    place: 'Street',
    things: [
      ...several('Explosive_Barrel', [-1.3, 11], [0.9, 13], [-1, 15.4], [1.2, 17.8]),
      ...stack(2.1, 13.4, 1),
      put('Agent', 2.1, 13.4, { y: 1 }),
      ...stack(-2.1, 14.6, 1),
      put('Terriest', -2.1, 14.6, { y: 1 }),
      put('Agent', 0.3, 15.2),
      put('Terriest', 0, 17.6),
      put('Agent', 2.1, 16.6),
      put('Terriest', -2.1, 17.4),
    ],
  },
  {
    idea: 'A friend! Nobody may fly at her: swipe to the side.',
    place: 'Street',
    things: [
      put('Woman', 1.2, 11.2),
      put('Terriest', 1.5, 14.8),
      put('man', -1.9, 14.6),
      put('Ninja', -0.4, 18.6),
      put('Agent', 2.1, 18.4),
      airship(5.8, 18),
      ...several('Ninja', [0.7, 22.4], [-1.8, 24]),
    ],
  },
  {
    idea: 'A weight hangs over somebody who hides.',
    place: 'Forest',
    things: [
      ...weight(-0.5, 13.8, 'left'),
      put('Agent', -0.5, 13.8),
      ...stack(-0.5, 12.4, 2),
      ...stack(0.55, 12.4, 2),
      put('Cop', 0.9, 10.6),
      put('Terriest', 1.3, 17),
      put('Coah', -2.1, 17),
      put('Ninja', -2.3, 21),
      put('Agent', 1.8, 20.6),
    ],
  },
  {
    idea: 'Whoever stands high can fall: pull away what carries him.',
    place: 'Street',
    things: [
      ...platform(0.9, 14),
      put('Agent', 1.6, 14, { y: DECK }),
      put('Terriest', 0.2, 14, { y: DECK }),
      put('Woman', -0.1, 10.4),
      put('man', -2.1, 15.6),
      put('Agent', -1.2, 18),
      put('Ninja', 1.6, 21.6),
      put('Coah', 1.9, 24.2),
    ],
  },
  {
    idea: 'Wait until they are below the bricks.',
    place: 'Forest',
    things: [
      put('Cop', 1.5, 10.6),
      ...trap(0.3, 12.8),
      put('Ninja', 0.4, 15.4),
      put('man', 0.5, 19.6),
      put('Terriest', -2.1, 18.2),
      put('Agent', -2.1, 13.6),
      airship(6, 18),
      put('Ninja', 0.4, 22.6),
      put('Coah', 1.2, 24.8),
    ],
  },
  {
    idea: 'A show: two copters over a gang.',
    place: 'Street',
    things: [
      put('Aircraft', 1.5, 14.6, { y: 3.8 }),
      put('Aircraft', -1.6, 17.4, { y: 4.6 }),
      ...several('Ninja', [1, 17], [-2.1, 14.4], [-1.7, 18], [0.4, 13.8]),
      put('man', 1.4, 18.8),
      put('Coah', -0.4, 16.4),
      put('Agent', 1.9, 12.8),
      put('Cop', 0.2, 20),
    ],
  },
  {
    idea: 'They hide behind fences, and a friend walks before them.',
    place: 'Forest',
    things: [
      stroll('Cop', [1.8, 11], [-1.8, 11]),
      ...fence(1.6, 13.2, 3),
      put('Agent', 1.6, 14.2),
      ...fence(-1.7, 15.4, 3),
      put('Terriest', -1.7, 16.4),
      put('Coah', 0.4, 19.6),
      put('Ninja', -0.5, 22.4),
      put('man', 0.5, 24.8),
    ],
  },
  {
    idea: 'The copter is the match: it falls among barrels that nobody can reach.',
    place: 'Street',
    things: [
      put('Container_Blue', 0.2, 13.6, { turned: 90 }),
      ...several('Explosive_Barrel', [1, 15.6], [-0.8, 15.6]),
      ...several('Agent', [0.1, 14.9], [2, 14.9]),
      put('Terriest', -1.9, 14.9),
      put('Aircraft', 0.2, 17, { y: 4.4 }),
      airship(6.6, 21),
      put('Aircraft', -1.9, 23, { y: 5.4 }),
    ],
  },
  {
    idea: 'The truck drives off, and there they are.',
    place: 'Street',
    things: [
      put('truck', 0, 13.4, { turned: 180 }),
      ...several('Ninja', [0.5, 17.4], [-0.6, 18]),
      put('man', 0, 20),
      put('Agent', 2.1, 16),
      put('Woman', 1.9, 11),
      put('Cop', -2, 12),
      put('Explosive_Barrel', -2, 13.8),
      put('Coah', 1, 23.2),
      put('Terriest', -1.5, 22),
    ],
  },
  {
    idea: 'Rush hour: hold on to him until she has gone by.',
    place: 'Street',
    things: [
      stroll('Woman', [1.9, 10.6], [-1.9, 10.6]),
      ...several('Ninja', [1.4, 18], [-1.6, 18.4]),
      put('man', 0, 16),
      put('Agent', 2.1, 14.6),
      put('Terriest', -2.1, 14.8),
      airship(5.8, 19),
      ...several('Coah', [0.6, 21.8], [-1.2, 24]),
    ],
  },
  {
    idea: 'A show: the fort.',
    place: 'Forest',
    things: [
      put('Woman', 2, 10.2),
      ...platform(1.5, 15),
      ...platform(-1.5, 15),
      ...several('Explosive_Barrel', [1.5, 15], [-1.5, 15]),
      put('Agent', 1.9, 15, { y: DECK }),
      put('Terriest', 0.8, 15, { y: DECK }),
      put('Agent', -1.4, 15, { y: DECK }),
      put('Aircraft', 0, 18.6, { y: 4.8 }),
      put('Agent', 0, 21),
    ],
  },
  {
    idea: 'Two barrels, and only one of them is the right one.',
    place: 'Street',
    things: [
      put('Explosive_Barrel', 2, 11.8),
      put('Woman', 1.3, 10.2),
      put('Explosive_Barrel', -1.4, 15.8),
      ...several('Agent', [-2.1, 14.8], [-0.4, 17.2]),
      ...several('Terriest', [-2.1, 17.6], [-1.3, 14]),
      put('man', 0.6, 20),
      put('Ninja', 0.6, 22.6),
      put('Coah', 1.2, 24.6),
    ],
  },
  {
    idea: 'Towers of crates: pull out the lowest.',
    place: 'Street',
    things: [
      ...stack(1.8, 14, 3),
      put('Agent', 1.8, 14, { y: 3 }),
      ...stack(-1.8, 15.4, 3),
      put('Terriest', -1.8, 15.4, { y: 3 }),
      ...bridge(0, 18),
      put('Agent', 0, 18, { y: BRIDGE }),
      put('Cop', 0.9, 11),
      put('Woman', -0.8, 12),
      airship(6.4, 19),
      put('Terriest', -1.7, 20.6),
    ],
  },
  {
    idea: 'Darts from all sides: send them back.',
    place: 'Forest',
    things: [
      ...several('Terriest', [2.1, 14], [-2.1, 18]),
      ...several('Agent', [-2.1, 13.6], [2.1, 18.4]),
      put('Terriest', 1.2, 21.4),
      put('Woman', 0.9, 10.6),
      put('Cop', -0.9, 11),
      put('Ninja', 0.1, 20),
    ],
  },
  {
    idea: 'The weight lands beside a barrel.',
    place: 'Street',
    things: [
      ...weight(0.6, 14.6),
      put('Container_Blue', 0.4, 12.6, { turned: 90 }),
      put('Explosive_Barrel', -1, 15),
      ...several('Agent', [0.6, 16], [-0.4, 16.6], [1.7, 15.4]),
      put('Terriest', -2, 16),
      put('Cop', -1.6, 9.6),
      put('Aircraft', 1.5, 21.4, { y: 4.8 }),
    ],
  },
  {
    idea: 'A show: everybody has come.',
    place: 'Street',
    things: [
      ...platform(1.5, 15),
      put('Agent', 2, 15, { y: DECK }),
      put('Terriest', 1, 15, { y: DECK }),
      put('Explosive_Barrel', 1.5, 15),
      ...weight(-1.2, 14.4, 'right'),
      put('Terriest', -1.2, 14.4),
      put('Aircraft', -0.6, 18.4, { y: 4.6 }),
      ...several('Ninja', [-0.3, 18.6], [-0.4, 21]),
      put('man', -0.5, 23.4),
      put('Cop', -1.1, 10),
      airship(6.6, 20),
    ],
  },
];
