import { buildLayout, type Layout } from '../../../engine/flat/layout.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { loader } from '../../../engine/load/loader.ts';

/** Loads a file by its path; nothing if it is missing. */
export async function loadRes<Type = unknown>(path: string, _type?: unknown): Promise<Type | undefined> {
  return loader.fetch<Type>(path);
}

// Older names of the same.
export const loadSdkRes = loadRes;
export const loadNativeRes = loadRes;
export const loadRecomRes = loadRes;
export const loadPrivacyRes = loadRes;

/** Loads a file from anywhere and keeps it: each address is fetched once. */
export function loadUrl<Type = unknown>(url: string, type?: unknown): Promise<Type | undefined> {
  return loadRes<Type>(url, type);
}

type Made = (make: { create(): Node2D } | undefined) => void;

/** Loaders of the SDK's prefabs, by the name of a folder's file. */
function prefabLoader(folder: string) {
  return async (name: string, _type?: unknown, complete?: Made): Promise<void> => {
    const layout = await loadRes<Layout>(`sdkPref/${folder}/${name}.json`);
    complete?.(layout && { create: () => buildLayout(layout) });
  };
}

export const _recomLoader = prefabLoader('recom');
export const _nativeLoader = prefabLoader('native');
export const _sdkLoader = prefabLoader('sdk');
export const _privacyLoader = prefabLoader('privacy');
