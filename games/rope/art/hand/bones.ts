/*
 * Makes the hand's bones, bends them and hangs the glove on them. makeHandBones comes first and
 * leaves the bones at rest, gloveMesh binds the glove to them in that pose, and bendHand then
 * turns them to one of the CURLS. Places come from the glove's plans in hand units and are scaled
 * by HAND, for bones and mesh alike, so that the two fit.
 */
import { Bone, MathUtils, Matrix4, Skeleton, SkinnedMesh } from 'three';
import { materialNamed, node } from '../../../../tools/art/nodes.ts';
import type { Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { FINGERS, type Finger, HAND, HAND_BONES, PLANS } from './glove.ts';

/** Where ropes leave the palm. */
const GRIP: Point = [0.3, -0.9, 6.4];

/** Degrees that a finger bends at its knuckle and at its joint, and how far it is spread. */
export type Curl = [knuckle: number, joint: number, spread: number];
export type Curls = Record<Finger, Curl>;

/**
 * Positive knuckle and joint angles close a finger downwards, negative ones bend it back. Positive
 * spread leans it towards the thumb, which is why index and little finger change signs between an
 * open and a closed hand.
 */
export const CURLS = {
  open: {
    index: [-8, -6, 9],
    middle: [-6, -6, 1],
    ring: [-6, -4, -7],
    little: [-6, -4, -15],
    thumb: [-14, -8, 14],
  },
  hold: {
    index: [52, 66, -14],
    middle: [58, 72, -5],
    ring: [62, 74, 7],
    little: [62, 70, 28],
    thumb: [34, 30, -8],
  },
  fist: {
    index: [72, 86, -18],
    middle: [76, 90, -7],
    ring: [78, 90, 9],
    little: [78, 84, 34],
    thumb: [44, 48, -16],
  },
  spread: {
    index: [-16, -12, 10],
    middle: [-12, -10, 2],
    ring: [-6, -2, -8],
    little: [-2, 0, -17],
    thumb: [-20, -10, 18],
  },
} satisfies Record<string, Curls>;

export type HandBones = Record<string, Bone>;

/**
 * Where a bone begins, in hand units from the hand's origin, not from its parent: `index1` is at
 * the knuckle, `index2` at the joint.
 */
const restOf = (name: string): Point => {
  if (name === 'forearm') return [0, 0, -3];
  if (name === 'palm') return [0, 0, -0.4];
  const plan = PLANS[name.slice(0, -1) as Finger];
  return name.endsWith('1') ? plan.knuckle : plan.joint;
};

const parentOf = (name: string): string | undefined => {
  if (name === 'forearm') return undefined;
  if (name === 'palm') return 'forearm';
  return name.endsWith('1') ? 'palm' : `${name.slice(0, -1)}1`;
};

/** A new skeleton at rest, in world units. */
export function makeHandBones(): HandBones {
  const bones: HandBones = {};
  // Parents have to come before their children in HAND_BONES, as each bone is added to one made
  // earlier.
  for (const name of HAND_BONES) {
    const bone = new Bone();
    bone.name = name;
    const parent = parentOf(name);
    const from = parent ? restOf(parent) : [0, 0, 0];
    // A bone's position counts from its parent: the palm gets (−0.4 + 3) · 0.073, about 0.19,
    // along z.
    bone.position.set(...(restOf(name).map((part, axis) => (part - from[axis]!) * HAND) as Point));
    if (parent) bones[parent]!.add(bone);
    bones[name] = bone;
  }
  const [x, y, z] = GRIP.map((part, axis) => (part - restOf('palm')[axis]!) * HAND) as Point;
  bones.palm!.add(node('Character1_RightHand', [x, y, z], node('Obi Rope_1')));
  // A Skeleton takes its inverse matrices from the bones' world matrices; without this they would
  // not know the rest pose.
  bones.forearm!.updateMatrixWorld(true);
  return bones;
}

/** Bends wrist and fingers. */
export function bendHand(bones: HandBones, curls: Curls, wrist: number): void {
  const turn = (bone: Bone, ...angles: Point) => {
    // First aside, then down: a finger that lies askew still closes straight.
    bone.rotation.set(...(angles.map(MathUtils.degToRad) as Point), 'XYZ');
  };
  for (const name of FINGERS) {
    const [knuckle, joint, spread] = curls[name];
    const [lower, upper] = [bones[`${name}1`]!, bones[`${name}2`]!];
    // The thumb lies askew, so its bend is shared among the axes: in `hold`, knuckle 34 and spread
    // −8 become about 17, −20 and 31 degrees.
    if (name === 'thumb') {
      turn(lower, knuckle * 0.5, spread - knuckle * 0.35, knuckle * 0.9);
      turn(upper, joint * 0.4, -joint * 0.7, 0);
    } else {
      turn(lower, knuckle, spread, 0);
      turn(upper, joint, 0, 0);
    }
  }
  turn(bones.palm!, wrist, 0, 0);
}

/** The glove on its bones. Games give its material a picture. */
export function gloveMesh(name: string, glove: Shape, bones: HandBones): SkinnedMesh {
  const geometry = glove.geometry({ uv: true }).scale(HAND, HAND, HAND);
  const mesh = new SkinnedMesh(geometry, materialNamed('toy:glove'));
  mesh.name = name;
  // The skin on the vertices refers to bones by their place in HAND_BONES, so the skeleton must
  // keep that order.
  mesh.bind(new Skeleton(HAND_BONES.map((bone) => bones[bone]!)), new Matrix4());
  return mesh;
}
