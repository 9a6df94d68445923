import type { Container } from 'pixi.js';
import { hitNode } from '../../engine/stage/hit.ts';
import { stage } from '../../engine/stage/stage.ts';

export const middleOf = (node: Container) => node.toGlobal({ x: node.width / 2, y: node.height / 2 });

/** Whether a finger can go there. */
export const isOnStage = ({ x, y }: { x: number; y: number }) =>
  x >= 0 && y >= 0 && x < stage.width && y < stage.height;

/** Whether a finger would reach it. What is still on its way into the picture can't be touched. */
export function isInFront(button: Container): boolean {
  const middle = middleOf(button);
  for (let at = isOnStage(middle) ? hitNode(stage, middle) : undefined; at; at = at.parent ?? undefined)
    if (at === button) return true;
  return false;
}
