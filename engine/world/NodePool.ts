import type { Object3D } from 'three';
import { setActive } from '../script/life.ts';
import { copyNode } from './copy.ts';

/**
 * An object pool: templates by name, and copies of them that wait until they are needed again. What comes
 * and goes all the time is copied once and then only switched on and off.
 */
export class NodePool {
  readonly templates = new Map<string, Object3D>();
  /** Waiting nodes by name, oldest first. */
  readonly waiting = new Map<string, Object3D[]>();

  /** An active node of that name, without a parent. */
  take(name: string): Object3D {
    const node = this.waiting.get(name)?.shift() ?? copyNode(this.templateOf(name));
    setActive(node, true);
    return node;
  }

  /** Takes a node out of the scene and keeps it for the next who asks for its name. */
  giveBack(name: string, node: Object3D): void {
    setActive(node, false);
    node.removeFromParent();
    const waiting = this.waiting.get(name);
    if (waiting) waiting.push(node);
    else this.waiting.set(name, [node]);
  }

  private templateOf(name: string): Object3D {
    const template = this.templates.get(name);
    if (!template) throw new Error(`The pool has no template "${name}"`);
    return template;
  }
}
