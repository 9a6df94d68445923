import { Group } from 'three';
import type { AnimatorExtras, NodeExtras } from '../../../../engine/world/extras.ts';
import { ToyMaterial } from '../../../../engine/world/toy.ts';
import { bonesFor, drawFigure, skinned } from '../../../../tools/art/figure/figure.ts';
import type { Look } from '../../../../tools/art/figure/Look.ts';
import { BONE, JOINT } from '../../../../tools/art/figure/rig.ts';
import { drawCrown } from '../../../../tools/art/figure/wear/hats.ts';
import { type Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { drawSpray } from './body/spray.ts';

/** How high the leader's crown hovers at least, how far it leans, and what room it needs. */
const CROWN = { height: 51, lean: 6, inside: 4, outside: 8.5, clear: 1 };

/**
 * The tree of a runner's model, as the game reads it: first the crown, then a holder with the body. The
 * body's last material is the patch for back sprays.
 */
export function makeRunner(name: string, look: Look, animator: AnimatorExtras): Group {
  const shape = drawFigure(look);
  const { bones, skeleton, size } = bonesFor(look, shape);

  const crown = skinned('crown', drawLeadersCrown(shape), skeleton, [toy('runner')]);
  crown.userData = { off: true } satisfies NodeExtras;
  const ownCorners = shape.indices.length;
  drawSpray(shape);
  const body = skinned('body', shape, skeleton, [toy('runner'), toy('spray')]);
  body.geometry.addGroup(0, ownCorners, 0);
  body.geometry.addGroup(ownCorners, shape.indices.length - ownCorners, 1);

  const holder = new Group();
  holder.name = 'holder';
  holder.scale.set(...size);
  holder.add(body, bones.root);

  const root = new Group();
  root.name = name;
  root.userData = { animator } satisfies NodeExtras;
  root.add(crown, holder);
  return root;
}

function toy(kind: 'runner' | 'spray'): ToyMaterial {
  const material = new ToyMaterial(undefined, { transparent: kind === 'spray' });
  material.name = `toy:${kind}`;
  return material;
}

/** The crown that hovers over the leader's head, clear of whatever he wears there. */
function drawLeadersCrown(runner: Shape): Shape {
  let height: number = CROWN.height;
  for (let at = 0; at < runner.positions.length; at += 3) {
    const [x, y, z] = runner.positions.slice(at, at + 3) as Point;
    const out = Math.hypot(x, z);
    if (out > CROWN.inside && out < CROWN.outside) height = Math.max(height, y + CROWN.clear);
  }
  const shape = new Shape();
  shape.skin = BONE.head;
  shape.at([0, height, JOINT.head[2]], [CROWN.lean, 0, 0], 1, () => drawCrown(shape));
  return shape;
}
