import type { Group, KeyframeTrack, Object3D } from 'three';
import type { AnimatorExtras, BodyExtras } from '../../../../engine/world/extras.ts';
import { ToyMaterial } from '../../../../engine/world/toy.ts';
import { bonesFor, drawFigure, skinned } from '../../../../tools/art/figure/figure.ts';
import type { Look } from '../../../../tools/art/figure/Look.ts';
import { makeClips } from '../../../../tools/art/figure/moves/clips.ts';
import { EXTRA_BONES, makeBones } from '../../../../tools/art/figure/rig.ts';
import { meshOf, node, withExtras } from '../../../../tools/art/nodes.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { friendSign, helpSign, warning } from '../effects/signs.ts';
import { casting, type Prefab, thinned } from '../prefabs.ts';
import { drawPopper } from '../props/popper.ts';
import { LOOKS, type PersonName } from './looks.ts';
import { MOVES } from './moves/moves.ts';
import { FIGURE } from './size.ts';

type States = NonNullable<AnimatorExtras['states']>;

interface Role {
  /** The game's names for moves, and the clips that show them. */
  states: States;
  first: string;
  has?: 'popper' | 'heart';
  body: BodyExtras;
}

/** Those who walk go where their game puts them; those who stand can lose their footing. */
const WALKS: BodyExtras = { kinematic: true, friction: 0.8 };
const STANDS: BodyExtras = { friction: 0.9, angularDamping: 0.6 };

const caught: States = { 'Under attack': { clip: 'hooked' }, flung: {} };
const walker = (idle: string, run: string): Role => ({
  states: { idle: { clip: idle }, run: { clip: run }, attack: { clip: 'punch' }, ...caught },
  first: 'idle',
  body: WALKS,
});
const shooter: Role = {
  states: {
    qidle: { clip: 'lookRound' },
    qTurn: { clip: 'aim', loop: false },
    attack: { clip: 'punch' },
    'Take the shot': { clip: 'recoil', loop: false },
    idle: { clip: 'flung' },
    ...caught,
  },
  first: 'qidle',
  has: 'popper',
  body: STANDS,
};
const friend: Role = {
  states: {
    idle: { clip: 'wave' },
    Turn: { clip: 'help' },
    run: { clip: 'stroll' },
    'Take the shot': { clip: 'scared' },
    ...caught,
  },
  first: 'idle',
  has: 'heart',
  body: WALKS,
};

export const ROLES: Record<PersonName, Role> = {
  Agent: shooter,
  Terriest: shooter,
  man: walker('swagger', 'stomp'),
  Coah: walker('restless', 'stomp'),
  Ninja: walker('swagger', 'sprint'),
  Woman: friend,
  Cop: friend,
};

/** Segments of the solids against what they ask for: ten people may be seen at once, and their shadows. */
const DETAIL = 0.57;

/** Signs look to −z; on somebody they look where he does. */
function ahead<Sign extends Object3D>(sign: Sign): Sign {
  sign.rotation.y = Math.PI;
  return sign;
}

/** What others bump against: a little slimmer than a person, with a flat foot to stand on. */
const BULK = { width: 0.62, height: 1.72, depth: 0.5 };

/** Somebody who looks to +z, with all that the game finds on him by name. */
export function makePerson(name: PersonName, clips: string): Group {
  const look: Look = LOOKS[name];
  const { states, first, has, body } = ROLES[name];
  const shape = drawFigure(look, DETAIL);
  const { bones, skeleton, size } = bonesFor(look, shape, FIGURE);
  const [width, height] = size;

  const toy = new ToyMaterial();
  toy.name = 'toy';
  const model = thinned(skinned('body', shape, skeleton, [toy], FIGURE));
  const figure = node('GameObject', [0, 0, 0], casting(model), bones.root);
  figure.scale.set(...size);
  withExtras(figure, { animator: { clips, first, states, blend: 0.14 } });

  const root = withExtras(node(name, [0, 0, 0], figure), {
    collider: {
      shape: 'box',
      size: [BULK.width * width, BULK.height * height, BULK.depth * width],
      at: [0, (BULK.height * height) / 2, 0],
    },
    body,
  });
  if (has === 'popper') {
    const popper = thinned(meshOf('Rifle', new Shape().at([0, 0, 0], [0, 0, 0], 1, drawPopper), 'toy'));
    popper.position.set(-0.3 * FIGURE, -3 * FIGURE, 0.6 * FIGURE);
    popper.rotation.x = Math.PI / 2;
    bones.handR.add(popper);
    root.add(ahead(warning([0, 2.02 * height, 0], 0.8)));
  }
  if (has === 'heart') {
    root.add(ahead(friendSign([0, 2.75 * height, 0], 0.9)), ahead(helpSign([0, 1.55 * height, 0])));
  }
  return root;
}

const NOT_WORN = EXTRA_BONES.filter((bone) => bone !== 'hair');

/** The moves of everybody, for a file of their own. */
export function makeMoves(): Prefab {
  const bones = makeBones();
  for (const bone of Object.values(bones)) bone.position.multiplyScalar(FIGURE);
  const clips = makeClips(MOVES, FIGURE);
  // Of all that may hang loose on a figure, people here have only hair and ribbons.
  const isWorn = ({ name }: KeyframeTrack) => !NOT_WORN.some((bone) => name.startsWith(`${bone}.`));
  for (const clip of clips) clip.tracks = clip.tracks.filter(isWorn);
  for (const bone of NOT_WORN) bones[bone].removeFromParent();
  return { root: node('moves', [0, 0, 0], bones.root), clips };
}
