import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { games } from '../../sdkConfig/games.ts';
import { drawPicture, encodePicture } from '../../tools/art/pictures.ts';
import type { Made, Recipe } from '../../tools/art/recipe.ts';
import { recolour } from './colours.ts';

const drawings = join(import.meta.dirname, 'svg');

/** Phones draw about two pixels for each unit of the design. */
const DENSITY = 2;

async function draw(svg: string): Promise<Uint8Array> {
  return encodePicture(await drawPicture(svg, DENSITY));
}

/** Each drawing becomes the picture of its path. Those of the kit are made once for each game. */
async function makePictures(): Promise<Made> {
  const made: Made = {};
  for (const file of readdirSync(drawings, { recursive: true, encoding: 'utf8' })) {
    if (!file.endsWith('.svg')) continue;
    const svg = readFileSync(join(drawings, file), 'utf8');
    const path = file.replace('.svg', '');
    if (!path.startsWith('kit/')) made[`${path}.png`] = await draw(svg);
    else for (const game of games) made[`${game}/${path}@${DENSITY}x.png`] = await draw(recolour(svg, game));
  }
  return made;
}

const recipes: Recipe[] = [{ name: 'pictures', from: ['svg'], make: makePictures }];
export default recipes;
