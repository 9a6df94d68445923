import { clamp, type Rgb, rgb } from '../../../../../tools/art/shape/colors.ts';
import { type Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { drawCuticles } from './cuticle.ts';
import { fingerField, handField } from './field.ts';
import { FINGERS, jointAt, toFinger } from './fingers.ts';
import { pullsAt } from './rig.ts';
import { slopeAt } from './slope.ts';
import { evenSurface } from './surface.ts';
import { toneAt } from './tone.ts';

/** Colour of skin that customers tint. */
const SKIN = rgb('#ffd4c0');
/** Room that the hand takes, in centimetres. */
const FROM: Point = [-9, -3, -20.2];
const TO: Point = [6, 2.6, 11];
/** Normals are smoother than the surface. */
const SMOOTH = 0.06;
/** What looks down at the table is never seen. */
const HIDDEN = -0.72;

/** One point of the skin. Shade may come from another place than its own. */
export interface SkinPoint {
  at: Point;
  normal: Point;
  dark?: Rgb;
  toneAt?: Point;
  toneNormal?: Point;
}

/** A hand's skin, in centimetres, with the numbers of the bones that move it. */
export function drawHand(): Shape {
  const shape = new Shape();
  const { points, triangles } = evenSurface(handField, FROM, TO);
  const normals = points.map((point) => slopeAt(handField, ...point, SMOOTH).out);
  const numbers = new Map<number, number>();
  const add = (point: number) => {
    if (!numbers.has(point))
      numbers.set(point, addSkin(shape, { at: points[point]!, normal: normals[point]! }));
    return numbers.get(point)!;
  };
  for (let at = 0; at < triangles.length; at += 3) {
    const corners = triangles.slice(at, at + 3);
    if (corners.some((corner) => normals[corner]![1] >= HIDDEN)) shape.indices.push(...corners.map(add));
  }
  drawCuticles(shape, (point) => addSkin(shape, point));
  return shape;
}

function addSkin(shape: Shape, point: SkinPoint): number {
  const { at, normal, dark = [1, 1, 1] } = point;
  const far = FINGERS.map((finger) => fingerField(finger, ...at));
  const nth = far.indexOf(Math.min(...far));
  const finger = FINGERS[nth]!;
  const [aside, , along] = toFinger(finger, ...at);
  const joint = jointAt(finger, along);
  const tone = toneAt(point.toneAt ?? at, point.toneNormal ?? normal, finger, joint);
  // Across the finger and along it; the thumb takes the outer two thirds. The palm wears the plain lower end.
  const share = nth ? joint / 3 : Math.max(0.5, (joint + 1) / 3);
  const number = shape.point(...at, tone.map((part, at) => part * dark[at]! * SKIN[at]!) as Rgb, [
    clamp(0.5 + aside / (1.9 * finger.width), 0.02, 0.98),
    far[nth]! < 0.35 ? clamp(share, 0.02, 1) : 0.02,
  ]);
  normal.forEach((part, axis) => {
    shape.normals[number * 3 + axis] = part;
  });
  shape.pulls.push(pullsAt(...at));
  return number;
}
