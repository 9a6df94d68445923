/*
 * Compares each recipe's sources and files with the record of its last run, and brings the stale
 * ones up to date. A stale recipe first looks for a kept result with the same fingerprint and goes
 * to a worker only when there is none. Either way its record and files are written at once, while
 * new results are stored together after all jobs have ended.
 */
import { statSync } from 'node:fs';
import { join } from 'node:path';
import { recall, remember, writeWhole } from './memory.ts';
import { BUILT, ROOT } from './paths.ts';
import type { KnownRecipe } from './recipes.ts';
import { type Fresh, findResult, keepResults, type Result } from './results.ts';
import { fingerprint } from './sources.ts';
import type { Workers } from './workers.ts';

/** What a recipe made last time: files in the folder of everything made, with their sizes. */
export interface Last {
  print: string;
  /**
   * Paths include the recipe's target folder; cleaning spares the files that are named here.
   */
  files: Record<string, number>;
  /**
   * Sets the order of the next build. A result kept from before brings along the time that it took
   * when it was made.
   */
  milliseconds: number;
}

/**
 * Makes what is missing or older than its sources, the slowest first, and says which recipes failed. The build has
 * begun at `since` (milliseconds).
 */
export async function makeStale(
  recipes: KnownRecipe[],
  workers: Pick<Workers, 'make'>,
  since: number,
): Promise<{ made: number; failed: string[] }> {
  const jobs = recipes
    .map((recipe) => ({ recipe, print: fingerprint(recipe.sources), last: recall<Last>(recipe.id) }))
    .filter(({ print, last }) => last?.print !== print || !allThere(last))
    .sort((one, other) => (other.last?.milliseconds ?? 1e6) - (one.last?.milliseconds ?? 1e6));
  const failed: string[] = [];
  const fresh: Fresh[] = [];
  await Promise.all(
    jobs.map(async ({ recipe, print }) => {
      // Caught for each job, so that one failure doesn't reject the whole and the others are still
      // finished and kept.
      try {
        const before = findResult(recipe, print);
        const result = before ?? (await workers.make(recipe.list, recipe.name));
        if (!before) fresh.push({ recipe, print, result });
        write(recipe, print, result, before !== undefined);
      } catch (error) {
        failed.push(recipe.id);
        console.error(`✗ ${recipe.id}\n${(error as Error).message}`);
      }
    }),
  );
  keepResults(fresh, since);
  // `made` also counts results that were kept from before.
  return { made: jobs.length - failed.length, failed };
}

function write(recipe: KnownRecipe, print: string, { made, milliseconds }: Result, isOld: boolean): void {
  // Text becomes bytes first, because the recorded size is compared with that on disk: "é" has
  // length 1 but takes 2 bytes.
  const contents = Object.entries(made).map(([path, content]): [string, Uint8Array] => [
    join(recipe.target, path),
    Buffer.from(content),
  ]);
  const files = Object.fromEntries(contents.map(([path, content]) => [path, content.byteLength]));
  // Remembered first: a build beside this one removes files that nobody remembers.
  remember(recipe.id, { print, files, milliseconds } satisfies Last);
  for (const [path, content] of contents) writeWhole(join(ROOT, BUILT, path), content);
  // Below 10 kB one decimal is shown: 9500 bytes give "9.5 kB", 12340 give "12 kB".
  const kilobytes = contents.reduce((sum, [, content]) => sum + content.byteLength, 0) / 1000;
  console.log(
    `✓ ${recipe.id}: ${contents.length} ${contents.length === 1 ? 'file' : 'files'}, ` +
      `${kilobytes.toFixed(kilobytes < 10 ? 1 : 0)} kB, ` +
      (isOld ? 'kept from before' : `${(milliseconds / 1000).toFixed(1)} s`),
  );
}

/**
 * Compares sizes, not contents. A missing file has no size and so makes the recipe stale; a recipe
 * that made no files passes.
 */
function allThere({ files }: Last): boolean {
  return Object.entries(files).every(
    ([path, size]) => statSync(join(ROOT, BUILT, path), { throwIfNoEntry: false })?.size === size,
  );
}
