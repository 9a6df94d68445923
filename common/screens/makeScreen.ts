import { buildLayout } from '../../engine/flat/layout.ts';
import type { Node2D } from '../../engine/flat/Node2D.ts';
import { loadLayout, prefetchLayouts } from '../../engine/load/layouts.ts';
import { bringScripts } from '../../engine/script/later.ts';
import { getScript } from '../../engine/script/life.ts';
import { ScreenScript } from './ScreenScript.ts';

interface Making {
  /** Fields that the screen's script has when it wakes. */
  given?: object;
  /** There is no game without it: the player is asked until its file is there. */
  needed?: boolean;
}

/** The file that a screen is built from. */
export const layoutOf = (file: string) => file.replace('.scene', '.json');

/** Brings what screens are made of before they are opened. */
export const prefetchScreens = (files: readonly string[]) => prefetchLayouts(files.map(layoutOf));

/** Brings a screen by its file, as large as the stage. Undefined when something of it could not be fetched. */
export async function makeScreen(file: string, { given, needed }: Making = {}): Promise<Node2D | undefined> {
  const layout = await loadLayout(layoutOf(file), needed);
  if (!layout || !(await bringScripts(layout))) return undefined;
  const screen = buildLayout(layout);
  screen.stretch = { left: 0, right: 0, top: 0, bottom: 0 };
  Object.assign(getScript(screen, ScreenScript) ?? {}, given);
  return screen;
}
