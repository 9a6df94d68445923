import type { Object3D } from 'three';
import { SceneUtil } from '../scene/SceneUtil.ts';

/** The part of a unit or a level that has this name. */
export const partNamed = (node: Object3D | null | undefined, name: string): Object3D | undefined =>
  SceneUtil.getNodeByName(node, name) ?? undefined;
