import { rmSync, statSync } from 'node:fs';
import { join, relative } from 'node:path';
import type { Last } from './make.ts';
import { recall } from './memory.ts';
import { BUILT, filesBelow, ROOT } from './paths.ts';
import type { KnownRecipe } from './recipes.ts';
import { VERSIONS } from './versions.ts';

/**
 * Removes files that no recipe makes any more, and names files that two recipes make. What is newer than
 * `since` (milliseconds) comes from a build beside this one and stays.
 */
export function clean(recipes: KnownRecipe[], since: number): number {
  const makers = new Map<string, string>();
  for (const { id } of recipes)
    for (const file of Object.keys(recall<Last>(id)?.files ?? {})) {
      if (makers.has(file)) console.error(`${file} is made twice: by ${makers.get(file)} and ${id}`);
      makers.set(file, id);
    }
  const old = filesBelow(BUILT).filter(
    (file) =>
      !makers.has(relative(BUILT, file)) &&
      !file.endsWith(`/${VERSIONS}`) &&
      isOlder(join(ROOT, file), since),
  );
  for (const file of old) rmSync(join(ROOT, file), { force: true });
  return old.length;
}

function isOlder(file: string, since: number): boolean {
  const times = statSync(file, { throwIfNoEntry: false });
  return times !== undefined && times.mtimeMs < since;
}
