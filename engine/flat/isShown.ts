import type { Container } from 'pixi.js';

/** Whether a node and all that it lies in are visible. */
export function isShown(node: Container | null): boolean {
  for (let at = node; at; at = at.parent) if (!at.visible) return false;
  return true;
}
