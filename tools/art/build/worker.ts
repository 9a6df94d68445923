/** One process of the art build: reads lists of recipes and makes what it is told to. */
import { dirname, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { checkInks } from '../inks.ts';
import type { Recipe } from '../recipe.ts';
import { ROOT } from './paths.ts';
import { withImports } from './sources.ts';
import type { Answer, Entry, Task } from './workers.ts';

process.on('message', async (task: Task) => {
  const start = performance.now();
  try {
    const recipes = await readRecipes(task.list);
    if (task.name === undefined)
      return answer({ entries: await entriesOf(task.list, recipes), milliseconds: 0 });
    const made = await recipes.find(({ name }) => name === task.name)!.make();
    checkInks(made);
    answer({ made, milliseconds: performance.now() - start });
  } catch (error) {
    answer({ error: error instanceof Error ? (error.stack ?? error.message) : String(error) });
  }
});

function answer(answer: Answer): void {
  process.send!(answer);
}

async function readRecipes(list: string): Promise<Recipe[]> {
  const { default: recipes } = await load(list);
  if (!Array.isArray(recipes)) throw new Error('its default export is no list of recipes');
  return recipes;
}

function load(file: string): Promise<Record<string, unknown>> {
  return import(pathToFileURL(join(ROOT, file)).href);
}

async function entriesOf(list: string, recipes: Recipe[]): Promise<Entry[]> {
  const homes = new Map<unknown, string>();
  // Lists are joined from files beside; the one farthest from the joint list is where a recipe is written.
  for (const file of withImports([list]).filter((file) => file.startsWith(`${dirname(list)}/`)))
    if (file.endsWith('.ts'))
      for (const value of Object.values(await load(file)).flat()) homes.set(value, file);
  return recipes.map((recipe) => ({ name: recipe.name, from: recipe.from, home: homes.get(recipe) ?? list }));
}
