import { PerspectiveCamera, Vector3 } from 'three';
import { encodePhoto, type Pixels } from '../../../../../tools/art/pictures.ts';
import type { Made } from '../../../../../tools/art/recipe.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { BOARDS, drawBoardPicture } from '../pictures/boards.ts';
import { CARD, drawBoard, drawSamples, FILE } from '../tools/boards.ts';
import { DRILLS, drawBit, drawHandle } from '../tools/drills.ts';
import { SalonPicture } from './SalonPicture.ts';

/** Size of a cell of the shop, in design units, and pixels for each. */
const [WIDE, HIGH, DENSITY] = [200, 150, 2];
/** Degrees from upright: working ends point to the upper right, so that the lower right corner stays free. */
const TURNED = -52;

/** A tool from above; so many centimetres fit in from top to bottom. */
function drawTool(size: number, draw: (picture: SalonPicture) => void): Promise<Uint8Array> {
  const camera = new PerspectiveCamera(12, WIDE / HIGH, 0.1, 500);
  const far = size / 2 / Math.tan((6 * Math.PI) / 180);
  camera.position.set(0, far, 0);
  camera.up.set(0, 0, -1);
  camera.lookAt(new Vector3());
  const picture = new SalonPicture(camera, WIDE * DENSITY, HIGH * DENSITY);
  draw(picture);
  return encodePhoto(picture.finish());
}

function laid(middle: number, draw: (shape: Shape) => void): Shape {
  const shape = new Shape();
  shape.at([0, 0, 0], [0, TURNED, 0], 1, () => shape.at([0, 0, -middle], [0, 0, 0], 1, () => draw(shape)));
  return shape;
}

/** A board wears its picture from end to end. */
function addBoard(picture: SalonPicture, board: typeof CARD, wears: Pixels): void {
  const flat = new Shape();
  drawBoard(flat, board);
  const turned = laid(board.length / 2, (shape) => drawBoard(shape, board));
  flat.uvs.forEach((part, at) => {
    turned.uvs[at] = part;
  });
  picture.add(turned, { finish: 'matte', pictures: [wears] });
}

/** Pictures of the shop's tools: drills, swatch cards, files. */
export async function make(): Promise<Made> {
  const made: Made = {};
  await Promise.all(
    DRILLS.map(async (drill, nth) => {
      made[`res/image/shop/1_${nth + 1}.png`] = await drawTool(8.4, (picture) =>
        picture.add(
          laid(4.7, (shape) => {
            drawBit(shape);
            drawHandle(shape, drill);
          }),
          { finish: 'gloss' },
        ),
      );
    }),
  );
  for (const [tab, board] of [
    [2, CARD],
    [3, FILE],
  ] as const)
    await Promise.all(
      BOARDS[tab].map(async (each, nth) => {
        const wears = await drawBoardPicture(each);
        made[`res/image/shop/${tab}_${nth + 1}.png`] = await drawTool(6.3, (picture) => {
          addBoard(picture, board, wears);
          if (tab === 2) picture.add(laid(CARD.length / 2, drawSamples), { finish: 'gloss' });
        });
      }),
    );
  return made;
}
