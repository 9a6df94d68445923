import { Rectangle, Texture } from 'pixi.js';

/** Which single pictures lie in which atlas: picture file of the atlas to its entry. */
export type Atlases = Record<string, AtlasEntry>;

export interface AtlasEntry {
  /** Folder of the single pictures. */
  prefix: string;
  /** Their names in that folder, and in the same order their places in pixels of the atlas. */
  names: string[];
  frames: [x: number, y: number, width: number, height: number][];
  /** Pixels of the atlas for one design unit. */
  density: number;
}

interface Place {
  atlas: string;
  frame: Rectangle;
  density: number;
}

const places = new Map<string, Place>();

export function addAtlases(atlases: Atlases): void {
  for (const [atlas, { prefix, names, frames, density }] of Object.entries(atlases))
    for (const [at, name] of names.entries()) {
      const [x, y, width, height] = frames[at]!.map((pixels) => pixels / density);
      places.set(prefix + name, { atlas, density, frame: new Rectangle(x, y, width, height) });
    }
}

/** The atlas that holds a picture, if one does. */
export function atlasOf(path: string): string | undefined {
  return places.get(path)?.atlas;
}

export function cutPicture(path: string, atlas: Texture): Texture {
  const { frame, density } = places.get(path)!;
  atlas.source.resolution = density;
  return new Texture({ source: atlas.source, frame, label: path });
}
