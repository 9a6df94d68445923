/*
 * Holds the names that code and layouts use against the layouts themselves. The first test takes
 * what the compiler hears code ask for and looks in the places that belong to the asking file. The
 * others walk the layout trees, for the parts that they change and for the scripts that they name.
 */
import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { expect, it } from 'vitest';
import { filesBelow } from '../build/paths.ts';
import { type Asked, askedNames } from './asked.ts';
import { type Place, places, Speakers } from './places.ts';
import type { Tree } from './tree.ts';

/** Code that players run. */
const CODE = ['games', 'common', 'sdk']
  .flatMap(filesBelow)
  .filter((file) => /(?<!\.test)\.ts$/.test(file) && !/\/(art|testing|tryout)\//.test(file));

/** Whether a layout holds something of that name, at any depth. */
function holds(tree: Tree, kind: Asked['kind'], way: readonly RegExp[]): boolean {
  // Adding an `s` to the kind gives the field of the tree, such as `controllers`. There only the
  // first step of the way is compared, while a part needs its whole way.
  const isHere = kind === 'part' ? leads(tree, way) : tree[`${kind}s`]?.some((name) => way[0]!.test(name));
  return isHere || tree.children.some((child) => holds(child, kind, way));
}

/**
 * The first pattern has to fit this node itself and the rest its children in turn. Each child that
 * fits is tried, so a twin without the next step does no harm.
 */
const leads = (tree: Tree, [name, ...way]: readonly RegExp[]): boolean =>
  name!.test(tree.name) && (way.length === 0 || tree.children.some((child) => leads(child, way)));

/** `UIPanel/Win.json`, or `Start in GameMain.bin`. */
const layoutOf = ({ kind, name, file }: Place) =>
  kind === 'component' ? `${name} in ${basename(file)}` : file.replace(/^built\/\w+\/\w+\//, '');

/**
 * A `*` stands for at least one character: `item*` fits `item3`, but not `item`.
 */
const wayTo = (path: string) => path.split('/').map((name) => new RegExp(`^${name.replaceAll('*', '.+')}$`));

it('layouts hold every part, controller and transition that their screens ask for', () => {
  const asked = askedNames().filter(({ file }) => CODE.includes(file));
  expect(asked.length).toBeGreaterThan(700);
  const speakers = new Speakers(CODE, asked);
  const missing = asked.flatMap(({ file, line, kind, name }) => {
    const meant = speakers.placesOf(file);
    // One place that holds the name is enough, even if others of the same file lack it.
    if (meant.some(({ tree }) => holds(tree, kind, wayTo(name)))) return [];
    // Places from tables count in the search above, but are left out of the message, which names
    // five layouts at most.
    const layouts = new Set(meant.filter((place) => !speakers.inTables.includes(place)).map(layoutOf));
    const where = [...layouts].slice(0, 5).join(', ') || 'any layout';
    return `${file}:${line} asks for the ${kind} "${name}", which is not in ${where}`;
  });
  expect(missing).toEqual([]);
});

it('layouts hold every part that they move and switch themselves', () => {
  // A path starts at the children of the node that lists it, so a node's own name is no part of
  // it.
  const missing = ({ changes = [], children }: Tree): string[] => [
    ...changes.filter((path) => !children.some((child) => leads(child, wayTo(path)))),
    ...children.flatMap(missing),
  ];
  const screens = places.filter(({ kind }) => kind !== 'script');
  expect(screens.length).toBeGreaterThan(150);
  const faults = screens.flatMap(({ name, file, tree }) =>
    missing(tree).map((path) => `${name} in ${file} changes "${path}", which is not there`),
  );
  expect(faults).toEqual([]);
});

/** Where code says which script a name means, at once or for later. */
const REGISTERED = /registerScript\(\s*'([^']+)'|^ +'?([\w/]+)'?: async \(\) =>/gm;

it('each script that a layout names is there, and imported by its game: without it the part does nothing', () => {
  const texts = CODE.map((file) => [file, readFileSync(file, 'utf8')] as const);
  const registered = texts.flatMap(([home, text]) =>
    [...text.matchAll(REGISTERED)].map(([, key, later]) => ({ key: key ?? later, home })),
  );
  // A script counts if its home is in `sdk/`, in the game's folder, or named by a file of that
  // game. For the last, the text must hold the file name between a slash and a closing quote, as
  // in `/Foo.ts'`.
  const isThere = (wanted: string, game = '') => {
    const isOfGame = (file: string) => file.startsWith(`games/${game}/`);
    const isImported = (home: string) =>
      texts.some(([file, text]) => isOfGame(file) && text.includes(`/${basename(home)}'`));
    return registered.some(
      ({ key, home }) => key === wanted && (home.startsWith('sdk/') || isOfGame(home) || isImported(home)),
    );
  };
  const keysIn = ({ scripts = [], children }: Tree): string[] => [...scripts, ...children.flatMap(keysIn)];
  const screens = places.filter(({ kind }) => kind !== 'script');
  const missing = screens.flatMap(({ file, game, tree }) =>
    keysIn(tree)
      .filter((key) => !isThere(key, game))
      .map((key) => `${file} names the script "${key}", which no code of its game registers or imports`),
  );
  expect(screens.flatMap(({ tree }) => keysIn(tree)).length).toBeGreaterThan(100);
  expect(missing).toEqual([]);
});
