import sharp from 'sharp';
import { AnimationClip, AnimationMixer, Matrix4, type Mesh, PerspectiveCamera, Vector3 } from 'three';
import { clone } from 'three/addons/utils/SkeletonUtils.js';
import type { Made } from '../../../../../tools/art/recipe.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { addPart, surfaceOf } from '../../../../../tools/art/shape/surface.ts';
import { make as makeCustomers } from '../people/people.ts';
import { drawRoom, SALON_SCALE } from '../salon/salon.ts';
import { type Finish, SalonPicture } from './SalonPicture.ts';

/** Its lower edge lies on the stage's. The view is made for `SEEN`; above it, the tallest phones show more wall. */
const [WIDE, SEEN, HIGH] = [720, 1600, 1920];
/** Who stands where behind the counter, in units, and at which moment of her waiting. */
const PEOPLE = [
  { number: 2, x: -0.31, z: -0.05, moment: 2.3 },
  { number: 1, x: 0, z: 0, moment: 0 },
  { number: 3, x: 0.31, z: -0.05, moment: 1.1 },
];
const FINISHES: [keyof ReturnType<typeof drawRoom>, Finish][] = [
  ['far', 'matte'],
  ['shining', 'light'],
  ['bottles', 'gloss'],
  ['front', 'matte'],
  ['jars', 'gloss'],
];

/** What players see while the game loads: the salon with all its customers. */
export async function make(): Promise<Made> {
  const camera = new PerspectiveCamera(34, WIDE / SEEN, 0.1, 50);
  camera.position.set(0, 0.62, 3.25);
  camera.lookAt(0, 0.65, 0);
  camera.setViewOffset(WIDE, SEEN, 0, SEEN - HIGH, WIDE, HIGH);
  const picture = new SalonPicture(camera, WIDE, HIGH, new Vector3(-1.6, 2.2, 4.2));
  const room = drawRoom();
  const size = new Matrix4().makeScale(SALON_SCALE, SALON_SCALE, SALON_SCALE);
  for (const [part, finish] of FINISHES) {
    const shape = new Shape();
    addPart(shape, room[part], size);
    picture.add(shape, { finish });
  }
  for (const mesh of standingCustomers()) picture.add(surfaceOf(mesh), { finish: 'matte' });
  const { data } = picture.finish();
  const file = await sharp(data, { raw: { width: WIDE, height: HIGH, channels: 4 } })
    .flatten({ background: '#ffa6c3' })
    .webp({ quality: 84, effort: 6 })
    .toBuffer();
  return { 'res/image/loading.jpg': file };
}

function standingCustomers(): Mesh[] {
  const { root, clips } = makeCustomers();
  const idle = clips.find(({ name }) => name === 'idle')!;
  const shown = PEOPLE.flatMap(({ number, x, z, moment }) =>
    [`Woman00${number}`, `Clothes00${number}`, 'Nails'].map((name) => {
      const part = clone(root.getObjectByName(name)!);
      root.add(part);
      part.position.set(x, 0, z);
      const mixer = new AnimationMixer(part);
      // Not every customer has every bone.
      const own = idle.tracks.filter(({ name }) => part.getObjectByName(name.split('.')[0]!));
      mixer.clipAction(new AnimationClip('idle', idle.duration, own)).play();
      mixer.setTime(moment);
      return part.getObjectByName('mesh') as Mesh;
    }),
  );
  root.updateMatrixWorld(true);
  return shown;
}
