/*
 * Reads sources as text and folders as lists, to find art modules that no code names and numbered
 * entries that share a number.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { expect, it } from 'vitest';
import { filesBelow, sourceFolders } from './build/paths.ts';

/** Recipes and names are found by the build and by tests; levels and shores are all that their folders hold. */
const FOUND = /\/(recipes|names|levels\/\d+-[\w-]+|shores\/\d+-\w+\/shore|[\w-]+\.test)\.ts$/;

it('what an art folder holds is also used, or stands in a list: else nobody ever sees it', () => {
  const code = sourceFolders()
    .flatMap(filesBelow)
    .filter((file) => file.endsWith('.ts'));
  const used = new Set(
    code.flatMap((file) => {
      // Only paths in single quotes count, joined to the folder of the file that names them:
      // `'../art/a.ts'` in `games/x/play/b.ts` gives `games/x/art/a.ts`.
      const named = readFileSync(file, 'utf8').matchAll(/'([^'\s]+\.ts)'/g);
      return [...named].map(([, path]) => join(dirname(file), path!));
    }),
  );
  const art = code.filter((file) => /^(?!tools).*\bart\//.test(file) && !FOUND.test(file));
  expect(art.length).toBeGreaterThan(100);
  expect(art.filter((file) => !used.has(file))).toEqual([]);
});

it.each(['games/tank/art/levels', 'games/runner/art/world/shores'])(
  '%s is played by the numbers before its names, each of which comes once',
  (folder) => {
    const names = readdirSync(folder).filter((name) => /^\d/.test(name));
    const numbers = names.map((name) => Number.parseInt(name, 10));
    expect(names.length).toBeGreaterThan(5);
    // For the numbers 1, 2, 2 the first and last places of 2 differ, so both of its names are
    // told.
    const twice = names.filter(
      (_, at) => numbers.indexOf(numbers[at]!) !== numbers.lastIndexOf(numbers[at]!),
    );
    expect(twice).toEqual([]);
  },
);
