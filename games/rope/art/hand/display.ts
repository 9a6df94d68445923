/*
 * Makes open hands for display: makeStandHand builds one, with a material of the caller's if there
 * is one, and makeDressedHands builds one for each entry of DRESSED. There the glove's picture is
 * drawn, packed as a JPEG into the material's `userData`, and written out with the prefab; the
 * files of all hands are merged into one result.
 */
import sharp from 'sharp';
import { MeshBasicMaterial } from 'three';
import { node } from '../../../../tools/art/nodes.ts';
import { drawPicture } from '../../../../tools/art/pictures.ts';
import type { Made } from '../../../../tools/art/recipe.ts';
import type { PrefabName } from '../../load/_AllPrefabsNames.ts';
import { fileOf, type Prefab, writePrefab } from '../prefabs.ts';
import { bendHand, CURLS, gloveMesh, makeHandBones } from './bones.ts';
import { drawGlove } from './glove.ts';
import { glovePictures } from './pictures.ts';

/** An open hand without an arm, as it stands in the shop, where its glove gets its picture. */
export function makeStandHand(name = 'StandHand', material?: MeshBasicMaterial): Prefab {
  const bones = makeHandBones();
  const glove = gloveMesh('StandHand_1', drawGlove(), bones);
  if (material) glove.material = material;
  bendHand(bones, CURLS.open, 0);
  // The forearm stands beside the mesh and brings all other bones with it as its descendants.
  return { root: node(name, [0, 0, 0], glove, bones.forearm!) };
}

/** Hands that have their gloves on already, and whose pictures those are. */
const DRESSED: Partial<Record<PrefabName, string>> = {
  Dots_Color: '2dots_Pattern',
  Stripes_Color: '3stripes_Pattern',
  Chacker_Color: '4checker_Pattern',
  Target_Color: '5target_Pattern',
  Spooky_Color: '6ghost_Pattern',
  Jelly_Color: '7jelly_Pattern',
  Flame_Color: '8flame_Pattern',
  Candy_Color: '9candy_Pattern',
};

export async function makeDressedHands(): Promise<Made> {
  const pictures = glovePictures();
  const files = Object.entries(DRESSED).map(async ([name, picture]) => {
    const { data, width, height } = await drawPicture(pictures[picture]!, 1);
    // Each hand needs a material of its own, since the picture hangs on it and the hands are made
    // concurrently.
    const material = new MeshBasicMaterial({ name: 'toy:glove' });
    // Raw pixels carry no header, so sharp has to be told their size and four channels.
    material.userData.picture = await sharp(data, { raw: { width, height, channels: 4 } })
      .jpeg()
      .toBuffer();
    return writePrefab(fileOf(name as PrefabName), makeStandHand(name, material));
  });
  return Object.assign({}, ...(await Promise.all(files))) as Made;
}
