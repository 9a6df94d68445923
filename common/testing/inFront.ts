import type { Container } from 'pixi.js';
import { hitNode } from '../../engine/stage/hit.ts';
import { stage } from '../../engine/stage/stage.ts';

export const middleOf = (node: Container) => node.toGlobal({ x: node.width / 2, y: node.height / 2 });

/** Whether a finger would reach it. What is still on its way into the picture can't be touched. */
export function isInFront(button: Container): boolean {
  const middle = middleOf(button);
  const isOnStage = middle.x >= 0 && middle.y >= 0 && middle.x < stage.width && middle.y < stage.height;
  for (let at = isOnStage ? hitNode(stage, middle) : undefined; at; at = at.parent ?? undefined)
    if (at === button) return true;
  return false;
}
