import { DataManager } from '../save/DataManager.ts';
import { SceneManager } from '../scene/SceneManager.ts';
import { UIConManager } from '../screens/UIConManager.ts';

/** The first load is complete: scene, screens and records learn of it. */
export function gameInitLoadCom(): void {
  SceneManager.instance.init();
  // Records first: a screen that hears of a change shows what they say.
  DataManager.instance.init();
  UIConManager.instance.init();
}
