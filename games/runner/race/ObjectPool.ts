import type { Object3D } from 'three';
import { NodePool } from '../../../engine/world/NodePool.ts';

const pool = new NodePool();

/** Templates of everything that a course is made of, and the copies that wait for the next course. */
export class ObjectPool {
  static readonly prefabDic = pool.templates;
  /** Pledged. */
  static readonly poolDic = pool.waiting;

  /** An active node of that name, without a parent. */
  static getPool(key: string): Object3D {
    return pool.take(key);
  }

  static setPool(key: string, node: Object3D): void {
    pool.giveBack(key, node);
  }
}
