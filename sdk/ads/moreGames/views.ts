import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { makePrefab } from '../../core/services/prefabs.ts';
import { loadRes } from '../../core/services/resources.ts';
import { state } from '../../core/state.ts';

/** Each view is there once; who asks again while it still loads waits for the same one. */
const views = new Map<string, Promise<Node2D | undefined>>();

const pathOf = (name: string) => `sdkPref/recom/${name}.json`;

/** Loads a prefab that shows other games. */
export async function load(name: string, _type?: unknown): Promise<unknown> {
  const prefab = await loadRes(pathOf(name));
  if (!prefab) console.error(`${pathOf(name)} 加载失败`);
  return prefab;
}

/** Makes an instance of such a prefab. */
export async function createNode(name: string): Promise<Node2D | undefined> {
  return (await load(name)) ? makePrefab(pathOf(name)) : undefined;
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
