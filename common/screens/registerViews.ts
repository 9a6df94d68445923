import { registerLater } from '../../engine/script/later.ts';

/**
 * Makes screens known as parts of other ones: a layout may hold a whole screen under the name "ui." and the key here,
 * whose value is the screen's file. None is fetched before a layout names it.
 */
export function registerViews(files: Readonly<Record<string, string>>): void {
  for (const [name, file] of Object.entries(files))
    registerLater({ [`ui.${name}`]: async () => (await import('./sceneView.ts')).sceneView(file) });
}
