import type { AnimationClip, Object3D } from 'three';
import type { AnimatorExtras, Triple } from '../../../../../engine/world/extras.ts';
import { withExtras } from '../../../../../tools/art/nodes.ts';
import { clip, moving, scaling, turning } from '../../../art/scene/motion.ts';

// Moves of things. They name the parts that they move, and every room, door and sign has its own.

/** What isn't seen hangs up there: the camera never looks up. */
export const AWAY: Triple = [0, 60, 0];
const HERE: Triple = [0, 0, 0];

const even = (size: number): Triple => [size, size, size];

/** Falls down after so many seconds, and is squashed for a moment. */
const falling = (node: string, after: number) => [
  moving(node, [
    [0, [0, 1.4, 0]],
    [after, [0, 1.4, 0]],
    [after + 0.16, HERE],
    [after + 0.24, [0, 0.08, 0]],
    [after + 0.32, HERE],
  ]),
  scaling(node, [
    [0, even(1)],
    [after + 0.15, even(1)],
    [after + 0.2, [1, 0.86, 1]],
    [after + 0.32, even(1)],
  ]),
];

const BARRIER = 0.4;
const DOOR = -100;

/** By the names under which the game plays them. */
const MOVES = {
  /** Something is untidy, and tidy again with a hop. */
  Bad: [
    moving('tidy', [
      [0, AWAY],
      [0.1, AWAY],
    ]),
    moving('untidy', [
      [0, HERE],
      [0.1, HERE],
    ]),
  ],
  Good: [
    moving('tidy', [
      [0, HERE],
      [0.1, [0, 0.15, 0]],
      [0.22, HERE],
    ]),
  ],
  /** A room shows its new look. */
  ShengJi: [
    ...falling('decor', 0),
    ...falling('bed', 0.1),
    ...falling('table', 0.25),
    ...falling('basket', 0.4),
  ],
  /** Walls come out of the floor. */
  Rise: [
    moving('walls', [
      [0, [0, -1.05, 0]],
      [0.25, [0, 0.08, 0]],
      [0.35, HERE],
    ]),
  ],
  /** A sign jumps up. */
  Pop: [
    scaling('tile', [
      [0, even(0.01)],
      [0.17, even(1.1)],
      [0.25, even(1)],
    ]),
  ],
  /** The light of a room goes out while somebody sleeps, and on again. */
  Shui: [
    moving('night', [
      [0, HERE],
      [0.1, HERE],
    ]),
  ],
  Idle: [
    moving('night', [
      [0, AWAY],
      [0.1, AWAY],
    ]),
  ],
  Open: [
    turning('leaf', [
      [0, [0, 0, 0]],
      [0.3, [0, DOOR, 0]],
    ]),
  ],
  Close: [
    turning('leaf', [
      [0, [0, DOOR, 0]],
      [0.3, [0, 0, 0]],
    ]),
  ],
  /** The arms of the barrier. */
  TaiQi: [
    turning('right arm', [
      [0, [0, 0, 0]],
      [BARRIER, [0, 0, 80]],
    ]),
    turning('left arm', [
      [0, [0, 0, 0]],
      [BARRIER, [0, 0, -80]],
    ]),
  ],
  LuoXia: [
    turning('right arm', [
      [0, [0, 0, 80]],
      [BARRIER, [0, 0, 0]],
    ]),
    turning('left arm', [
      [0, [0, 0, -80]],
      [BARRIER, [0, 0, 0]],
    ]),
  ],
  /** The lock of a closed wing comes forward, and steps back. */
  ChuXian: [
    scaling('lock', [
      [0, even(0.7)],
      [0.2, even(1.15)],
      [0.3, even(1)],
    ]),
  ],
  XiaoShi: [
    scaling('lock', [
      [0, even(1)],
      [0.2, even(0.7)],
    ]),
  ],
} satisfies Record<string, ReturnType<typeof moving | typeof turning>[]>;
export type MoveName = keyof typeof MOVES;

/** The clips of these moves. A file needs those that its nodes play. */
export const makeMoves = (names: MoveName[]): AnimationClip[] =>
  names.map((name) => clip(name, ...MOVES[name]));

/** Lets a node play these moves. With `first`, that one runs as soon as the node is there. */
export function clipped<Node extends Object3D>(node: Node, moves: MoveName[], first?: MoveName): Node {
  const states: AnimatorExtras['states'] = Object.fromEntries(moves.map((name) => [name, { loop: false }]));
  return withExtras(node, { animator: { states, blend: 0, ...(first && { first }) } });
}
