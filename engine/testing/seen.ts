import type { Label } from '../flat/Label.ts';
import { Node2D } from '../flat/Node2D.ts';
import { stage } from '../stage/stage.ts';

/** For tests: the part of that name that a player sees; nothing when there is none. */
export function seen(name: string, from: Node2D = stage): Node2D | undefined {
  if (!from.visible || !from.active) return undefined;
  if (from.name === name) return from;
  const inside = from.children.filter((child) => child instanceof Node2D).reverse();
  for (const child of inside) {
    const found = seen(name, child);
    if (found) return found;
  }
  return undefined;
}

/** For tests: what a player reads in the part of that name. */
export const text = (name: string) => (seen(name) as Label | undefined)?.text;
