import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { makePrefab } from '../../core/services/prefabs.ts';
import { state } from '../../core/state.ts';

/** Each view is there once; who asks again while it still loads waits for the same one. */
const views = new Map<string, Promise<Node2D | undefined>>();

/** Makes an instance of a prefab that shows other games. */
export function createNode(name: string): Promise<Node2D | undefined> {
  return makePrefab(`sdkPref/recom/${name}.json`);
}

/** Shows a view over the game. One that can't be loaded isn't tried again. */
export async function showView(name: string, what: string): Promise<Node2D | undefined> {
  const coming = views.get(name) ?? createNode(name);
  views.set(name, coming);
  const view = await coming;
  if (!view) console.error(`recom ${what} 加载失败`);
  else if (view.destroyed) {
    // Somebody has closed it since: there has to be a new one.
    if (views.get(name) === coming) views.delete(name);
    return showView(name, what);
  } else state.sdkRoot.addChild(view);
  return view;
}

export async function hideView(name: string): Promise<void> {
  (await views.get(name))?.destroy();
}
