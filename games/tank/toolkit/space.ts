import { Vector3 } from 'three';
import { castRayAll } from '../../../engine/world/rays.ts';

// Small questions about places and names, for levels to come. Pledged.

/** Whether nothing whose name has this in it stands on so many units of a way. */
export function probeCheck(origin: Vector3, direction: Vector3, distance: number, name: string): boolean {
  return !castRayAll(origin, direction.clone().normalize(), distance).some(({ node }) =>
    node.name.includes(name),
  );
}

/** The direction that stands upright on two others. */
export const getRotateByRightCoordinate = (a: Vector3, b: Vector3): Vector3 =>
  new Vector3().crossVectors(a, b);

/** The first of these props whose name occurs in a node's name; '' when it is none of them. */
export const getStandardizationName = (name: string, levelPropDatas: readonly string[]): string =>
  levelPropDatas.find((prop) => name.includes(prop)) ?? '';
