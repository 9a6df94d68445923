import { buildLayout } from '../../engine/flat/layout.ts';
import type { Node2D } from '../../engine/flat/Node2D.ts';
import { loadLayout } from '../../engine/load/layouts.ts';
import { bringScripts } from '../../engine/script/later.ts';
import { getScript } from '../../engine/script/life.ts';
import { ScreenScript } from './ScreenScript.ts';

/**
 * Brings a screen by its file, as large as the stage. `given` are fields that its script has when it wakes.
 * Undefined when something of it could not be fetched.
 */
export async function makeScreen(file: string, given: object = {}): Promise<Node2D | undefined> {
  const layout = await loadLayout(file.replace('.scene', '.json'));
  if (!layout || !(await bringScripts(layout))) return undefined;
  const screen = buildLayout(layout);
  screen.stretch = { left: 0, right: 0, top: 0, bottom: 0 };
  Object.assign(getScript(screen, ScreenScript) ?? {}, given);
  return screen;
}
