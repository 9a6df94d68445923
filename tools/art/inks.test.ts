/*
 * Tries the colour checks on small made-up drawings and screens first, then on the project's own
 * SVG files and on the colours written in its TypeScript. The checks throw at the first fault, so
 * `complaint` turns that into a message, or `undefined` when all is well, which lets a test gather
 * the faults of many files before it fails.
 */
import { readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { filesBelow, sourceFolders } from './build/paths.ts';
import { checkInks, withRealInks } from './inks.ts';

const REAL =
  '#fff|#FFF8|#12aBcD|#12aBcD80|tomato|RebeccaPurple|transparent|none|currentColor|rgb(1, 2, 3)|rgb(10% 20% 30% / .5)|' +
  'rgba(1,2,3,.4)|hsl(120deg, 50%, 50%)|url(#sun)|url(#sun) red';
const FALSE = '#ff|#12345|#12345g|gren|fff||rgb(red)|url(#moon)|undefined';

/**
 * `url(#sun)` finds its gradient here and `url(#moon)` finds none. The `freeze` is no colour and
 * must not be taken for one.
 */
const drawing = (look: string) =>
  `<svg><defs><radialGradient id="sun"/></defs><animate fill="freeze"/><path d="M0 0" ${look}/></svg>`;
const complaint = (make: () => unknown) => {
  try {
    make();
  } catch (error) {
    return (error as Error).message;
  }
  return undefined;
};

it('tells of each colour in a drawing that does not exist, and of no other', () => {
  const looks = (ink: string) => [
    `fill="${ink}"`,
    `stroke='${ink}'`,
    `stop-color="${ink}"`,
    `style="opacity:1; fill:${ink}"`,
  ];
  for (const ink of REAL.split('|'))
    expect(looks(ink).map((look) => complaint(() => withRealInks(drawing(look))))).toEqual(
      Array(4).fill(undefined),
    );
  for (const ink of FALSE.split('|'))
    for (const look of looks(ink))
      expect(
        complaint(() => withRealInks(drawing(look))),
        look,
      ).toContain(ink);
});

it('tells of colours in screens and models, by file and word', () => {
  const screen = (color: string) => ({
    'menu.json': JSON.stringify({ text: '#1', color, colors: ['#fff', color] }),
  });
  expect(complaint(() => checkInks(screen('#ffffff')))).toBeUndefined();
  // `text` holds `#1` without complaint, as it is no colour field. `color` is written before
  // `colors`, so the message names the single field and not the list.
  expect(complaint(() => checkInks(screen('#fffffg')))).toBe(
    '"#fffffg" in "color":"#fffffg" of menu.json is no colour',
  );
});

const sources = sourceFolders().flatMap(filesBelow);

it('pictures that pages show as they are have only colours that exist', () => {
  const drawings = sources.filter((file) => file.endsWith('.svg'));
  // Without this, a search that finds no files would pass, as an empty list has no faults.
  expect(drawings.length).toBeGreaterThan(100);
  const faults = drawings.map((file) => [file, complaint(() => withRealInks(readFileSync(file, 'utf8')))]);
  expect(faults.filter(([, fault]) => fault)).toEqual([]);
});

it('code names only colours that exist: three.js would take others for white', () => {
  const code = sources
    .filter((file) => /(?<!\.(test|spec))\.ts$/.test(file))
    .map((file) => [file, readFileSync(file, 'utf8')]);
  // Takes whole strings in single quotes, such as `'#fff'`, but not the argument of a
  // `querySelector`.
  const inks = code.flatMap(([file, text]) =>
    // What begins in the same way and is no colour is looked for in the page.
    [...text!.matchAll(/(?<!querySelector(?:<\w+>)?\()'(#\w+)'/g)].map(([, ink]) => ({ file, ink })),
  );
  expect(inks.length).toBeGreaterThan(1000);
  // Each colour is put into a drawing's `fill`, so code is held to the same rules as pictures.
  expect(inks.filter(({ ink }) => complaint(() => withRealInks(drawing(`fill="${ink}"`))))).toEqual([]);
});
