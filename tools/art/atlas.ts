import potpack from 'potpack';
import type { Atlases } from '../../engine/load/atlases.ts';
import { drawPicture, encodePhoto, encodePicture, type PictureSource, type Pixels } from './pictures.ts';
import type { Made } from './recipe.ts';

/** Where a picture lies in its atlas, in pixels. */
export type Frame = [x: number, y: number, width: number, height: number];

/** Pixels round each picture that repeat its edge, so that nothing of a neighbour shines in. */
const BLEED = 1;
/** Phones draw nothing larger. */
const LARGEST = 4096;

/** Draws pictures and packs them into one. Names with the same source share their place. */
export async function packAtlas(
  pictures: Record<string, PictureSource>,
  density: number,
  encode = encodePicture,
): Promise<{ file: Uint8Array; frames: Record<string, Frame> }> {
  const names = new Map(Object.entries(pictures).map(([name, source]) => [source, name]));
  const boxes = await Promise.all(
    [...names].map(async ([source, name]) => {
      const pixels = await drawPicture(source, density).catch((error: Error) => {
        throw new Error(`${name}: ${error.message}`);
      });
      return { source, pixels, w: pixels.width + 2 * BLEED, h: pixels.height + 2 * BLEED, x: 0, y: 0 };
    }),
  );
  const { w: width, h: height } = potpack(boxes);
  if (Math.max(width, height) > LARGEST)
    throw new Error(`The atlas would have ${width} × ${height} pixels, phones draw ${LARGEST} at most`);

  const atlas: Pixels = { width, height, data: new Uint8Array(width * height * 4) };
  const places = new Map<PictureSource, Frame>();
  for (const { source, pixels, x, y } of boxes) {
    copy(pixels, atlas, x, y);
    places.set(source, [x + BLEED, y + BLEED, pixels.width, pixels.height]);
  }
  const frames = Object.entries(pictures).map(([name, source]) => [name, places.get(source)!]);
  return { file: await encode(atlas), frames: Object.fromEntries(frames) };
}

function copy(from: Pixels, to: Pixels, left: number, top: number): void {
  const source = new Uint32Array(from.data.buffer, from.data.byteOffset, from.width * from.height);
  const target = new Uint32Array(to.data.buffer);
  for (let y = -BLEED; y < from.height + BLEED; y++) {
    const row = Math.min(Math.max(y, 0), from.height - 1) * from.width;
    const start = (top + BLEED + y) * to.width + left + BLEED;
    target.set(source.subarray(row, row + from.width), start);
    target.fill(source[row]!, start - BLEED, start);
    target.fill(source[row + from.width - 1]!, start + from.width, start + from.width + BLEED);
  }
}

/** Single pictures by their names in a folder, for one atlas. It is fetched when the first of them is asked for. */
export interface LooseAtlas {
  /** Folder by which games ask for the pictures, such as `res/ui/`. */
  prefix: string;
  pictures: Record<string, PictureSource>;
  /** Pixels for one design unit. */
  density: number;
  /** The pictures are in soft shades, where small losses don't show. */
  photos?: true;
}

/**
 * Atlases of single pictures, by the paths of their files, and the `fileconfig.json` through which games
 * find each picture under its own path.
 */
export async function looseAtlases(atlases: Record<string, LooseAtlas>): Promise<Made> {
  const made: Made = {};
  const config: Atlases = {};
  for (const [path, { prefix, pictures, density, photos }] of Object.entries(atlases)) {
    const { file, frames } = await packAtlas(pictures, density, photos ? encodePhoto : encodePicture);
    made[path] = file;
    config[path] = { prefix, density, names: Object.keys(frames), frames: Object.values(frames) };
  }
  return { ...made, 'fileconfig.json': JSON.stringify(config) };
}
