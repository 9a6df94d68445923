import type { Object3D } from 'three';
import { loader } from '../../../../engine/load/loader.ts';
import { EssentialResUrls } from '../../load/EssentialResUrls.ts';
import { ResLoad } from '../../load/ResLoad.ts';

/**
 * Hands over a new copy of a prefab: at once when its file is there, else as soon as it has come. Play goes on
 * without what can't be had: nobody wants to hear of the network in the middle of a throw.
 */
export async function withPrefab(name: string, use: (node: Object3D) => void): Promise<void> {
  const url = EssentialResUrls.PrefabURL(name);
  if (!url || !(ResLoad.IsThere(url) || (await loader.fetch(url)))) return;
  const node = ResLoad.GetRes(url);
  if (node) use(node);
}
