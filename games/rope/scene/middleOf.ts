import { type Object3D, Vector3 } from 'three';
import { getScript } from '../../../engine/script/life.ts';
import { Collider } from '../../../engine/world/Collider.ts';
import { toStagePoint } from '../../../engine/world/view.ts';
import { GlobalD3Environment } from './GlobalD3Environment.ts';

/** Nodes stand on the ground; their shapes know the middle. */
export function middleInWorld(node: Object3D): Vector3 {
  const [x, y, z] = getScript(node, Collider)?.at ?? [0, 0, 0];
  node.updateWorldMatrix(true, false);
  return node.localToWorld(new Vector3(x, y, z));
}

/** Where the middle of something is seen on the stage. */
export const middleOf = (node: Object3D): { x: number; y: number } =>
  toStagePoint(GlobalD3Environment.Camera, middleInWorld(node));
