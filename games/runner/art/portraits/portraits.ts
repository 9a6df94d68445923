import { PerspectiveCamera } from 'three';
import { drawFigure } from '../../../../tools/art/figure/figure.ts';
import { encodePicture } from '../../../../tools/art/pictures.ts';
import { drawPortrait } from '../../../../tools/art/shape/portrait.ts';
import { LOOKS } from '../runners/looks.ts';

/** Size of a cell of the shop, in design units. */
const CELL = { width: 200, height: 176 };

/** Looks at a runner's head and shoulders, a little from his side; lengths are those of the rig. */
function makeCamera(): PerspectiveCamera {
  const camera = new PerspectiveCamera(15, CELL.width / CELL.height, 1, 500);
  camera.position.set(36, 44, 150);
  camera.lookAt(0, 33.5, 0);
  return camera;
}

/** Pictures of all runners for the shop, by the names that it asks for. */
export async function portraits(density: number): Promise<Record<string, Uint8Array>> {
  const camera = makeCamera();
  const [width, height] = [Math.round(CELL.width * density), Math.round(CELL.height * density)];
  const pictures = LOOKS.map(async (look, at) => {
    const file = await encodePicture(drawPortrait(drawFigure(look), camera, width, height));
    return [`picture_${at + 1}`, file] as const;
  });
  return Object.fromEntries(await Promise.all(pictures));
}
