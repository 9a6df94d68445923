import type { Object3D } from 'three';
import { ToyMaterial } from '../../../../../engine/world/toy.ts';
import { bonesFor, drawFigure, SCALE, skinned } from '../../../../../tools/art/figure/figure.ts';
import type { Look } from '../../../../../tools/art/figure/Look.ts';
import { makeClips } from '../../../../../tools/art/figure/moves/clips.ts';
import { node, withExtras } from '../../../../../tools/art/nodes.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import type { Prefab } from '../Prefab.ts';
import { CUSTOMERS } from './customers.ts';
import { drawNails } from './hands.ts';
import { CUSTOMER_MOVES } from './moves.ts';

/** Customers are seen from near. */
const DETAIL = 1.1;

/** The customers: each is a body and the clothes that go with it, which move alike. So do the nails, for all of them. */
export function make(): Prefab {
  const bodies = CUSTOMERS.map(({ body }, nth) =>
    moving(`Woman00${nth + 1}`, body, drawFigure(body, DETAIL)),
  );
  const clothes = CUSTOMERS.map(({ body, clothes }, nth) => {
    const shape = new Shape();
    shape.detail = DETAIL;
    for (const wear of clothes) wear(shape, body);
    return moving(`Clothes00${nth + 1}`, body, shape);
  });
  const nails = new Shape();
  drawNails(nails);
  const root = node('player', [0, 0, 0], ...bodies, ...clothes, moving('Nails', CUSTOMERS[0]!.body, nails));
  const clips = makeClips(CUSTOMER_MOVES, SCALE);
  // Moves know all bones; customers don't have them all.
  for (const clip of clips)
    clip.tracks = clip.tracks.filter(({ name }) => root.getObjectByName(name.split('.')[0]!));
  return { root, clips };
}

function moving(name: string, look: Look, shape: Shape): Object3D {
  const { bones, skeleton, size } = bonesFor(look, shape);
  const material = new ToyMaterial();
  material.name = 'toy';
  const mesh = withExtras(skinned('mesh', shape, skeleton, [material]), { casts: true });
  // The game puts and sizes the node itself.
  const holder = node('holder', [0, 0, 0], mesh, bones.root);
  holder.scale.set(...size);
  return withExtras(node(name, [0, 0, 0], holder), {
    off: true,
    animator: { first: 'idle', comesIn: true, states: { In: { loop: false } } },
  });
}
