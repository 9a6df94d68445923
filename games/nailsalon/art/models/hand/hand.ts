import { Matrix4, Mesh, MeshBasicMaterial, Skeleton, SkinnedMesh } from 'three';
import { materialNamed, withExtras } from '../../../../../tools/art/nodes.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { drawNail } from '../nail/drawNail.ts';
import type { Prefab } from '../Prefab.ts';
import { drawCreases } from './creases.ts';
import { drawHand } from './drawHand.ts';
import { FINGERS } from './fingers.ts';
import { makeBracelet, makeRing } from './jewels.ts';
import { FINGER_BONES, makeBones, nailName } from './rig.ts';

/** Steps between the middle of the hand and its edge: one finger fills the screen. */
const STEPS = 2 ** 14;
const RING_FINGER = 3;

/** The hand with its bones, its own nails and its jewels. It lies flat in centimetres until its moves take it. */
export async function make(): Promise<Prefab> {
  const bones = makeBones();
  const material = new MeshBasicMaterial({ name: 'toy:skin' });
  material.userData = { picture: await drawCreases() };
  const geometry = drawHand().geometry({ uv: true });
  geometry.userData = { steps: STEPS };
  const hand = new SkinnedMesh(geometry, material);
  hand.name = 'Hand';
  hand.add(bones[0]!);
  bones[0]!.updateMatrixWorld(true);
  hand.bind(new Skeleton(bones), new Matrix4());
  bones[FINGER_BONES[RING_FINGER]![0]!]!.add(makeRing(RING_FINGER));
  bones.at(-1)!.add(makeBracelet());

  const nail = new Shape();
  drawNail(nail, 'fang');
  const plate = nail.geometry({ uv: true });
  FINGERS.forEach((_, nth) => {
    const bed = hand.getObjectByName(nailName(nth))!;
    const own = new Mesh(plate, materialNamed('toy:nail'));
    own.name = 'nail';
    bed.add(withExtras(own, { casts: true }));
    withExtras(bed, { scripts: [{ is: 'NailBed', with: { finger: nth + 1 } }] });
  });
  return { root: withExtras(hand, { casts: true }), clips: [] };
}
