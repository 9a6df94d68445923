import type { Layout } from './description.ts';
import { Node2D } from './Node2D.ts';

export type * from './description.ts';

/** Makes an instance of a layout, with its scripts. They wake when it comes onto the stage. */
export function buildLayout(layout: Layout): Node2D {
  const node = new Node2D();
  if (layout.name) node.name = layout.name;
  return node;
}
