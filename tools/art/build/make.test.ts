/*
 * Runs a copy of the build inside a temporary checkout, with a mock in place of the worker
 * processes, so that the number of its calls tells what was really made and what was only fetched.
 * The tests share that mock and one source file, and each begins without built files or cache. The
 * last test leaves the build aside and tries the store of results alone, with a small limit.
 */
import {
  cpSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  truncateSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import type { Kept } from './Kept.ts';
import type { makeStale } from './make.ts';

/** A checkout with one recipe: it shouts what its source says. The build works on the checkout in which it lies. */
const root = mkdtempSync(join(tmpdir(), 'art-'));
const source = join(root, 'words.txt');
const results = join(root, '.cache/art/results');
const recipe = { id: 'shout', name: 'shout', list: 'art/recipes.ts', sources: ['words.txt'], target: '' };
const make = vi.fn();

let build: typeof makeStale;
let Folder: typeof Kept<string>;

beforeAll(async () => {
  cpSync(import.meta.dirname, join(root, 'tools/art/build'), { recursive: true });
  build = (await import(join(root, 'tools/art/build/make.ts'))).makeStale;
  Folder = (await import(join(root, 'tools/art/build/Kept.ts'))).Kept;
  vi.spyOn(console, 'log').mockReturnValue();
});
afterAll(() => rmSync(root, { recursive: true }));

beforeEach(() => {
  for (const folder of ['built', '.cache']) rmSync(join(root, folder), { recursive: true, force: true });
  make.mockReset();
  make.mockImplementation(async () => ({
    made: { 'shout.txt': readFileSync(source, 'utf8').toUpperCase() },
    milliseconds: 1,
  }));
});

/** What is made of the words, and how often something was made until now. */
async function shout(words: string, since = Number.POSITIVE_INFINITY) {
  writeFileSync(source, words);
  const { forgetSources } = await import(join(root, 'tools/art/build/sources.ts'));
  // The build caches the sources it has read; without this, new words would get the fingerprint of
  // the old ones.
  forgetSources();
  // With the default `since`, no existing source counts as changed during the build, so results
  // are kept. With 0 each one does, and nothing is kept.
  await build([recipe], { make }, since);
  return [readFileSync(join(root, 'built/shout.txt'), 'utf8'), make.mock.calls.length];
}

it('who takes a change back has what was made before it', async () => {
  expect(await shout('one')).toEqual(['ONE', 1]);
  expect(await shout('two')).toEqual(['TWO', 2]);
  // The record now belongs to "two", so the recipe is stale, but its result is found by
  // fingerprint and the count stays at 2.
  expect(await shout('one')).toEqual(['ONE', 2]);
  expect(await shout('two')).toEqual(['TWO', 2]);
});

it('a checkout from before has nothing kept, and needs nothing made', async () => {
  await shout('one');
  // The record of the last build lies one folder higher and survives; together with the built file
  // it is enough to skip the recipe.
  rmSync(results, { recursive: true });
  expect(await shout('one')).toEqual(['ONE', 1]);
  expect(await shout('two')).toEqual(['TWO', 2]);
});

// The last case keeps the length, so only a look at the content can notice it; latin1 carries the
// other bytes through unchanged.
it.each([
  ['cut off', (file: string) => truncateSync(file, readFileSync(file).length - 3)],
  ['empty', (file: string) => truncateSync(file)],
  [
    'spoiled',
    (file: string) =>
      writeFileSync(file, readFileSync(file).toString('latin1').replace('ONE', 'OWE'), 'latin1'),
  ],
])('what was kept and is %s is made again', async (_, spoil) => {
  await shout('one');
  // Makes "one" stale again. Otherwise the next build would skip the recipe and never open the
  // spoiled files.
  await shout('two');
  for (const name of readdirSync(results)) spoil(join(results, name));
  expect(await shout('one')).toEqual(['ONE', 3]);
});

it('what was made while its source changed is not taken for that of the older one', async () => {
  // The source says "one" when its fingerprint is taken, but the result shows "two". Were it kept,
  // the last build would return TWO without a third call.
  make.mockImplementationOnce(async () => ({ made: { 'shout.txt': 'TWO' }, milliseconds: 1 }));
  await shout('one', 0);
  await shout('two');
  expect(await shout('one')).toEqual(['ONE', 3]);
});

it('what nobody used for longest makes room', () => {
  const kept = new Folder('.cache/few', 2500);
  for (const [at, print] of ['first', 'second', 'third'].entries()) {
    kept.keep(print, print.padEnd(1000));
    utimesSync(join(root, '.cache/few', print), at, at);
  }
  // Using the oldest must renew it: three entries of 1000 characters exceed 2500, two fit, and now
  // "second" is the one unused for longest.
  kept.find('first');
  kept.clear();
  expect(readdirSync(join(root, '.cache/few')).sort()).toEqual(['first', 'third']);
});
