/*
 * Renders small pictures of furnished rooms for levels 2 and 3 and hands them back as encoded
 * images under their file names. One camera serves them all, while each look gets a Shape of its
 * own, filled by drawRoom and then turned into pixels. The place of a look in its level's list
 * becomes the style number in the file name, so reordering that list changes which picture a name
 * stands for.
 */
import { PerspectiveCamera } from 'three';
import { encodePicture } from '../../../../../tools/art/pictures.ts';
import type { Recipe } from '../../../../../tools/art/recipe.ts';
import { drawPortrait } from '../../../../../tools/art/shape/portrait.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { box } from '../../../../../tools/art/shape/solids.ts';
import { lookFile } from '../../screens/files.ts';
import { drawFloor, drawRug } from '../house/flat.ts';
import { drawWall, HIGH } from '../house/walls.ts';
import { THEMES } from '../inks.ts';
import { CELL, room } from '../plan/rooms.ts';
import { drawBed } from '../rooms/beds.ts';
import { drawCorner, ON_WALL } from '../rooms/decor.ts';
import { LOOKS, type LookName, looksOf } from '../rooms/looks.ts';
import { drawBasket, drawTable } from '../rooms/things.ts';

/** Pixels of a picture: one and a half for each unit of its cell. */
const [WIDE, HIGH_PIXELS] = [234, 192];
const HALF = CELL / 2;
/** Stripes of the wallpaper. */
const STRIPES = 15;

function makeCamera(): PerspectiveCamera {
  // The aspect is that of the picture, 234 to 192, so the room is not stretched.
  const camera = new PerspectiveCamera(26, WIDE / HIGH_PIXELS, 1, 40);
  camera.position.set(0, 8.4, 8.2);
  camera.lookAt(0, 0.1, -0.05);
  return camera;
}

function drawRoom(look: LookName): Shape {
  const shape = new Shape();
  const { rug, paper } = LOOKS[look];
  const { wall, floor } = THEMES.zone1;
  drawFloor(shape, [0, 0, CELL, CELL], floor, { tile: 1.4, planks: true });
  drawWall(shape, [-HALF, -HALF, HALF, -HALF], wall);
  // Side walls join the one at the back. The front, at positive z, stays open because the camera
  // looks in from there.
  for (const x of [-HALF, HALF]) drawWall(shape, [x, -HALF, x, HALF], wall);
  const stripe = (CELL - 0.3) / STRIPES;
  for (let at = 0; at < STRIPES; at++) {
    // Centres the stripes: number 0 lies seven widths to the left, number 7 at 0 and number 14
    // seven to the right. The count is odd, so both ends get the same paper.
    const x = (at - (STRIPES - 1) / 2) * stripe;
    box(shape, [x, HIGH / 2, -HALF + 0.14], [stripe, HIGH - 0.06, 0.02], 0, paper[at % 2]!, { steps: 0 });
  }
  drawRug(shape, [0.45, 0.55], 0.78, rug);
  const { corner, props } = room('', [0, 0], 'right');
  // The cast hides a need from the compiler: the look must have an entry in ON_WALL, which is
  // called below.
  const better = look as keyof typeof ON_WALL;
  drawCorner(shape, better, corner);
  shape.at([0, 0, -2.05], [0, 0, 0], 1, () => ON_WALL[better](shape));
  const things = { basket: drawBasket, table: drawTable, bed: drawBed };
  for (const { name, at } of props)
    shape.at([at[0], 0, at[1]], [0, 0, 0], 1, () =>
      name === 'basket' ? things.basket(shape, true) : things[name](shape, look, true),
    );
  return shape;
}

/** Better rooms as the choice of looks shows them, by level and by the looks' order. */
export const lookPictures: Recipe = {
  name: 'looks of rooms',
  from: [],
  async make() {
    const camera = makeCamera();
    const pictures = ([2, 3] as const).flatMap((level) =>
      looksOf(level).map(async (look, style) => {
        const drawn = drawPortrait(drawRoom(look), camera, WIDE, HIGH_PIXELS);
        return [lookFile(level, style), await encodePicture(drawn)] as const;
      }),
    );
    return Object.fromEntries(await Promise.all(pictures));
  },
};
