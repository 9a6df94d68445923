/*
 * Draws a looping scene in eighteen moments: a lady watches while a can sprays a dress on its
 * stand in three colours, in front of a room that is drawn once. The lady is prepared first, which
 * has to be awaited; after that each moment asks her and the spraying for their solids and draws
 * them together, so that they can cover each other. Dress, stand and can are built once for all
 * moments and copied to their places. Her skeleton is shared too, so her surface is taken right
 * after each pose.
 */
import { MathUtils, Matrix4 } from 'three';
import { CARD, cardCamera, cardFiles } from '../../../../tools/art/card.ts';
import { drawPicture, type Pixels } from '../../../../tools/art/pictures.ts';
import type { Made } from '../../../../tools/art/recipe.ts';
import { drawPortrait, drawTogether, type Sitter } from '../../../../tools/art/shape/portrait.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball } from '../../../../tools/art/shape/solids.ts';
import { addPart, surfaceOf } from '../../../../tools/art/shape/surface.ts';
import { makeBody } from '../models/figure/body.ts';
import { makeHead } from '../models/figure/heads.ts';
import { POSES } from '../models/figure/poses.ts';
import { blend, makeSkeleton, type Pose, pose, SCALE } from '../models/figure/skeleton.ts';
import { makeGarment } from '../models/garments/index.ts';
import { worn } from '../models/meshes.ts';
import { COLOURS, colourPixels, patterned, SIZE } from '../models/pictures/fabrics.ts';
import { patternPixels } from '../models/pictures/patterns.ts';
import { standSet, sunPanel } from '../models/room/room.ts';
import { makeForm } from '../models/room/stand.ts';
import { makeSprayCan, SPRAY_POINT } from '../models/tools/tools.ts';

// A customer looks on while her next dress gets one colour after the other. Lengths are centimetres.

const DRESS = { id: 7, colours: [1, 7, 4], x: 34, y: 24, z: 30 };
const LADY = { head: 1, outfit: 3, colour: 4, pattern: 4, x: -28, turned: 12 };
const MOMENTS = 18;
const LASTS = 120;
/**
 * 18 moments for three colours make 6 for each.
 */
const EACH = MOMENTS / DRESS.colours.length;
/** How far the can goes to the sides, and where it is before the dress. */
const SPRAY = { wide: 13, before: 16 };

const camera = cardCamera(17, 2000);
camera.position.set(-16, 128, 330);
camera.lookAt(-16, 122, 0);

const at = (x: number, y: number, z: number) => new Matrix4().makeTranslation(x, y, z);
/**
 * The place is worked into a new shape, because the same source is placed again in the next
 * moment.
 */
const placed = (shape: Shape, place: Matrix4): Shape => {
  const copy = new Shape();
  addPart(copy, shape, place);
  return copy;
};
const fabric = (data: Uint8Array): Pixels => ({ width: SIZE, height: SIZE, data });

export async function make(): Promise<Made> {
  const lady = await makeLady();
  const moments = Array.from({ length: MOMENTS }, (_, moment) =>
    drawTogether([...lady(moment), ...spraying(moment)], camera, CARD.width, CARD.height),
  );
  const room = drawPortrait(sunPanel(standSet()), camera, CARD.width, CARD.height);
  const wall = '<rect width="100%" height="100%" fill="#e4cdf2"/>';
  return cardFiles({ world: [wall, room], moments, lasts: LASTS });
}

/** She breathes, and lifts a hand to her cheek. */
async function makeLady(): Promise<(moment: number) => Sitter[]> {
  const { bones, skeleton } = makeSkeleton();
  bones.head.scale.setScalar(0.9);
  const { skin, hair, face, drawing } = makeHead(LADY.head);
  const { cloth, trims } = makeGarment(LADY.outfit);
  const look = patterned(colourPixels(LADY.colour), await patternPixels(LADY.pattern));
  const faces = await drawPicture(drawing, 2);
  // Joy lies below calm in the picture of her faces.
  const joy = makeHead(LADY.head).face;
  // The uvs are pairs, so the odd entries run down the picture; half a picture further lies the
  // other face. It is done on the face of a second head, and the calm one keeps its own.
  for (let nth = 1; nth < joy.uvs.length; nth += 2) joy.uvs[nth]! += 0.5;
  // The third entry tells when a part is drawn: false while she is calm, true while she is glad,
  // and without one in every moment.
  const parts: [Shape, Pixels?, boolean?][] = [
    [makeBody()],
    [skin],
    [hair],
    [face, faces, false],
    [joy, faces, true],
    [cloth, fabric(look)],
    [trims],
  ];
  const meshes = parts.map(([shape, wears, smiles]) => {
    const mesh = worn('', shape, skeleton, undefined, { uv: true });
    mesh.add(bones.root);
    return { mesh, wears, smiles };
  });
  // Read from the right: model units become centimetres, then she is turned on the spot, then
  // moved aside. Turning after the move would swing her round the middle of the scene.
  const place = at(LADY.x, 0, 0)
    .multiply(new Matrix4().makeRotationY(MathUtils.degToRad(LADY.turned)))
    .multiply(new Matrix4().makeScale(1 / SCALE, 1 / SCALE, 1 / SCALE));
  return (moment) => {
    // Goes from 0 at moment 0 to 1 at moment 9 and back towards 0, so the last moment leads into
    // the first.
    const sway = 0.5 - 0.5 * Math.cos((moment / MOMENTS) * 2 * Math.PI);
    // Each finished colour pleases her.
    const isGlad = (moment + 1) % EACH < 2;
    pose(bones, blend(POSES.model as Pose, POSES.charm as Pose, 0.2 * sway));
    // Posing changes the bones themselves; their world matrices have to follow before the surface
    // is taken from the meshes.
    bones.root.updateMatrixWorld(true);
    return meshes
      .filter(({ smiles }) => smiles === undefined || smiles === isGlad)
      .map(({ mesh, wears }) => ({ shape: placed(surfaceOf(mesh), place), wears }));
  };
}

const dress = makeGarment(DRESS.id);
const form = makeForm();
const { bottle, fittings } = makeSprayCan();
/** From where to where the dress goes: in its picture, and over the floor. */
const rows = dress.cloth.uvs.filter((_, nth) => nth % 2);
const heights = dress.cloth.positions.filter((_, nth) => nth % 3 === 1);
/**
 * Needs at least one number: reducing an empty list without a start value throws.
 */
const span = (list: number[]) => ({
  least: list.reduce((least, each) => Math.min(least, each)),
  most: list.reduce((most, each) => Math.max(most, each)),
});
const [rowOf, heightOf] = [span(rows), span(heights)];

/** The dress, the can before it, and the mist between them. */
function spraying(moment: number): Sitter[] {
  const nth = Math.floor(moment / EACH);
  const share = (moment % EACH) / EACH;
  // For the first colour nth − 1 is −1, which `at` takes as the last entry. The loop thus begins
  // with the colour it ended on.
  const [before, now] = [DRESS.colours.at(nth - 1)!, DRESS.colours[nth]!];
  const place = at(DRESS.x, DRESS.y, DRESS.z);
  // Two full swings for each colour. With 6 moments the sides are 0, 11.3, −11.3, 0, 11.3 and
  // −11.3.
  const side = Math.sin(share * 4 * Math.PI) * SPRAY.wide;
  const high = heightOf.most + (heightOf.least - heightOf.most) * share;
  const [x, y, z] = SPRAY_POINT as [number, number, number];
  // Taking off the spray point puts the nozzle, not the can's origin, at this side and height,
  // where the mist is placed as well.
  const can = place.clone().multiply(at(side - x, high - y, SPRAY.before - z));
  const paint = fabric(colourPixels(now));
  return [
    { shape: placed(dress.cloth, place), wears: half(before, now, share) },
    { shape: placed(dress.trims, place) },
    { shape: placed(form, place) },
    { shape: placed(bottle, can), wears: paint },
    { shape: placed(fittings, can) },
    { shape: placed(mist(now, moment), place.clone().multiply(at(side, high, SPRAY.before))) },
  ];
}

/** A fabric that has its new colour down to a share of the dress. */
function half(before: number, now: number, share: number): Pixels {
  const [old, fresh] = [colourPixels(before), colourPixels(now)];
  // The share counts from the least row, while the can sinks from the greatest height; both start
  // at the top of the dress. The share stops at 5/6, and the next moment shows the colour whole as
  // the one before.
  const edge = (rowOf.least + (rowOf.most - rowOf.least) * share) * SIZE;
  for (let row = 0; row < SIZE; row++) {
    // A soft border of 40 rows: 20 rows above the edge the new colour is full, on the edge it is
    // half, 20 rows below there is none.
    const covered = Math.min(1, Math.max(0, (edge - row) / 40 + 0.5));
    for (let nth = row * SIZE * 4; nth < (row + 1) * SIZE * 4; nth++)
      old[nth] = old[nth]! + (fresh[nth]! - old[nth]!) * covered;
  }
  return fabric(old);
}

function mist(colour: number, moment: number): Shape {
  const shape = new Shape();
  for (let nth = 0; nth < 14; nth++) {
    // 2.4 radians are about 137.5 degrees, the golden angle, which keeps the drops from lining up
    // in spokes. Each moment turns them all by one radian more. Nothing is random, so the same
    // moment gives the same mist.
    const angle = nth * 2.4 + moment;
    // From 1.5 to 8.5: drop 3 in moment 2 has (21 + 10) % 8 = 7 and lies 8.5 out.
    const out = 1.5 + ((nth * 7 + moment * 5) % 8);
    ball(
      shape,
      [Math.cos(angle) * out, Math.sin(angle) * out, (nth % 5) - 6],
      0.5 + (nth % 3) * 0.35,
      COLOURS[colour]!,
      {
        seg: 7,
        rings: 5,
      },
    );
  }
  return shape;
}
