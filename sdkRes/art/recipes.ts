/*
 * Turns SVG drawings into encoded pictures for two recipes: the kit parts that prefabs show, and
 * the pictures asked for by path. Both pass each drawing to `make`, which draws it once if shared
 * or else once for each dressed game, and merge the results into one map by path.
 */
import { join } from 'node:path';
import { dressedGames } from '../../sdkConfig/colours.ts';
import { sharedPictures } from '../../sdkConfig/pictures.ts';
import { dressDrawing, isDressed } from '../../sdkPref/art/colours.ts';
import { partFile, partsOf } from '../../sdkPref/art/files.ts';
import { prefabs } from '../../sdkPref/art/prefabs.ts';
import { drawings, KIT_FOLDER } from '../../tools/art/kit/pictures.ts';
import { drawPicture, encodePicture } from '../../tools/art/pictures.ts';
import type { Made, Recipe } from '../../tools/art/recipe.ts';
import { drawingsByPath } from './drawings.ts';

/** Phones draw about two pixels for each unit of the design. */
const DENSITY = 2;

async function draw(svg: string): Promise<Uint8Array> {
  return encodePicture(await drawPicture(svg, DENSITY));
}

/** Makes a picture at its path, or one for each game in its colours. */
async function make(path: string, svg: string): Promise<Made> {
  // Shared folders are matched by the start of the path, and their pictures get no game folder.
  if (sharedPictures.some((folder) => path.startsWith(folder))) return { [path]: await draw(svg) };
  // Drops the folders but keeps the ending: 'sdk/Shortcut/gold.png' becomes 'gold.png'.
  const name = path.replace(/^.*\//, '');
  const pictures = dressedGames.map(async (game): Promise<[string, Uint8Array]> => {
    // A drawing that is not dressed still gets a copy under each game, so paths stay uniform.
    const dressed = isDressed(name) ? dressDrawing(name, svg, game) : svg;
    return [`${game}/${path}`, await draw(dressed)];
  });
  return Object.fromEntries(await Promise.all(pictures));
}

/** The parts of the kit that the prefabs show. */
async function makeParts(): Promise<Made> {
  // The later spread wins, so the SDK's own drawing replaces a kit part of the same name.
  const known = { ...drawings(KIT_FOLDER), ...drawings(join(import.meta.dirname, 'svg/kit')) };
  const made = partsOf(Object.values(prefabs)).map((part) => {
    const svg = known[part];
    if (!svg) throw new Error(`The SDK's prefabs show "${part}", which nobody has drawn`);
    return make(partFile(part), svg);
  });
  return Object.assign({}, ...(await Promise.all(made)));
}

/** Pictures that games and hosts ask for by their paths. */
async function makePictures(): Promise<Made> {
  // Keys have no ending here; `.png` is added below.
  const pictures = {
    ...drawingsByPath(join(import.meta.dirname, 'svg')),
    'sdk/Shortcut/gold': drawings(KIT_FOLDER).coin!,
  };
  const made = Object.entries(pictures).map(([path, svg]) => make(`${path}.png`, svg));
  return Object.assign({}, ...(await Promise.all(made)));
}

const recipes: Recipe[] = [
  { name: 'parts', from: ['svg/kit', '/tools/art/kit/svg'], make: makeParts },
  { name: 'pictures', from: ['svg', '/tools/art/kit/svg'], make: makePictures },
];
export default recipes;
