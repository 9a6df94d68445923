import {
  airship,
  armInArm,
  BRIDGE,
  bridge,
  copterFort,
  DECK,
  fence,
  onCrates,
  platform,
  put,
  ROOF,
  roundBarrel,
  several,
  stack,
  stroll,
  type Thing,
  trap,
  wave,
  weight,
} from './things.ts';

/** Where levels can stand. */
export type PlaceName = 'Street' | 'Forest';

export interface Level {
  /** What the player finds out. */
  idea: string;
  place: PlaceName;
  things: Thing[];
  /** Waves for whoever has seen all levels and meets this one again: a lesson alone would be over at once. */
  again?: Thing[];
}

/**
 * All levels in the order in which they are played; behind the last, the game draws any of them, with what it has
 * `again`. The player stands at 0 and looks along +z; the left of the screen is +x. Keep people between z = 9 and
 * 18, and the nearer they are, the nearer to the middle: side by side, so that all can be seen. Those who walk are there
 * after z − 5 seconds. From the eighth level on waves drop out of the sky, each a small picture with an answer of
 * its own. How hard a level is depends on its friends most of all: those who walk to and fro make it less touchy.
 *
 * A further level is one more entry at the end, and `npm run art` builds it. `npm test -- rope/art/check` then says
 * whether everybody stands where he can be seen and nothing lands in something else, and lets simple players try it;
 * `npm run dev` shows it at `/games/rope/tryout/levels.html`.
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
    again: [
      stroll('Woman', [2.3, 10.2], [1.1, 10.2]),
      wave(9, roundBarrel(-0.4, 17.2, ['Agent', 'Ninja'], 'Terriest'), put('Coah', -2.2, 12)),
      wave(9, armInArm(-1, 13, 'man', 'Coah', 'man'), put('Agent', 1.2, 15)),
      wave(9, several('Ninja', [1.6, 7.6], [-1.6, 7.6]), put('Terriest', 0.4, 14.6), put('Agent', -1, 15)),
    ],
  },
  {
    idea: 'A barrel among them: one tap is enough.',
    place: 'Forest',
    things: [
      put('Explosive_Barrel', 0, 13.6),
      put('man', 1.9, 16.2),
      put('Ninja', -1.9, 16.4),
      put('Coah', 1.2, 16.9),
      put('Wooden_Box', 2.3, 11, { turned: 14 }),
    ],
    again: [
      stroll('Cop', [2.3, 9.2], [-0.4, 9.2]),
      wave(9, put('Aircraft', -1, 16, { y: 4.4 }), several('man', [-2.2, 12.4], [1.5, 15.6])),
      wave(9, onCrates('Terriest', 1, 15.8, 2), put('Agent', -1.6, 14.6), put('Ninja', -1, 8.6)),
      wave(9, armInArm(-1.6, 12.6, 'Ninja', 'Coah', 'Ninja'), put('Agent', -0.6, 17.6)),
    ],
  },
  {
    idea: 'What flies can be pulled down.',
    place: 'Street',
    things: [put('Aircraft', 0.9, 14.4, { y: 3.7 }), put('Coah', -1, 18), ...stack(-2, 14, 1)],
    again: [
      stroll('Woman', [-2.3, 9.2], [-0.5, 9.2]),
      wave(9, several('Ninja', [1.4, 11], [0.2, 12], [2.2, 13]), put('Agent', 1, 17)),
      wave(9, put('Aircraft', 1.3, 14.4, { y: 4.4 }), several('man', [2.1, 12], [0.4, 13.4])),
      wave(9, armInArm(0.1, 12.4, 'Coah', 'man', 'Coah'), put('Terriest', 1.6, 16)),
    ],
  },
  {
    idea: 'The first rope binds all who stand close together.',
    place: 'Street',
    things: [
      ...several('Ninja', [1.8, 15], [0.8, 15.6], [2.6, 16.4]),
      put('man', -2, 16),
      put('Terriest', -0.9, 19.4),
      airship(5.6, 17),
      put('Coah', 0.2, 22),
    ],
    again: [
      wave(12, onCrates('Agent', 1.4, 14, 2), put('Terriest', -1.2, 15)),
      wave(12, several('Ninja', [1.6, 8.5], [-1.6, 9.4]), put('Agent', -0.2, 14.6)),
      wave(12, roundBarrel(0.3, 17, ['man', 'Agent'], 'Terriest'), put('Coah', 2.4, 12)),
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
    ],
    again: [
      put('Woman', 1.85, 7.6),
      wave(9, several('Ninja', [-1.6, 7.6], [0, 9.4]), put('Terriest', 2.1, 15.4)),
      wave(9, put('Aircraft', 0, 15.6, { y: 4.4 }), put('Agent', -0.2, 13), put('man', -2.3, 10)),
      wave(9, armInArm(-1.4, 9.6, 'Coah', 'man'), several('Terriest', [-2.2, 17], [2.3, 16])),
    ],
  },
  {
    idea: 'A friend! Nobody may fly at her: swipe to the side.',
    place: 'Street',
    things: [
      put('Woman', 1.2, 11.2),
      put('Terriest', 2.2, 14.8),
      put('man', -1.9, 14.6),
      put('Ninja', -0.4, 18.6),
      airship(5.8, 18),
      ...several('Ninja', [0.2, 22.4], [-1.5, 24]),
    ],
    again: [
      wave(10, roundBarrel(-0.9, 17, ['Agent', 'Ninja'], 'Terriest'), put('Coah', -2.2, 11.8)),
      wave(10, onCrates('Terriest', 0.2, 14, 2), put('Agent', -1.6, 13), put('man', -2, 10)),
    ],
  },
  {
    idea: 'A weight hangs over somebody, and a friend stands before him.',
    place: 'Forest',
    things: [
      ...weight(-0.5, 13.8, 'left'),
      put('Agent', -0.5, 13.8),
      ...stack(1.9, 12.8, 1),
      put('Cop', -1.3, 10.4),
      put('Terriest', 2.4, 17),
      put('Coah', 0.55, 17),
      put('Ninja', -4, 20),
      put('Agent', 1.55, 18.2),
    ],
    again: [
      wave(10, put('Aircraft', 0.4, 17, { y: 4.6 }), put('Agent', -0.3, 12.6), put('man', 2.2, 10.4)),
      wave(10, armInArm(1.2, 15.4, 'Ninja', 'Ninja', 'Ninja'), put('Terriest', -2, 15)),
      wave(10, roundBarrel(0.9, 17, ['Ninja', 'Coah'], 'Terriest'), put('Ninja', 2, 11)),
    ],
  },
  {
    idea: 'Whoever stands high can fall: pull away what carries him. And now others drop out of the sky.',
    place: 'Street',
    things: [
      ...platform(1.6, 14),
      put('Agent', 2.3, 14, { y: DECK }),
      put('Terriest', 0.9, 14, { y: DECK }),
      stroll('Woman', [1.8, 10.4], [0.5, 10.4]),
      put('man', -2.1, 15.6),
      put('Agent', -0.85, 18),
      wave(10, armInArm(-1.4, 15, 'Ninja', 'Ninja', 'Ninja'), put('Coah', -0.2, 18.8)),
      wave(10, onCrates('Agent', -0.05, 14.6, 1), put('Agent', -2.3, 14.2), put('Coah', -2.1, 11.8)),
      wave(10, armInArm(-1.7, 14.6, 'Coah', 'man', 'Coah'), put('Ninja', -0.5, 18.6)),
    ],
  },
  {
    idea: 'Bricks over his head: wait until the next one is below them, too.',
    place: 'Forest',
    things: [
      stroll('Cop', [2.3, 10.4], [1.1, 10.4]),
      ...trap(0, 13),
      put('Terriest', 0.3, 13.05),
      put('Ninja', -0.75, 16.2),
      put('Agent', -2.2, 13.6),
      put('Coah', -1.6, 18.8),
      airship(6, 18),
      wave(10, roundBarrel(-1, 16.4, ['Ninja', 'Coah'], 'Agent', 'Terriest')),
      wave(10, put('Terriest', 0.3, 15.6), put('Agent', -2.2, 14.6), put('man', -2.1, 11.8)),
      wave(
        10,
        roundBarrel(0.35, 17.4, ['Ninja', 'Agent'], 'Terriest'),
        put('Coah', -2.2, 11.4),
        put('man', -0.9, 13.4),
      ),
    ],
  },
  {
    idea: 'A show: copters over a gang, and ninjas at arm’s length: the nearest first.',
    place: 'Street',
    things: [
      put('Aircraft', 1.5, 13.8, { y: 3.6 }),
      put('Aircraft', -1.6, 15.2, { y: 4.3 }),
      ...several('Ninja', [1, 17], [-1.5, 14.4], [0.3, 13.8]),
      put('Coah', -0.5, 17),
      put('Agent', -2.1, 12.8),
      put('Woman', 2.3, 17.2),
      wave(9, put('Aircraft', -0.9, 13.8, { y: 4.2 }), several('Ninja', [-2, 13], [1.6, 12.6], [0, 16.4])),
      wave(9, several('Ninja', [1.5, 7], [-1.5, 7.1], [0, 10.4])),
      wave(
        9,
        put('Aircraft', -1.3, 14.4, { y: 4.4 }),
        several('man', [-2.1, 12], [0.4, 13.4]),
        put('Coah', -1.4, 17.4),
      ),
    ],
  },
  {
    idea: 'They look over their fences: throw a board at the one beside them. A friend walks before them.',
    place: 'Forest',
    things: [
      stroll('Cop', [2.4, 10.8], [0.8, 10.8]),
      ...fence(1.6, 13.2, 3),
      ...stack(1.6, 14.3, 2),
      put('Agent', 1.6, 14.3, { y: 2 }),
      ...fence(-1.7, 15.4, 3),
      ...stack(-1.7, 16.5, 2),
      put('Terriest', -1.7, 16.5, { y: 2 }),
      put('Agent', -2.2, 13.1),
      put('Coah', 0, 18.6),
      wave(10, onCrates('Terriest', 0.2, 15.6, 2), onCrates('Agent', -1.8, 14, 1)),
      wave(10, put('Agent', 0.7, 14.6), put('Coah', -2, 12.4), put('Ninja', -0.7, 17.6)),
      wave(10, onCrates('Terriest', -0.6, 14.6, 2), put('man', -2.1, 10.2), put('Coah', 1, 18)),
    ],
  },
  {
    idea: 'A feast on a container: light the barrel when she is far away. Then the strong men come.',
    place: 'Street',
    things: [
      put('Container_Blue', 1.7, 15.5),
      put('Agent', 1.1, 14, { y: ROOF }),
      put('Agent', 2.3, 14.3, { y: ROOF }),
      put('Explosive_Barrel', 1.7, 15.3, { y: ROOF }),
      put('Terriest', -2.3, 17.5),
      put('Agent', -2.4, 13.2),
      stroll('Woman', [2.4, 10.4], [-0.6, 10.4]),
      put('Aircraft', -1.5, 17, { y: 3.4 }),
      airship(7.3, 21),
      wave(10, put('Terriest', 1.7, 14, { y: ROOF }), put('Terriest', -2.2, 12.4), put('Coah', -1.9, 18)),
      wave(10, armInArm(-1, 16, 'man', 'man', 'man', 'man')),
      wave(
        10,
        put('Agent', 1.7, 14, { y: ROOF }),
        put('Agent', -2.1, 15),
        put('man', -0.9, 18),
        put('Coah', -2.3, 11.4),
      ),
    ],
  },
  {
    idea: 'The truck drives off, and they drop in behind it. Keep the barrel for those who will pass it.',
    place: 'Street',
    things: [
      put('truck', 0, 13.4, { turned: 180 }),
      put('Agent', -2.2, 17.4),
      stroll('Woman', [2.2, 10], [0.9, 10]),
      put('Explosive_Barrel', -1.1, 14),
      // It has to be gone, or it would drive through them.
      wave(1.8, several('Ninja', [0.6, 17.4], [-0.1, 18.6]), put('man', 1.14, 20)),
      wave(11, several('Ninja', [0.3, 11], [-1.7, 11.4], [-0.2, 14.4]), put('Agent', -1.8, 18.6)),
      wave(
        11,
        roundBarrel(-1.1, 15.6, ['Coah', 'Coah'], 'Agent'),
        put('man', -2.1, 11.2),
        put('Coah', 0.2, 20),
      ),
      wave(
        11,
        several('Terriest', [0, 13], [-2.3, 15.4]),
        put('Ninja', -0.1, 18.4),
        put('Agent', 0.6, 18),
        put('man', -2.2, 11),
      ),
    ],
  },
  {
    idea: 'Rush hour: hold on to him until she has gone by. And the first rocket, from far away.',
    place: 'Street',
    things: [
      stroll('Woman', [-0.55, 10.6], [-2.1, 10.6]),
      ...several('Ninja', [1.2, 15.8], [-1.2, 16.2]),
      put('man', 0.4, 13.8),
      put('Agent', 2.2, 17.4),
      put('Terriest', -2.2, 17.2),
      airship(5.8, 19),
      wave(12, copterFort(1.2, 13, 3, 10.8)),
      wave(20, several('Ninja', [2.2, 12], [1.6, 14.4]), put('Terriest', -2.2, 15)),
      // Whoever knows only the side of the fort overlooks the one who comes on the other.
      wave(10, armInArm(1.7, 14.3, 'man', 'man', 'man'), put('Coah', -1.5, 9), put('Agent', 0.4, 17)),
    ],
  },
  {
    idea: 'A show: the fort, and everybody who comes to its rescue.',
    place: 'Forest',
    things: [
      stroll('Woman', [2.2, 10], [1.1, 10]),
      ...platform(1.6, 15),
      ...platform(-1.6, 15),
      ...several('Explosive_Barrel', [1.6, 15], [-1.6, 15]),
      put('Agent', 2, 15, { y: DECK }),
      put('Terriest', 0.9, 15, { y: DECK }),
      put('Agent', -1.5, 15, { y: DECK }),
      put('Aircraft', 0, 18.6, { y: 4.8 }),
      wave(3.5, armInArm(-0.9, 12.6, 'Ninja', 'Coah', 'man'), put('Agent', -2.35, 13), put('Ninja', 0, 18.5)),
      wave(9, onCrates('Terriest', -0.1, 13, 2), onCrates('Agent', -1.8, 13, 2), put('man', -2.1, 12)),
      wave(9, armInArm(-1.5, 11.9, 'man', 'man', 'man'), put('Coah', 2.4, 12)),
    ],
  },
  {
    idea: 'Two barrels, and only one of them is the right one.',
    place: 'Street',
    things: [
      put('Explosive_Barrel', 1.8, 11.8),
      stroll('Woman', [0, 10.2], [1.55, 10.2]),
      put('Explosive_Barrel', -1.4, 15.8),
      put('Agent', -2.2, 13.4),
      ...several('Terriest', [2.2, 19.2], [-0.75, 14]),
      wave(8, roundBarrel(0.8, 17.4, ['Terriest', 'Ninja'], 'Agent'), put('man', -2.3, 13)),
      wave(8, several('Terriest', [2.3, 18], [-2.3, 18]), several('Coah', [-1.5, 9], [-0.2, 12.2])),
      wave(
        8,
        armInArm(-1, 12.8, 'Coah', 'Ninja', 'Coah'),
        put('man', -1.6, 9.4),
        put('Terriest', -0.6, 18.6),
      ),
    ],
  },
  {
    idea: 'Towers of crates: pull out the lowest. And bricks over somebody who hides a barrel behind him.',
    place: 'Street',
    things: [
      ...stack(2.2, 14, 3),
      put('Agent', 2.2, 14, { y: 3 }),
      ...stack(0.4, 16.5, 3),
      put('Terriest', 0.4, 16.5, { y: 3 }),
      ...trap(-1.3, 13.6),
      put('Agent', -0.8, 13.35),
      put('Explosive_Barrel', -1.8, 13.3),
      ...stack(-1.8, 12.2, 1),
      stroll('Cop', [2, 9.4], [0.4, 9.4]),
      airship(6.4, 19),
      wave(10, onCrates('Terriest', -1.9, 15.4, 2), put('Coah', -0.6, 18.4)),
      wave(10, put('man', 1.7, 19.5), put('Ninja', -2, 10.2), put('Agent', 2.05, 12.6)),
      wave(10, onCrates('Terriest', 0.2, 14, 2), put('man', -2.2, 11.4), put('Coah', 1.7, 19.5)),
    ],
  },
  {
    idea: 'Darts from all sides: send them back. Behind a wall of crates the marksmen have time to aim.',
    place: 'Forest',
    things: [
      put('Terriest', 1.3, 14),
      ...bridge(-1.2, 16),
      ...[-0.8, -1.6].map((x) => put('Terriest', x, 16, { y: BRIDGE })),
      ...several('Ninja', [2.5, 22.5], [1.15, 23], [0.65, 22]),
      stroll('Cop', [-0.7, 9.8], [-0.1, 9.8]),
      wave(10, several('Terriest', [1.4, 15], [-2.3, 15]), several('Coah', [-2.3, 13], [2.2, 18])),
      wave(
        10,
        [1.6, 0.55, -0.5, -1.55].flatMap((x) => stack(x, 12.6, 2)),
        put('Ninja', -2.3, 11),
        several('Agent', [1.2, 14.4], [0.1, 17]),
        several('Terriest', [-1.5, 14.4], [0.1, 19]),
      ),
    ],
  },
  {
    idea: 'The weight lands beside a barrel.',
    place: 'Street',
    things: [
      ...weight(0.7, 14.6),
      ...stack(-1.2, 13, 1),
      put('Explosive_Barrel', -1.1, 14.3),
      ...several('Agent', [0.7, 14.6], [2.2, 15.4]),
      stroll('Cop', [-1.6, 9.2], [1.2, 9.2]),
      put('Aircraft', 1.5, 20, { y: 5 }),
      wave(9, several('Terriest', [2.3, 14.6], [-2.3, 14.6]), put('man', 0, 18)),
      wave(9, several('Ninja', [1.7, 7.6], [-1.7, 7.6]), put('Agent', 1.5, 14), put('Coah', 2.5, 17.4)),
      wave(
        9,
        roundBarrel(0.4, 17.4, ['Ninja', 'Agent'], 'Terriest'),
        several('Agent', [0.2, 13.4], [2.3, 13.4]),
      ),
    ],
  },
  {
    idea: 'A show: everybody has come. The last one shoots rockets over his crates: catch them, too.',
    place: 'Street',
    things: [
      ...onCrates('Agent', 2.15, 13.4, 2),
      ...onCrates('Terriest', 2.15, 16, 3),
      put('Terriest', -2.15, 13.9),
      put('Coah', 0, 18.4),
      stroll('Cop', [2.1, 9.6], [1.2, 9.6]),
      airship(6.6, 20),
      wave(10, armInArm(0, 7.8, 'Ninja', 'Ninja', 'Ninja'), put('Coah', -2.3, 10)),
      wave(6, copterFort(-0.9, 10, 4)),
    ],
  },
];
