import { buildLayout } from '../../../engine/flat/layout.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { loadLayout } from '../../../engine/load/layouts.ts';
import { isDestroyed } from '../../../engine/script/life.ts';
import { stage } from '../../../engine/stage/stage.ts';

/** The screens on the stage. */
const shown = new Set<Node2D>();
const coming = new Set<string>();

/** Brings a screen by its file; its script takes over when it is there. Others may leave for it. */
export async function openPanel(file: string, closeOthers: boolean): Promise<void> {
  // Two quick taps on one button are one wish.
  if (coming.has(file)) return;
  coming.add(file);
  const layout = await loadLayout(file);
  coming.delete(file);
  if (!layout) return;
  if (closeOthers) for (const other of [...shown]) closePanel(other);
  const panel = buildLayout(layout);
  panel.stretch = { left: 0, right: 0, top: 0, bottom: 0 };
  for (const other of shown) if (isDestroyed(other)) shown.delete(other);
  shown.add(panel);
  stage.addChild(panel);
}

/** Takes a screen off the stage. It lives on until somebody destroys it. */
export function closePanel(panel: Node2D): void {
  shown.delete(panel);
  panel.removeFromParent();
}
