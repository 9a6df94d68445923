import { MathUtils, Matrix4, PerspectiveCamera, Vector3 } from 'three';
import { encodePhoto, type Pixels } from '../../../../../tools/art/pictures.ts';
import { drawTogether, type Sitter } from '../../../../../tools/art/shape/portrait.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { addPart } from '../../../../../tools/art/shape/surface.ts';

/** A long lens keeps things as they are. */
const LENS = 14;
/** Pixels for each unit of the design. */
const DENSITY = 2;

export interface Frame {
  /** In units of the design. */
  size: [width: number, height: number];
  /** How the things are turned, in degrees: to their left, and back. */
  turned?: [yaw: number, pitch: number];
  /** Share of the picture that stays free at each edge. */
  margin?: number;
}

/** Things that fill a picture of their own. */
export function sit(sitters: Sitter[], { size, turned = [0, 0], margin = 0.03 }: Frame): Pixels {
  const [yaw, pitch] = turned.map(MathUtils.degToRad) as [number, number];
  const place = new Matrix4().makeRotationX(pitch).multiply(new Matrix4().makeRotationY(yaw));
  const placed = sitters.map(({ shape, wears }) => {
    const copy = new Shape();
    addPart(copy, shape, place);
    return { shape: copy, wears };
  });
  const [least, most] = [new Vector3(1e9, 1e9, 1e9), new Vector3(-1e9, -1e9, -1e9)];
  const point = new Vector3();
  for (const { shape } of placed)
    for (let at = 0; at < shape.points; at++) {
      point.fromArray(shape.positions, at * 3);
      least.min(point);
      most.max(point);
    }
  const [width, height] = size;
  const half = Math.max(most.y - least.y, ((most.x - least.x) * height) / width) / 2 / (1 - 2 * margin);
  const camera = new PerspectiveCamera(LENS, width / height, 1, 1e5);
  const middle = least.clone().add(most).multiplyScalar(0.5);
  camera.position.set(middle.x, middle.y, most.z + half / Math.tan(MathUtils.degToRad(LENS / 2)));
  return drawTogether(placed, camera, Math.round(width * DENSITY), Math.round(height * DENSITY));
}

export const encodeSitting = (sitters: Sitter[], frame: Frame) => encodePhoto(sit(sitters, frame));
