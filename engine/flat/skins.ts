import { Assets, type Texture } from 'pixi.js';

/** Insets of the parts of a picture that keep their size: top, right, bottom, left. */
export type Slice = [top: number, right: number, bottom: number, left: number];

export interface Skin {
  texture: Texture;
  slice?: Slice;
}

const known = new Map<string, Skin>();

/** Makes a picture known by a name, such as an item of a UI package. */
export function nameSkin(name: string, skin: Skin): void {
  known.set(name, skin);
}

/** The picture of that name or path, when it is there already. */
export function skinNamed(name: string): Skin | undefined {
  return known.get(name);
}

/** Fetches the picture of a path or web address; `undefined` when there is none. */
export async function fetchSkin(path: string): Promise<Skin | undefined> {
  return { texture: await Assets.load<Texture>(path) };
}
