import type { AnimationClip, Group, Object3D } from 'three';
import { ToyMaterial } from '../../../../../engine/world/toy.ts';
import { bonesFor, drawFigure, skinned } from '../../../../../tools/art/figure/figure.ts';
import { makeClips } from '../../../../../tools/art/figure/moves/clips.ts';
import { node, withExtras } from '../../../../../tools/art/nodes.ts';
import { PEOPLE } from '../../../art/people/model.ts';
import { LOOKS, type Who } from './looks.ts';
import { MOVES } from './moves.ts';

/** World units for one of the rig: people are 1.6 high here. */
export const SIZE = PEOPLE * 0.89;
/** Many people are seen at once, from far above: segments of the solids, and what may be left out of them. */
const DETAIL = 0.42;
const THIN = 0.008;

const material = new ToyMaterial();
material.name = 'toy';

/** Somebody's body with its bones. Whoever shows it plays the clips. */
export function makePerson(who: Who, ...more: Object3D[]): Group {
  const look = LOOKS[who];
  const shape = drawFigure(look, DETAIL);
  const { bones, skeleton, size } = bonesFor(look, shape, SIZE);
  const body = skinned('body', shape, skeleton, [material], SIZE);
  if (who !== 'hero') body.geometry.userData = { thin: THIN };
  // The others have a dark spot on the floor.
  if (who === 'hero') withExtras(body, { casts: true });
  const model = node(who, [0, 0, 0], body, bones.root, ...more);
  model.scale.set(...size);
  return model;
}

/** The moves of all people below a node. */
export const makePeopleClips = (root: Object3D): AnimationClip[] =>
  makeClips(MOVES, SIZE).map((clip) => {
    clip.tracks = clip.tracks.filter(({ name }) => root.getObjectByName(name.split('.')[0]!));
    return clip;
  });
