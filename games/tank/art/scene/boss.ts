/*
 * Builds the boss as a tree of nodes and holds the clips that move him. The head, the legs and the
 * trunk hang side by side under one model node, and the trunk carries the arms, the plates and the
 * key as loose pieces. The clips find their nodes by name and reckon with the same scaled hips as
 * the builder, so a renamed node or a moved joint must be changed for both.
 */
import type { AnimationClip, Object3D } from 'three';
import type { ColliderExtras, Triple } from '../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../tools/art/nodes.ts';
import { BOSS_FALLS } from '../../battle/rules.ts';
import { eyeOf, hipOf, NECK } from '../craft/dinosaur.ts';
import { BOSS, BOSS_SIZE } from '../parts/boss.ts';
import type { Part } from '../parts/Part.ts';
import { loosePiece, minus, whole } from './loose.ts';
import { marker, unitName } from './marker.ts';
import { clip, moving, turning } from './motion.ts';

const sized = (at: Triple): Triple => at.map((part) => part * BOSS_SIZE) as Triple;
/**
 * 1 is his left and -1 his right. The order also picks from BOSS.eyes and BOSS.legs and fills LEFT
 * and RIGHT below, so it must stay the same as theirs.
 */
const SIDES = [1, -1] as const;

/** A part of his body that stays on him, turning about a joint. */
function limb(
  name: string,
  part: Part,
  joint: Triple,
  drawnAt: Triple = joint,
  ...more: Object3D[]
): Object3D {
  // The part is shown relative to its joint, so that turning the node swings it there. A part
  // drawn with its middle at height 3 and a joint at 5 is shown at -2. The head passes the origin
  // instead, as it is drawn about its own neck.
  const middle = minus(part.middle, drawnAt);
  const size = part.size.map((side) => side * 0.85) as Triple;
  const collider: ColliderExtras = { shape: 'box', size, at: middle, trigger: true };
  return withExtras(node(name, joint, part.show(middle), ...more), { collider });
}

/** The boss. His model is his first child; every plate on it can be shot off. */
export function makeBoss(number: number, at: Triple, facing: number): Object3D {
  // A function, since a three.js object has one parent: a single marker added in several places
  // would end up in the last.
  const mark = () => marker('boos', number);
  const eyes = SIDES.map((side, nth) => {
    const eye = BOSS.eyes[nth]!;
    const glow = withExtras(node('E7', [0, 0, 0.4]), {
      off: true,
      particles: {
        rate: 46,
        life: [0.18, 0.3],
        speed: [1, 2.4],
        towards: [0, 0, 1],
        spread: 150,
        size: [0.3, 0.85],
        colors: ['#ff5ac8', '#ff9adf', '#ffffff'],
        alpha: [0.95, 0],
        look: 'ball',
      },
    });
    // The eyes hang from the head, so their places count from the neck and they turn with it.
    return node(side > 0 ? 'leftEye' : 'rightEye', sized(eyeOf(side)), eye.show(eye.middle), glow);
  });
  const head = limb('Head', BOSS.head, sized(NECK), [0, 0, 0], mark(), ...eyes);
  const trunk = whole(
    limb(
      'trunk',
      BOSS.trunk,
      [0, 0, 0],
      [0, 0, 0],
      mark(),
      loosePiece(BOSS.key),
      ...BOSS.arms.map((arm) => loosePiece(arm)),
      ...BOSS.plates.map((plate) => loosePiece(plate)),
    ),
  );
  const legs = SIDES.map((side, nth) =>
    limb(side > 0 ? 'left leg' : 'right leg', BOSS.legs[nth]!, sized(hipOf(side))),
  );
  // Die doesn't loop, so he stays lying in its last pose.
  const model = withExtras(node('dinosaur', [0, 0, 0], mark(), trunk, ...legs, head), {
    animator: { first: 'Idle', blend: 0.25, states: { Die: { loop: false } } },
  });
  const boss = node(
    unitName('boos', number),
    at,
    model,
    mark(),
    node('Black', [0, 15.4, 0]),
    node('textPosNode', [0, 13, 2]),
  );
  boss.rotation.y = (facing * Math.PI) / 180;
  return boss;
}

/** He steps with one foot in this time. */
const STEP = 0.45;
const [LEFT, RIGHT] = SIDES.map((side) => sized(hipOf(side))) as [Triple, Triple];
const up = ([x, y, z]: Triple, by: number): Triple => [x, y + by, z];

/**
 * Idle and Walk end on the pose they begin with, so their loops close without a jerk. The last
 * part of Die is timed from BOSS_FALLS, which must lie between 1.5 and 3.84 seconds to keep the
 * keys in order.
 */
export const BOSS_CLIPS: AnimationClip[] = [
  clip(
    'Idle',
    turning('trunk', [
      [0, [0, 0, 0]],
      [0.8, [1.5, 0, 0.8]],
      [1.6, [0, 0, 0]],
      [2.4, [1.5, 0, -0.8]],
      [3.2, [0, 0, 0]],
    ]),
  ),
  clip(
    'Walk',
    turning('trunk', [
      [0, [2, 3, 3]],
      [STEP, [0, 0, 0]],
      [STEP * 2, [2, -3, -3]],
      [STEP * 3, [0, 0, 0]],
      [STEP * 4, [2, 3, 3]],
    ]),
    ...(
      [
        ['left leg', LEFT, 0],
        ['right leg', RIGHT, 2],
      ] as const
    ).flatMap(([leg, hip, later]) => {
      // The right leg runs two beats ahead of the left. At beat 1 it is in phase 3, lifted by 1.1,
      // while the left is in phase 1 on the ground; at beat 3 they change roles. Beat 4 gives the
      // same phase as beat 0.
      const phase = (beat: number) => (beat + later) % 4;
      const angle = [-20, 0, 20, 6];
      // Added to the hip because the keys hold the leg's whole position; the lift alone would pull
      // the leg to the model's origin.
      const lift = [0, 0, 0, 1.1];
      const beats = [0, 1, 2, 3, 4];
      return [
        turning(
          leg,
          beats.map((beat) => [beat * STEP, [angle[phase(beat)]!, 0, 0]]),
        ),
        moving(
          leg,
          beats.map((beat) => [beat * STEP, up(hip, lift[phase(beat)]!)]),
        ),
      ];
    }),
  ),
  clip(
    'Die',
    turning('dinosaur', [
      [0, [0, 0, 0]],
      [0.3, [-9, 0, 5]],
      [0.7, [-6, 0, -7]],
      [1.1, [-10, 0, 6]],
      [1.5, [-14, 0, -3]],
      [BOSS_FALLS, [82, 0, 0]],
      [BOSS_FALLS + 0.18, [73, 0, 2]],
      [BOSS_FALLS + 0.36, [83, 0, 0]],
      [4.2, [83, 0, 0]],
    ]),
    moving('dinosaur', [
      [0, [0, 0, 0]],
      [1.5, [0, 0, 0]],
      [BOSS_FALLS, [0, 2.5, 0]],
      [BOSS_FALLS + 0.18, [0, 3.1, 0]],
      [BOSS_FALLS + 0.36, [0, 2.5, 0]],
      [4.2, [0, 2.5, 0]],
    ]),
  ),
];
