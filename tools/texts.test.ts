/*
 * Reads the sources below the listed folders, and index.html, and fails with file and line
 * wherever a narrow mark stands beside a Chinese character.
 */
import { readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { allGames } from '../sdkConfig/games.ts';
import { filesBelow } from './art/build/paths.ts';

/** Where texts for players stand. Those that others have fixed word for word lie elsewhere. */
const PLACES = [
  ...allGames.map((game) => `games/${game}/art`),
  'games/tank/hotel/art',
  'sdkPref/art',
  'sdkConfig',
  'phone',
  'shell',
  'engine',
  'tools/art/kit',
];

it('Chinese characters have their own wide commas, colons and question marks beside them', () => {
  const lines = [...PLACES.flatMap(filesBelow), 'index.html']
    .filter((file) => /(?<!\.test)\.(ts|html|css)$/.test(file))
    .flatMap((file) =>
      readFileSync(file, 'utf8')
        .split('\n')
        .map((line, at) => `${file}:${at + 1} ${line.trim()}`),
    );
  // One space may lie between a character and the mark after it, none between a mark and the
  // character after it: "好 ," is found, "a, 好" is not.
  expect(lines.filter((line) => /[\u4e00-\u9fff] ?[,;:?]|[,;:?][\u4e00-\u9fff]/.test(line))).toEqual([]);
});
