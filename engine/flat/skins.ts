import type { Texture } from 'pixi.js';
import { loader } from '../load/loader.ts';

/** Insets of the parts of a picture that keep their size: top, right, bottom, left. */
export type Slice = [top: number, right: number, bottom: number, left: number];

export interface Skin {
  texture: Texture;
  slice?: Slice;
}

const named = new Map<string, Skin>();

/** Makes a picture known by a name, as the items of UI packages are. */
export function nameSkin(name: string, skin: Skin): void {
  named.set(name, skin);
}

/** The picture of that name or path, when it is there already. */
export function skinNamed(name: string): Skin | undefined {
  const texture = loader.get<Texture>(name);
  return named.get(name) ?? (texture && { texture });
}

/** Brings the picture of a path or web address; `undefined` when it can't be had. */
export async function fetchSkin(path: string): Promise<Skin | undefined> {
  const texture = await loader.fetch<Texture>(path);
  return texture && { texture };
}
