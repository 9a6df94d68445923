import type { Container } from 'pixi.js';
import { hitNode } from '../../engine/stage/hit.ts';
import { stage } from '../../engine/stage/stage.ts';

export const middleOf = (node: Container) => node.toGlobal({ x: node.width / 2, y: node.height / 2 });

/** Whether a finger would reach it. */
export function isInFront(button: Container): boolean {
  for (let at = hitNode(stage, middleOf(button)); at; at = at.parent ?? undefined)
    if (at === button) return true;
  return false;
}
