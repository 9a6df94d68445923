import {
  type AnimationClip,
  type Group,
  type KeyframeTrack,
  MathUtils,
  Object3D,
  QuaternionKeyframeTrack,
  VectorKeyframeTrack,
} from 'three';
import { meshOf, node, withExtras } from '../../../../tools/art/nodes.ts';
import { type Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { drawHook, HOOK_NAMES } from '../hooks/hooks.ts';
import { casting } from '../prefabs.ts';
import { WATCHES } from '../watches/watches.ts';
import { gloveMesh, makeHandBones } from './bones.ts';
import { drawGlove, HAND } from './glove.ts';
import { armClips, LOOPS } from './moves.ts';
import { drawSleeve } from './sleeve.ts';

interface Slot {
  /** In units of the hand, and in degrees. */
  at: Point;
  turned: Point;
}

/** The first hook is in the fist; the others wait in loops of the sleeve. */
const SLOTS: Slot[] = [
  { at: [1.3, 1.6, 9.4], turned: [42, 180, 0] },
  { at: [4.9, 0.6, -3.2], turned: [4, 188, 26] },
  { at: [-4.9, 0.6, -3.2], turned: [4, 172, -26] },
];
/** While the open hand is shown, the first hook stands between thumb and forefinger: it hides no finger. */
const BESIDE: Slot = { at: [5.7, 1.3, 7.9], turned: [14, 208, 0] };
/** Seconds in which it gets there, and back. */
const MOVES = 0.24;
/** Where the watch is worn. */
const WRIST = -2.2;

const inWorld = (place: Point) => place.map((part) => part * HAND) as Point;

function place<Node extends Object3D>(object: Node, { at, turned }: Slot): Node {
  object.position.set(...inWorld(at));
  object.rotation.set(...(turned.map(MathUtils.degToRad) as Point), 'YXZ');
  return object;
}

function makeWatches(): Object3D {
  const watches = Object.entries(WATCHES).map(([name, draw]) => {
    const shape = new Shape();
    return meshOf(name, shape.at([0, 0, 0], [0, 0, 0], HAND, draw), 'toy');
  });
  return place(node('Clock', [0, 0, 0], ...watches), { at: [0, 0, WRIST], turned: [90, 180, 0] });
}

/** The way of something from one place to another. */
function carry({ name }: Object3D, from: Object3D, to: Object3D): KeyframeTrack[] {
  const ends = [from, to];
  const times = [0, MOVES];
  return [
    new VectorKeyframeTrack(
      `${name}.position`,
      times,
      ends.flatMap(({ position }) => position.toArray()),
    ),
    new QuaternionKeyframeTrack(
      `${name}.quaternion`,
      times,
      ends.flatMap(({ quaternion }) => quaternion.toArray()),
    ),
  ];
}

/** The player's arm with everything that it may wear and hold; the game shows what is chosen. */
export function makePlayer(): { root: Group; clips: AnimationClip[] } {
  const bones = makeHandBones();
  const glove = casting(gloveMesh('shoutao', drawGlove(), bones));
  const hooks = HOOK_NAMES.map((name) => meshOf(name, drawHook(name), 'toy'));
  const slots = SLOTS.map((slot, at) =>
    place(
      node(
        `slot${at + 1}`,
        [0, 0, 0],
        node(`Hook_${at + 1}`, [0, 0, 0], ...hooks.map((hook) => hook.clone())),
      ),
      slot,
    ),
  );
  const arm = node('arm', [0, 0, 0], glove, bones.forearm!, meshOf('sleeve', drawSleeve(), 'toy'));
  arm.add(makeWatches(), ...slots.slice(1));
  // What lies in the fist goes with it.
  const [inFist, beside] = [slots[0]!, place(new Object3D(), BESIDE)];
  for (const { position } of [inFist, beside])
    position.sub(bones.palm!.position).sub(bones.forearm!.position);
  bones.palm!.add(inFist);
  const clips = armClips(arm, bones);
  const tracksOf = (clip: string) => clips.find(({ name }) => name === clip)!.tracks;
  tracksOf('hand').push(...carry(inFist, inFist, beside));
  tracksOf('put').push(...carry(inFist, beside, inFist));
  const states = Object.fromEntries(
    clips.filter(({ name }) => !LOOPS.includes(name)).map(({ name }) => [name, { loop: false }]),
  );
  const root = withExtras(node('Player', [0, 0, 0], arm), {
    animator: { first: 'idle', states, blend: 0.08 },
  });
  return { root, clips };
}
