import { Container } from 'pixi.js';
import type { SceneNode } from './Script.ts';

/** What a node is called: PixiJS keeps it as `label`, three.js as `name`. */
export function nameOf(node: SceneNode): string {
  return node instanceof Container ? node.label : node.name;
}

/** The direct child of that name. */
export function childNamed<Node extends SceneNode>(node: Node, name: string): Node | undefined {
  return (node.children as Node[]).find((child) => nameOf(child) === name);
}

/** The nearest node of that name below this one, level by level. */
export function findNode<Node extends SceneNode>(node: Node, name: string): Node | undefined {
  const row = [...(node.children as Node[])];
  for (let at = 0; at < row.length; at++) {
    const child = row[at]!;
    if (nameOf(child) === name) return child;
    row.push(...(child.children as Node[]));
  }
  return undefined;
}
