import { MathUtils, type Object3D, type PerspectiveCamera, Vector3 as Vector } from 'three';
import { stage } from '../../../engine/stage/stage.ts';
import { toStagePoint } from '../../../engine/world/view.ts';
import { Vector3 } from './Vector3.ts';

// Places seen from nodes and cameras. A node looks along −z, as cameras do.

interface Axes {
  right: Vector3;
  up: Vector3;
  back: Vector3;
  at: Vector3;
}

function axesOf(node: Object3D): Axes {
  const [right, up, back] = [new Vector(), new Vector(), new Vector()];
  node.updateWorldMatrix(true, false);
  node.matrixWorld.extractBasis(right, up, back);
  const [x, y, z] = [right, up, back].map((axis) => Vector3.of(axis.normalize())) as [
    Vector3,
    Vector3,
    Vector3,
  ];
  return { right: x, up: y, back: z, at: Vector3.of(new Vector().setFromMatrixPosition(node.matrixWorld)) };
}

/** Degrees between two directions. */
export function Angle2(one: Vector3, other: Vector3): number {
  const cosine = one.normalize().dot(other.normalize());
  return MathUtils.radToDeg(Math.acos(MathUtils.clamp(cosine, -1, 1)));
}

/** How long the way from `from` to `to` is in a direction. */
export function ProjectDistance(to: Vector3, from: Vector3, direction: Vector3): number {
  return Math.abs(to.subtract(from).dot(direction.normalize()));
}

/** Where a point of a node's space is in the world. */
export function TransformPoint(node: Object3D, point: Vector3): Vector3 {
  const { right, up, back, at } = axesOf(node);
  return at.add(right.multiply(point.x)).add(up.multiply(point.y)).add(back.multiply(point.z));
}

/** Where a point of the world is, seen from a node. */
export function InverseTransformPoint(node: Object3D, point: Vector3): Vector3 {
  const { right, up, back, at } = axesOf(node);
  const way = point.subtract(at);
  return new Vector3(way.dot(right), way.dot(up), way.dot(back));
}

/** The lower left corner of a view that is so far ahead; `width` and `height` are halves of it. */
export function GetLowerLeft(node: Object3D, distance: number, width: number, height: number): Vector3 {
  return TransformPoint(node, new Vector3(-width, -height, -distance));
}

/** How often half the stage holds such a view. */
export function GetScreenScale(width: number, height: number): { x: number; y: number } {
  return { x: stage.width / width / 2, y: stage.height / height / 2 };
}

/** Where a point of the world is on the stage; z is how far it lies behind the camera. */
export function WorldToScreen2(camera: PerspectiveCamera, point: Vector3): Vector3 {
  const { x, y } = toStagePoint(camera, point.toVector());
  return new Vector3(x, y, InverseTransformPoint(camera, point).z);
}

/** The point of the world that is seen at a point of the stage, `z` ahead of the camera. */
export function ScreenToWorld(camera: PerspectiveCamera, { x, y, z }: Vector3): Vector3 {
  const height = z * Math.tan(MathUtils.degToRad(camera.fov / 2));
  const width = height * camera.aspect;
  const scale = GetScreenScale(width, height);
  const corner = InverseTransformPoint(camera, GetLowerLeft(camera, z, width, height));
  return TransformPoint(camera, corner.add(new Vector3(x / scale.x, (stage.height - y) / scale.y, 0)));
}
