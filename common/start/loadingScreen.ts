import { buildLayout } from '../../engine/flat/layout.ts';
import type { Node2D } from '../../engine/flat/Node2D.ts';
import { loadLayout } from '../../engine/load/layouts.ts';
import { stage } from '../../engine/stage/stage.ts';

/** Above all screens of a game. */
const Z_ORDER = 999;

/**
 * Shows what players see first, over everything that opens meanwhile. `fadeAway` ends it. A game whose file for
 * it can't be had begins without.
 */
export async function openLoadingScreen(file: string): Promise<Node2D | undefined> {
  const layout = await loadLayout(file);
  if (!layout) return undefined;
  const screen = buildLayout(layout);
  screen.zIndex = Z_ORDER;
  stage.addChild(screen);
  return screen;
}
