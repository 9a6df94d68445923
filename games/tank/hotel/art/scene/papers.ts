/*
 * Paints a striped JPEG for each look and hangs it on a flat sheet that fits a room's back wall.
 * paintPapers has to finish before walls or samples are made, because they take their materials
 * from the map that it fills. A missing one raises no error: three.js then gives the mesh a
 * default material.
 */
import sharp from 'sharp';
import { Mesh, MeshLambertMaterial, type Object3D } from 'three';
import { drawPicture } from '../../../../../tools/art/pictures.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { STANDING } from '../../../art/materials.ts';
import { HIGH, INSIDE, SKIRTING } from '../house/walls.ts';
import type { Spot } from '../plan/Spot.ts';
import { LOOK_NAMES, LOOKS, type LookName } from '../rooms/looks.ts';
import { group, hidden } from './places.ts';

// Wallpapers are pictures: the game hangs them on the back wall of a room that gets a new look.

const [WIDE, TALL] = [256, 48];

const papers = new Map<LookName, MeshLambertMaterial>();

/** Paints all wallpapers. */
export async function paintPapers(): Promise<void> {
  for (const look of LOOK_NAMES) {
    const material = new MeshLambertMaterial({ name: STANDING });
    material.userData = { picture: await paint(look) };
    papers.set(look, material);
  }
}

async function paint(look: LookName): Promise<Uint8Array> {
  const [one, other] = LOOKS[look].paper;
  // Fifteen is odd, so both ends of the wall get the same colour, `other`. A stripe is about 17.07
  // wide, and the extra 0.5 runs under the next one so that no gap shows.
  const stripe = WIDE / 15;
  const stripes = Array.from(
    { length: 15 },
    (_, nth) =>
      `<rect x="${nth * stripe}" width="${stripe + 0.5}" height="${TALL}" fill="${nth % 2 ? one : other}"/>`,
  );
  const { data, width, height } = await drawPicture(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDE}" height="${TALL}">${stripes.join('')}</svg>`,
    1,
  );
  // Raw pixels carry no size, so sharp must be told it. JPEG has no alpha, and 4:4:4 keeps the
  // colours at full resolution, so that the stripes' edges don't smear.
  return sharp(data, { raw: { width, height, channels: 4 } })
    .removeAlpha()
    .jpeg({ quality: 88, chromaSubsampling: '4:4:4' })
    .toBuffer();
}

const sheet = (() => {
  const { half } = INSIDE;
  const shape = new Shape();
  shape.begin();
  const corner = (x: number, y: number, u: number, v: number) => shape.point(x, y, 0, '#ffffff', [u, v]);
  // v is 1 at the skirting and 0 at the top: it counts downwards, like the rows of a picture.
  shape.quad(
    corner(-half, SKIRTING, 0, 1),
    corner(half, SKIRTING, 1, 1),
    corner(half, HIGH - 0.02, 1, 0),
    corner(-half, HIGH - 0.02, 0, 0),
  );
  shape.end({ flat: true });
  return shape.geometry({ uv: true });
})();

/**
 * All papers share one sheet, so changing its geometry for one room would change it for all.
 */
function papered(name: string, look: LookName): Mesh {
  const mesh = new Mesh(sheet, papers.get(look));
  mesh.name = name;
  return mesh;
}

/** The inside of a room's back wall, with the paper of a new room. */
export function makePaperedWall([x, z]: Spot): Object3D {
  const wall = papered('paper', 'camp');
  wall.position.set(x, 0, z - INSIDE.back);
  return wall;
}

/** A sample of each better look's wallpaper. They are numbered from 2 on. */
export const makeSamples = (): Object3D =>
  hidden(
    group(
      'NeiWall',
      ...LOOK_NAMES.slice(1).map((look, nth) => group(`WallTexture${nth + 2}`, papered('sample', look))),
    ),
  );
