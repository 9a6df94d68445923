import { statSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { Made } from '../recipe.ts';
import { Kept } from './Kept.ts';
import { filesBelow, MEMORY, ROOT } from './paths.ts';
import type { KnownRecipe } from './recipes.ts';
import { fingerprint, withImports } from './sources.ts';

/** What a recipe made, and how long that took. */
export interface Result {
  made: Made;
  milliseconds: number;
}

/** A result of this build, with the fingerprint that its sources had. */
export interface Fresh {
  recipe: KnownRecipe;
  print: string;
  result: Result;
}

/** Whoever takes a change back, or goes to another branch, has here what was made before. All art has room 25 times. */
const kept = new Kept<Result>(join(MEMORY, 'results'), 1e9);

/** What the recipe made of the same sources before, if it is still there. */
export const findResult = (recipe: KnownRecipe, print: string) => kept.find(keyOf(recipe, print));

/** Keeps what was made in a build that began at `since` (milliseconds). */
export function keepResults(fresh: Fresh[], since: number): void {
  if (fresh.length === 0) return;
  for (const { recipe, print, result } of withoutChanged(fresh, since))
    kept.keep(keyOf(recipe, print), result);
  kept.clear();
}

/** Recipes of one file have the same sources, and other packages may make something else of them. */
const keyOf = ({ id }: KnownRecipe, print: string) => fingerprint(['package-lock.json'], [id, print]);

/** Whoever saves a source while art is made of it can't know which state it shows: that is not kept. */
function withoutChanged(fresh: Fresh[], since: number): Fresh[] {
  const sourcesOf = (some: Fresh[]) =>
    withImports([...new Set(some.flatMap(({ recipe }) => recipe.sources))].flatMap(filesBelow));
  const isNew = (path: string) =>
    (statSync(join(ROOT, path), { throwIfNoEntry: false })?.ctimeMs ?? since) >= since;
  // A folder changes with the names in it; that of the checkout does so with each build.
  const isChanged = (file: string) => isNew(file) || (dirname(file) !== '.' && isNew(dirname(file)));
  const changed = new Set(sourcesOf(fresh).filter(isChanged));
  if (changed.size === 0) return fresh;
  return fresh.filter((one) => !sourcesOf([one]).some((file) => changed.has(file)));
}
