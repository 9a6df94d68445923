import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { Panel } from '../../../engine/flat/Panel.ts';

/** Lets a panel go as it came, and ends it. */
export function leave(panel: Node2D): void {
  const end = () => panel.destroy();
  if (panel instanceof Panel) panel.transition('out').play({ done: end });
  else end();
}
