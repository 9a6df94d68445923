import { makeScreen } from '../../../common/screens/makeScreen.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { isDestroyed } from '../../../engine/script/life.ts';
import { stage } from '../../../engine/stage/stage.ts';

/** All screens that have come and not ended yet. */
const open = new Set<Node2D>();
const coming = new Set<string>();

interface Opening {
  /** All other screens leave for it. */
  closeOthers: boolean;
  /** Without it the game can't go on: the player is asked to try again until it is there. */
  isNeeded: boolean;
}

/** Brings a screen by its file; its script takes over when it is there. Answers whether it has come. */
export async function openPanel(file: string, { closeOthers, isNeeded }: Opening): Promise<boolean> {
  // Two quick taps on one button are one wish.
  if (coming.has(file)) return false;
  coming.add(file);
  const panel = await makeScreen(file, { needed: isNeeded });
  coming.delete(file);
  if (!panel) return false;
  // They live on: the battle that is over still needs its display.
  if (closeOthers) for (const other of open) other.removeFromParent();
  for (const other of open) if (isDestroyed(other)) open.delete(other);
  open.add(panel);
  stage.addChild(panel);
  return true;
}

/** Ends all screens but one. */
export function endOthers(panel: Node2D): void {
  for (const other of open) if (other !== panel) other.destroy();
}
