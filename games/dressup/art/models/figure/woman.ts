import { Group, type Material, type Object3D, type Skeleton } from 'three';
import { ToyMaterial } from '../../../../../engine/world/toy.ts';
import { materialNamed, node, withExtras } from '../../../../../tools/art/nodes.ts';
import { drawPicture, encodeJpeg } from '../../../../../tools/art/pictures.ts';
import { makeCompanion } from '../cloth/companions.ts';
import { GARMENTS, makeGarment } from '../garments/index.ts';
import { JEWELLERY, makeJewel } from '../jewels/jewellery.ts';
import { worn } from '../meshes.ts';
import { colourPixels, patterned, SIZE } from '../pictures/fabrics.ts';
import { patternPixels } from '../pictures/patterns.ts';
import { makeBody, makeShoes } from './body.ts';
import { HEADS, makeHead } from './heads.ts';
import { makeSkeleton } from './skeleton.ts';

/** Of the pictures that she wears; more can't be told apart. */
const QUALITY = 86;
/** Her surface may move by this share of a part's size where that saves triangles. */
const THIN = 0.003;
/** Locks lie over one another, and throw her head's shadow. */
const THIN_HAIR = 0.005;
/** What is so small throws no shadow that anybody would miss. */
const SMALL = { casts: false, thin: THIN };
/** The head is modelled large and worn smaller: a young adult, not a child. */
const HEAD_SIZE = 0.9;

const named = (name: string, ...parts: Object3D[]): Group =>
  Object.assign(new Group(), { name }).add(...parts);

async function headNamed(name: string, number: number, skeleton: Skeleton): Promise<Object3D> {
  const { skin, hair, face, drawing } = makeHead(number);
  const painted = Object.assign(new ToyMaterial(), { name: 'toy:lady' });
  painted.userData = { picture: await encodeJpeg(await drawPicture(drawing, 2), QUALITY) };
  return named(
    name,
    worn('head', skin, skeleton, undefined, SMALL),
    worn('hair', hair, skeleton, materialNamed('toy:hair'), { thin: THIN_HAIR }),
    worn('face', face, skeleton, painted, { uv: true, casts: false }),
  );
}

/** What she has on when the game opens: nobody's target, and not white. */
const FIRST_LOOK = { outfit: 1, colour: 7, pattern: 4 };

async function clothOf(id: number): Promise<Material> {
  if (id !== FIRST_LOOK.outfit) return materialNamed('toy:painted');
  const data = patterned(colourPixels(FIRST_LOOK.colour), await patternPixels(FIRST_LOOK.pattern));
  const picture = await encodeJpeg({ width: SIZE, height: SIZE, data }, QUALITY);
  return Object.assign(new ToyMaterial(), { name: 'toy:painted', userData: { picture } });
}

async function outfitNamed(name: string, id: number, skeleton: Skeleton): Promise<Object3D> {
  const { cloth, trims } = makeGarment(id);
  const { with: companion } = GARMENTS[id - 1]!;
  const outfit = named(
    name,
    worn('yifu', cloth, skeleton, await clothOf(id), { uv: true }),
    worn('trims', trims, skeleton, undefined, SMALL),
  );
  if (companion) outfit.add(worn(companion, makeCompanion(companion), skeleton));
  return outfit;
}

/** The customer, with all that she may wear. The game shows one of each kind. */
export async function makeWoman(): Promise<Object3D> {
  const { bones, skeleton } = makeSkeleton();
  bones.head.scale.setScalar(HEAD_SIZE);
  const heads = await Promise.all(HEADS.map((_, at) => headNamed(`renwu_tou${at + 1}`, at + 1, skeleton)));
  const woman = node('MM2', [0, 0, 0], bones.root, ...heads);
  woman.add(
    ...(await Promise.all(GARMENTS.map((_, at) => outfitNamed(`renwu${at + 1}`, at + 1, skeleton)))),
    ...JEWELLERY.map((_, at) =>
      named(`sp${at + 1}`, worn('jewel', makeJewel(at + 1), skeleton, undefined, SMALL)),
    ),
  );
  woman.add(
    named('renwu', worn('renwu 1', makeBody(), skeleton)),
    worn('xiezi', makeShoes(), skeleton, undefined, { thin: THIN }),
  );
  const once = ['jin', 'tui', 'skdj', 'lddj', 'cuo', 'duojiao', 'dui', 'ye'];
  return withExtras(woman, {
    scripts: [{ is: 'Face' }],
    animator: {
      first: 'standby',
      states: Object.fromEntries(once.map((name) => [name, { loop: false }])),
      blend: 0.14,
      comesIn: true,
    },
  });
}
