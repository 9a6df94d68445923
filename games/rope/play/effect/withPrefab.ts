import type { Object3D } from 'three';
import { loader } from '../../../../engine/load/loader.ts';
import { EssentialResUrls } from '../../load/EssentialResUrls.ts';
import { ResLoad } from '../../load/ResLoad.ts';

/**
 * Hands over a new copy of a prefab, as soon as its file is there. Play goes on without what can't be
 * had: nobody wants to hear of the network in the middle of a throw.
 */
export async function withPrefab(name: string, use: (node: Object3D) => void): Promise<void> {
  const url = EssentialResUrls.PrefabURL(name);
  const node = url && (await loader.fetch(url)) ? ResLoad.GetRes(url) : undefined;
  if (node) use(node);
}
