/*
 * Holds games, their pages, styles and imports to rules by reading sources as text, so no page is
 * opened. Paths are relative, so the tests must start in the project's root. Most build a list of
 * offenders and expect it to be empty, so that a failure names them.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { expect, it } from 'vitest';
import { allGames, games } from '../sdkConfig/games.ts';
import { filesBelow } from './art/build/paths.ts';

// Whoever adds a game is told here what else has to know it.

it('each folder in games/ stands in the list of games, which has no other', () => {
  // A loose file in games/ fails this too. The list is copied since sort() would reorder the
  // shared one.
  expect(readdirSync('games').sort()).toEqual([...allGames].sort());
});

it.each(allGames)('the page of %s has the name and the colours of its card', (game) => {
  const page = readFileSync(`games/${game}/index.html`, 'utf8');
  expect(page).toContain(`class="${game}"`);
  expect(page).toContain(`<title>${games[game].name}</title>`);
});

/** What the hall, its ads and the pages of games look like, and the classes to which that applies. */
const hall = ['shell', 'phone'].flatMap(filesBelow);
const styles = hall.filter((file) => file.endsWith('.css')).map((file) => readFileSync(file, 'utf8'));
/**
 * A name counts if a brace follows before a quote or semicolon: `.card .name {` gives both,
 * `url('a.png');` none.
 */
const styled = styles.flatMap((text) =>
  [...text.matchAll(/\.([a-z][\w-]*)(?=[^"';]*\{)/g)].map(([, name]) => name!),
);

it.each(allGames)(
  '%s can be the class of a card and a page: it is no other one, and CSS takes it',
  (game) => {
    expect(game).toMatch(/^[a-z][a-z0-9-]*$/);
    expect(styled).not.toContain(game);
  },
);

// Template parts are cut out first: `card ${game}` asks only for `card`.
it('each class in the markup of hall and ads has a style of that name', () => {
  const missing = hall
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
    .flatMap((file) =>
      [...readFileSync(file, 'utf8').matchAll(/(?:class="|className = ['`]|classList\.\w+\(['`])([^"'`]*)/g)]
        .flatMap(([, names]) => names!.replace(/\$\{.*?\}/g, '').split(/\s+/))
        .filter((name) => name && !styled.includes(name))
        .map((name) => ({ file, name })),
    );
  expect(missing).toEqual([]);
});

it.each(allGames)('the line of %s leaves room for who moves on its card', (game) => {
  expect(games[game].line.length).toBeLessThanOrEqual(10);
});

it.each(allGames)('%s knows no other game: what two of them need has a home in common/', (game) => {
  const strangers = filesBelow(`games/${game}`)
    .filter((file) => file.endsWith('.ts'))
    .flatMap((file) => {
      // From games/rope/play/, '../../tank/save/pay.ts' becomes games/tank/save/pay.ts, a stranger
      // to rope. Tests count as well.
      const named = readFileSync(file, 'utf8').matchAll(/'(\.\.?\/[^']+\.ts)'/g);
      return [...named].map(([, path]) => ({ file, asksFor: join(dirname(file), path!) }));
    })
    .filter(({ asksFor }) => asksFor.startsWith('games/') && !asksFor.startsWith(`games/${game}/`));
  expect(strangers).toEqual([]);
});

it('games ask for videos through watchVideo alone, which wants to know what a late one brings', () => {
  // `this.showVideo` is let through, the same call on another object isn't.
  const askers = filesBelow('games')
    .filter((file) => file.endsWith('.ts') && !/\.test\.ts$|\/testing\//.test(file))
    .filter((file) => /(?<!this)\.showVideo/.test(readFileSync(file, 'utf8')));
  expect(askers).toEqual([]);
});
