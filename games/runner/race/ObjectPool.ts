import type { Object3D } from 'three';
import { setActive } from '../../../engine/script/life.ts';
import { copyNode } from '../../../engine/world/copy.ts';

/** Templates of everything that a course is made of, and the copies that wait for the next course. */
export class ObjectPool {
  static readonly prefabDic = new Map<string, Object3D>();
  /** Waiting nodes by name, oldest first. */
  static readonly poolDic = new Map<string, Object3D[]>();

  /** An active node of that name, without a parent. */
  static getPool(key: string): Object3D {
    const node = ObjectPool.poolDic.get(key)?.shift() ?? copyNode(ObjectPool.prefabDic.get(key)!);
    setActive(node, true);
    return node;
  }

  static setPool(key: string, node: Object3D): void {
    setActive(node, false);
    node.removeFromParent();
    const waiting = ObjectPool.poolDic.get(key);
    if (waiting) waiting.push(node);
    else ObjectPool.poolDic.set(key, [node]);
  }
}
