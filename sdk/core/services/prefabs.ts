import { buildLayout, type Layout } from '../../../engine/flat/layout.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { loader } from '../../../engine/load/loader.ts';
import { bringScripts } from '../../../engine/script/later.ts';
import '../laterScripts.ts';

/** Makes an instance of a prefab when its pictures and scripts are there; nothing if it can't be had. */
export async function makePrefab(path: string): Promise<Node2D | undefined> {
  const layout = await loader.fetch<Layout>(path);
  if (!layout) return undefined;
  const [scripted] = await Promise.all([bringScripts(layout), bringPrefab(path)]);
  return scripted ? buildLayout(layout) : undefined;
}

/** Brings a prefab's layout and its pictures. Tells whether all are there. */
export async function bringPrefab(path: string): Promise<boolean> {
  const layout = await loader.fetch<Layout>(path);
  return layout !== undefined && loader.load(picturesIn(layout), { optional: true });
}

/** Every path of a picture that a layout names, at any depth. */
function picturesIn(layout: unknown): string[] {
  if (typeof layout === 'string') return /\.(png|jpg)$/.test(layout) ? [layout] : [];
  return typeof layout === 'object' && layout !== null ? Object.values(layout).flatMap(picturesIn) : [];
}
