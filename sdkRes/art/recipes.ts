import { join } from 'node:path';
import { games } from '../../sdkConfig/games.ts';
import { sharedPictures } from '../../sdkConfig/pictures.ts';
import { partsOf } from '../../sdkPref/art/files.ts';
import { prefabs } from '../../sdkPref/art/prefabs.ts';
import { drawings, KIT_FOLDER } from '../../tools/art/kit/pictures.ts';
import { drawPicture, encodePicture } from '../../tools/art/pictures.ts';
import type { Made, Recipe } from '../../tools/art/recipe.ts';
import { dressDrawing } from './colours.ts';
import { drawingsByPath } from './drawings.ts';

/** Phones draw about two pixels for each unit of the design. */
const DENSITY = 2;

async function draw(svg: string): Promise<Uint8Array> {
  return encodePicture(await drawPicture(svg, DENSITY));
}

/** Makes a picture for each game; games in which it looks the same share the work. */
async function drawForGames(path: string, name: string, svg: string): Promise<Made> {
  const drawn = new Map<string, Promise<Uint8Array>>();
  const made: Made = {};
  for (const game of games) {
    const dressed = dressDrawing(name, svg, game);
    if (!drawn.has(dressed)) drawn.set(dressed, draw(dressed));
    made[`${game}/${path}`] = await drawn.get(dressed)!;
  }
  return made;
}

/** The parts of the kit that the prefabs show. */
async function makeParts(): Promise<Made> {
  const known = { ...drawings(KIT_FOLDER), ...drawings(join(import.meta.dirname, 'svg/kit')) };
  const made = partsOf(Object.values(prefabs)).map((part) => {
    const svg = known[part];
    if (!svg) throw new Error(`The SDK's prefabs show "${part}", which nobody has drawn`);
    return drawForGames(`kit/${part}@${DENSITY}x.png`, part, svg);
  });
  return Object.assign({}, ...(await Promise.all(made)));
}

/** Pictures that games and hosts ask for by their paths. */
async function makePictures(): Promise<Made> {
  const made = Object.entries(drawingsByPath(join(import.meta.dirname, 'svg'))).map(async ([path, svg]) => {
    const file = `${path}.png`;
    if (sharedPictures.some((folder) => path.startsWith(folder))) return { [file]: await draw(svg) };
    return drawForGames(file, path.replace(/^.*\//, ''), svg);
  });
  return Object.assign({}, ...(await Promise.all(made)));
}

const recipes: Recipe[] = [
  { name: 'parts', from: ['svg/kit', '/tools/art/kit/svg'], make: makeParts },
  { name: 'pictures', from: ['svg'], make: makePictures },
];
export default recipes;
