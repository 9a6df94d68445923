import { Object3D } from 'three';
import { setActive } from '../../../engine/script/life.ts';
import { turn } from '../../../engine/world/turns.ts';
import { EssentialResUrls } from '../load/EssentialResUrls.ts';
import { ResLoad } from '../load/ResLoad.ts';
import { GamePool } from './GamePool.ts';
import type { DifferConfig, NodeConfig, TransformConfig, VectorText } from './NodeConfig.ts';
import { V3Utils } from './V3Utils.ts';

/** The built prefabs of a group, by prefab name, in the order in which they were built. */
export type Prefabs = Record<string, Object3D[]>;

/** Makes nodes of what the scene file says. */
export class NodeT {
  /** Gives a node its name and place. */
  static setNode(node: Object3D, { name, transform = {}, prefabDiffer }: NodeConfig): void {
    node.name = name;
    const { position = '0,0,0', euler = '0,0,0', scale = '1,1,1' } = transform;
    place(node, { position, euler, scale });
    if (prefabDiffer) NodeT.setDiffer(node, prefabDiffer);
  }

  /** Changes a copy of a prefab, and children of it by their number. What isn't named stays as it was. */
  static setDiffer(node: Object3D, { child = [], _transform = {}, transform = {} }: DifferConfig): void {
    for (const each of child) {
      const inner = node.children[each.index];
      if (inner) NodeT.setDiffer(inner, each);
      else console.warn(`"${node.name}" has no child ${each.index}`);
    }
    place(node, transform, _transform);
  }

  /** Pledged. */
  static ifPrefabsConfig({ prefabName }: NodeConfig): boolean {
    return prefabName !== undefined;
  }

  /** Adds to the list which prefabs a node needs. */
  static getPrefabsNames(names: string[], { prefabName, child = [] }: NodeConfig): void {
    if (!prefabName) for (const each of child) NodeT.getPrefabsNames(names, each);
    else if (!names.includes(prefabName)) names.push(prefabName);
  }

  /** Builds a node under a parent. Its prefabs are loaded by now; those that are missing are left out. */
  static buildNode(parent: Object3D, config: NodeConfig | undefined, prefabs: Prefabs): void {
    if (!config) return;
    const { prefabName, child = [], comesAfter } = config;
    if (prefabName) {
      const node = ResLoad.GetRes(EssentialResUrls.PrefabURL(prefabName));
      if (!node) return;
      // Its scripts wake when it comes into the world, and find it in its place.
      NodeT.setNode(node, config);
      parent.add(node);
      prefabs[prefabName] ??= [];
      prefabs[prefabName].push(node);
    } else if (child.length > 0) {
      const node = new Object3D();
      NodeT.setNode(node, config);
      if (comesAfter !== undefined) {
        node.userData.comesAfter = comesAfter;
        setActive(node, false);
      }
      parent.add(node);
      for (const each of child) NodeT.buildNode(node, each, prefabs);
    }
  }
}

/** Sets what `to` names; `base` is added to it. */
function place(node: Object3D, to: TransformConfig, base: TransformConfig = {}): void {
  const [one, other] = [GamePool.getV3(), GamePool.getV3()];
  const sum = (text: VectorText, more: VectorText = '') => {
    V3Utils.parseVector3(text, one);
    V3Utils.parseVector3(more, other);
    return one.add(other);
  };
  if (to.position !== undefined) node.position.copy(sum(to.position, base.position));
  if (to.euler !== undefined) turn(node, ...sum(to.euler, base.euler).toArray());
  if (to.scale !== undefined) node.scale.copy(sum(to.scale, base.scale));
  GamePool.recycleV3(one, other);
}
