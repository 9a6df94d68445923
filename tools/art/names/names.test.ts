/*
 * Checks the built files of each game against the game's own list of names, and then the
 * comparison itself on a small package made here. Both ways go through `readTree` and
 * `missingNames`, so the second test shows what a path in a list can reach.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { expect, test } from 'vitest';
import type { PackageFile } from '../../../engine/flat/description.ts';
import { BUILT, ROOT } from '../build/paths.ts';
import { missingNames } from './missing.ts';
import type { Names } from './Names.ts';
import { readTree } from './tree.ts';

const lists = readdirSync(join(ROOT, 'games'))
  .map((game) => ({ game, list: join(ROOT, 'games', game, 'art/names.ts') }))
  .filter(({ list }) => existsSync(list));

test.each(lists)(
  'the files of the game $game have every name that its code asks for',
  async ({ game, list }) => {
    // The list is imported while the test runs, because its path comes from the folders found
    // above.
    const { names } = (await import(pathToFileURL(list).href)) as { names: Names };
    const missing = Object.entries(names).flatMap(([path, wanted]) => {
      const file = join(ROOT, BUILT, 'games', game, path);
      // An absent file is one complaint of its own, and the other files are still compared.
      if (!existsSync(file)) return [`${path} itself`];
      return missingNames(readTree(path, readFileSync(file)), wanted).map((name) => `${path}: ${name}`);
    });
    expect(missing).toEqual([]);
  },
);

test('names are found as games find them, and each missing one is told', () => {
  const file: PackageFile = {
    name: 'Test',
    density: 1,
    items: {},
    components: {
      Pill: {
        is: 'panel',
        controllers: [{ name: 'page', pages: [{}] }],
        children: [{ is: 'label', name: 'title' }],
      },
      Menu: {
        is: 'panel',
        transitions: [{ name: 'open', steps: [] }],
        children: [
          { is: 'node', children: [{ is: 'use', component: 'Pill', name: 'gold' }] },
          { is: 'picture', name: 'title' },
        ],
      },
    },
  };
  const tree = readTree('Test.txt', Buffer.from(JSON.stringify(file)));
  // `gold` lies in a node without a name and is found all the same, and its `title` comes from the
  // component Pill. The empty text in `order` lets that nameless first child pass.
  const good = {
    nodes: ['gold/title', 'title'],
    order: ['', 'title'],
    controllers: ['gold/page'],
    transitions: ['open'],
  };
  expect(missingNames(tree, { components: { Menu: good } })).toEqual([]);
  // The nearest `title` is a picture without children, child 0 has no name, `page` belongs to
  // `gold` and `open` to the menu itself.
  const bad = { nodes: ['title/gold'], order: ['title'], controllers: ['page'], transitions: ['gold/open'] };
  expect(missingNames(tree, { components: { Menu: bad, Shop: {} } })).toEqual([
    'Menu: title/gold',
    'Menu: title as child 0',
    'Menu: controller page',
    'Menu: transition gold/open',
    'component Shop',
  ]);
});
