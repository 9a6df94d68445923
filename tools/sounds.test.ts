import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { expect, it } from 'vitest';
import { filesBelow } from './art/build/paths.ts';
import type { Recipe } from './art/recipe.ts';
import { complaints } from './tests/complaints.ts';

/** Where games list their sounds. A part of a game, such as the hotel, puts its own folder before their names. */
const LISTS = filesBelow('games').flatMap((file) => {
  const [, game, part] = /^games\/(\w+)\/(.*)art\/sound\/recipes\.ts$/.exec(file) ?? [];
  return game === undefined ? [] : [{ file, game, part }];
});
/** Code that no player runs. */
const ELSEWHERE = /\.test\.ts$|\/(art|testing|tryout)\//;
/** What is only tuned or ended isn't heard. */
const NOT_PLAYED = /\b(vary|climb|stopSound)\([^;]*$/;
/** A constant or an entry of a table, such as `SHINE = soundFile('shine')`: it still has to be used. */
const CONSTANT =
  /^(?:export )?(?:class|const) (\w+)(?!.*^(?:export )?(?:class|const) ).* (\w+)(?: =|:) soundFile\($/ms;

/** Takes all sounds out of their lists, and lets the compiler say where code misses which: `rope Thud`. */
function playedSounds(): Set<string> {
  const silent = LISTS.map(({ file }): [string, string] => {
    const names = [...readFileSync(file, 'utf8').matchAll(/^export const (\w+)/gm)];
    return [file, names.map(([, name]) => `export const ${name} = { silence: 0 };`).join('\n')];
  });
  const played = complaints(Object.fromEntries(silent)).flatMap(({ file, pos, text }) => {
    if (ELSEWHERE.test(file) || !isPlayed(file, pos)) return [];
    const [, game] = file.split('/');
    return [...text.matchAll(/"([^"]+)"/g)].map(([, name]) => `${game} ${name}`);
  });
  return new Set(played);
}

function isPlayed(file: string, pos: number): boolean {
  const before = readFileSync(file, 'utf8').slice(0, pos);
  if (NOT_PLAYED.test(before)) return false;
  const [, owner, name] = CONSTANT.exec(before) ?? [];
  return owner === undefined || isUsed(file.split('/')[1]!, owner, name!);
}

const textsOf = (game: string, isMeant: (file: string) => boolean): string[] =>
  filesBelow(`games/${game}`)
    .filter((file) => file.endsWith('.ts') && isMeant(file))
    .map((file) => readFileSync(file, 'utf8'));

/** Whether a game asks for an entry by its name, or goes through all that its owner has. */
function isUsed(game: string, owner: string, name: string): boolean {
  const use = new RegExp(`\\b${owner}(\\.${name}\\b|\\[(?!\\]))|(?<!: )\\b${owner}[);]`);
  return textsOf(game, (file) => !ELSEWHERE.test(file)).some((text) => use.test(text));
}

/** Whether a transition of a screen begins the sound by itself: layouts have its path. */
function isInLayout(game: string, name: string): boolean {
  const step = new RegExp(` sound: '[^']*/${name}\\.\\w+'`);
  return textsOf(game, (file) => file.includes('/art/')).some((text) => step.test(text));
}

it('every sound is also played: a name in a recipe alone is never heard', async () => {
  const played = playedSounds();
  const made = await Promise.all(
    LISTS.map(async ({ file, game, part }) => {
      const { sound } = (await import(resolve(file))) as { sound: Recipe[] };
      return sound.map(({ name }) => ({ file, name, game, asked: `${part}${name}` }));
    }),
  );
  const silent = made
    .flat()
    .filter(({ game, asked }) => !played.has(`${game} ${asked}`) && !isInLayout(game, asked));
  expect(made.flat().length).toBeGreaterThan(80);
  expect(silent.map(({ file, name }) => `${file} makes "${name}", but no code plays it`)).toEqual([]);
});
