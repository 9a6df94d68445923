import { Box3, MathUtils, PerspectiveCamera, Vector3 } from 'three';
import type { LooseAtlas } from '../../../../tools/art/atlas.ts';
import { drawPicture, encodePicture } from '../../../../tools/art/pictures.ts';
import { drawPortrait } from '../../../../tools/art/shape/portrait.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { drawGlove } from '../hand/glove.ts';
import { glovePictures } from '../hand/pictures.ts';
import { drawHook, GOODS } from '../hooks/hooks.ts';
import { WATCHES } from '../watches/watches.ts';

/** Pixels of an icon, and how many of them a unit of the design has. */
const SIZE = 256;
const DENSITY = 2;
/** Share of the icon that stays free at each edge. */
const MARGIN = 0.04;
/** A long lens: near and far parts are almost equally large. */
const LENS = 8;

interface View {
  from: Vector3;
  up: Vector3;
  /** Degrees by which the thing is turned in the picture. */
  turned: number;
}

/** Hooks hang from their rings, gloves stand on their cuffs, watches show their dials. */
const GLOVE: View = { from: new Vector3(0, 1, 0), up: new Vector3(0, 0, 1), turned: 8 };
const HOOK: View = { from: new Vector3(0.25, 1, 0.1), up: new Vector3(0, 0, 1), turned: 24 };
const WATCH: View = { from: new Vector3(0.3, 0.25, -1), up: new Vector3(0, 1, 0), turned: 14 };

/** Stands where the whole of a shape fills the picture. */
function lookAt(shape: Shape, { from, up, turned }: View): PerspectiveCamera {
  const camera = new PerspectiveCamera(LENS, 1, 0.01, 1000);
  camera.up.copy(up).applyAxisAngle(from.clone().normalize(), MathUtils.degToRad(turned));
  camera.position.copy(from).normalize();
  camera.lookAt(0, 0, 0);
  camera.updateMatrixWorld();
  const points = Array.from({ length: shape.points }, (_, at) =>
    new Vector3().fromArray(shape.positions, at * 3).applyQuaternion(camera.quaternion.clone().invert()),
  );
  const box = new Box3().setFromPoints(points);
  const size = box.getSize(new Vector3());
  const far =
    Math.max(size.x, size.y) / 2 / (1 - 2 * MARGIN) / Math.tan(MathUtils.degToRad(LENS / 2)) + size.z / 2;
  const middle = box.getCenter(new Vector3());
  camera.position.copy(middle.setZ(middle.z + far).applyQuaternion(camera.quaternion));
  return camera;
}

const draw = (shape: Shape, view: View) => drawPortrait(shape, lookAt(shape, view), SIZE, SIZE);

/** Pictures of all that the hand can wear, from the game's own models. */
export async function drawIcons(): Promise<LooseAtlas> {
  const glove = drawGlove();
  const eye = lookAt(glove, GLOVE);
  const worn = Object.entries(glovePictures()).map(
    async ([name, svg]) => [name, drawPortrait(glove, eye, SIZE, SIZE, await drawPicture(svg, 1))] as const,
  );
  const drawn = [
    ...(await Promise.all(worn)),
    ...GOODS.map((name) => [name, draw(drawHook(name), HOOK)] as const),
    ...Object.entries(WATCHES).map(([name, watch]) => {
      const shape = new Shape();
      watch(shape);
      return [name, draw(shape, WATCH)] as const;
    }),
  ];
  const pictures = drawn.map(async ([name, pixels]) => [`${name}.png`, await encodePicture(pixels)] as const);
  return {
    prefix: 'res/Other/icon/',
    pictures: Object.fromEntries(await Promise.all(pictures)),
    density: DENSITY,
    photos: true,
  };
}
