import type { Object3D } from 'three';
import { childNamed, findNode } from '../../../engine/script/find.ts';
import { setActive } from '../../../engine/script/life.ts';

/** The child of that name, which the file must hold. */
export function partOf(node: Object3D, name: string): Object3D {
  const part = childNamed(node, name) ?? findNode(node, name);
  if (!part) throw new Error(`"${node.name}" has no "${name}"`);
  return part;
}

/** Things of which one is there at a time: all children that are named by a word and a number, from 1 on. */
export class OneOf {
  private readonly parts: Object3D[];

  constructor(parent: Object3D, word: string) {
    const numbered = new RegExp(`^${word}\\d+$`);
    this.parts = parent.children.filter(({ name }) => numbered.test(name));
  }

  get count(): number {
    return this.parts.length;
  }

  /** Shows one by its number, or none. */
  show(number: number): Object3D | undefined {
    this.parts.forEach((part, at) => {
      setActive(part, at === number - 1);
    });
    return this.parts[number - 1];
  }
}
