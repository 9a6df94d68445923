import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { LooseAtlas } from '../../../../tools/art/atlas.ts';
import { dressLayout } from '../../../../tools/art/kit/colours.ts';
import { drawings, KIT_FOLDER } from '../../../../tools/art/kit/pictures.ts';
import type { Made } from '../../../../tools/art/recipe.ts';
import { whiteScreen } from './layouts/loading.ts';
import { drawLoadingScene } from './loadingScene.ts';

const FOLDER = 'initLoad/';
const SCENE = 'bg';

/** The first screen shows its pictures by their own paths, as nothing else is loaded yet. */
const pathOf = (name: string) => `${FOLDER}${name}.${name === SCENE ? 'jpg' : 'png'}`;

export async function makeWhiteScreen(): Promise<Made> {
  const layout = JSON.stringify(dressLayout(whiteScreen, 'rope'), (field, value) =>
    field === 'skin' ? pathOf(value) : value,
  );
  return { 'loading.json': layout, [pathOf(SCENE)]: await drawLoadingScene() };
}

/** Frame and fill of the bar, and the blocks of the game's name. */
export function whiteScreenParts(): LooseAtlas {
  const own = (name: string) => readFileSync(join(import.meta.dirname, `svg/loading/${name}.svg`), 'utf8');
  const blocks = Object.entries(drawings(KIT_FOLDER)).filter(([name]) =>
    /^block-(red|yellow|green|blue)$/.test(name),
  );
  const pictures = { a: own('load-frame'), b: own('load-fill'), ...Object.fromEntries(blocks) };
  const files = Object.entries(pictures).map(([name, svg]) => [`${name}.png`, svg]);
  return { prefix: FOLDER, pictures: Object.fromEntries(files), density: 2 };
}
