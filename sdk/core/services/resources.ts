import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { loader } from '../../../engine/load/loader.ts';
import { makePrefab } from './prefabs.ts';

/** Loads a file by its path; nothing if it is missing. */
export async function loadRes<Type = unknown>(path: string, _type?: unknown): Promise<Type | undefined> {
  return loader.fetch<Type>(path);
}

// Pledged: older names of the same.
export const loadSdkRes = loadRes;
export const loadNativeRes = loadRes;
export const loadRecomRes = loadRes;
export const loadPrivacyRes = loadRes;

/** Loads a file from anywhere and keeps it: each address is fetched once. */
export function loadUrl<Type = unknown>(url: string, type?: unknown): Promise<Type | undefined> {
  return loadRes<Type>(url, type);
}

type Ready = (prefab: { create(): Promise<Node2D | undefined> } | undefined) => void;

/** Loaders of the SDK's prefabs, by the name of a folder's file. */
function prefabLoader(folder: string) {
  return async (name: string, _type?: unknown, complete?: Ready): Promise<void> => {
    const path = `sdkPref/${folder}/${name}.json`;
    const there = await loadRes(path);
    complete?.(there ? { create: () => makePrefab(path) } : undefined);
  };
}

// Pledged, too.
export const _recomLoader = prefabLoader('recom');
export const _nativeLoader = prefabLoader('native');
export const _sdkLoader = prefabLoader('sdk');
export const _privacyLoader = prefabLoader('privacy');
