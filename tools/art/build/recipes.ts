import { existsSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { recall, remember } from './memory.ts';
import { filesBelow, ROOT, sourceFolders } from './paths.ts';
import { fingerprint, forgetSources } from './sources.ts';
import type { Workers } from './workers.ts';

/** A recipe as the build sees it without loading its code. */
export interface KnownRecipe {
  /** Folder of the art and name of the recipe; no two recipes share it. */
  id: string;
  name: string;
  /** The `recipes.ts` that lists it. */
  list: string;
  /** The file that it is written in, and the sources that it names. */
  sources: string[];
  /** Where its files go, inside the folder of everything made. */
  target: string;
}

/** Every recipe of the checkout, and the lists that could not be read. */
export async function findRecipes(workers: Workers): Promise<{ recipes: KnownRecipe[]; broken: string[] }> {
  forgetSources();
  const broken: string[] = [];
  const lists = await Promise.all(
    findLists().map((list) =>
      readList(list, workers).catch((error: Error) => {
        broken.push(list);
        console.error(`${list} can't be read: ${error.message}`);
        return [];
      }),
    ),
  );
  return { recipes: lists.flat(), broken };
}

function findLists(folder = ''): string[] {
  const own = join(folder, 'art/recipes.ts');
  const below = sourceFolders(folder).flatMap(findLists);
  return existsSync(join(ROOT, own)) ? [own, ...below] : below;
}

async function readList(list: string, workers: Workers): Promise<KnownRecipe[]> {
  // Some lists have a recipe for each file of a folder.
  const print = fingerprint([list], filesBelow(dirname(list)));
  const known = recall<{ print: string; recipes: KnownRecipe[] }>(list);
  if (known?.print === print) return known.recipes;

  const target = dirname(dirname(list));
  const entries = await workers.list(list);
  const recipes = entries.map(({ name, home, from }) => ({
    id: `${target === '.' ? '' : `${target} · `}${name}`,
    name,
    list,
    sources: [
      home,
      ...from.map((path) => (path.startsWith('/') ? path.slice(1) : join(dirname(home), path))),
    ],
    target,
  }));
  const twice = recipes.find(({ id }, at) => recipes.findIndex((other) => other.id === id) !== at);
  if (twice) throw new Error(`two recipes are called "${twice.name}"`);
  remember(list, { print, recipes });
  return recipes;
}
