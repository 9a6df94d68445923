import { readFileSync } from 'node:fs';
import { createFont } from 'fonteditor-core';
import { expect, it } from 'vitest';
import type { LabelLayout, Layout, PackageFile } from '../../engine/flat/description.ts';
import type { Share } from '../../engine/Share.ts';
import { filesBelow } from './build/paths.ts';
import { TEXT_FONT } from './fonts.ts';
import { titleFont } from './titleFont.ts';

const FONTS = { title: titleFont(), text: TEXT_FONT };
/** So little beyond its box is never seen. */
const HAIR = 2;

/** Words that get smaller to fit into their box stay as large as this: smaller ones look odd beside others. */
const SMALLEST: Share = 0.75;

/** Texts with a box of their own in which they don't break their lines. */
function labelsIn(part: Layout): LabelLayout[] {
  const own = part.is === 'label' && part.text && part.width && !part.wrap ? [part] : [];
  const components = 'components' in part ? Object.values(part.components ?? {}) : [];
  return [...own, ...[...(part.children ?? []), ...components].flatMap(labelsIn)];
}

/** Tells how wide a line of these characters is, as a multiple of its font size. */
function rulerFor(file: string, characters: string): (line: string) => number {
  const codesOf = (text: string) => [...text].map((character) => character.codePointAt(0)!);
  const font = createFont(readFileSync(file), { type: 'ttf', subset: codesOf(characters) });
  const { unitsPerEm } = font.get().head;
  const widthOf = (code: number) => font.find({ unicode: [code] })[0]?.advanceWidth ?? unitsPerEm;
  return (line) => codesOf(line).reduce((sum, code) => sum + widthOf(code), 0) / unitsPerEm;
}

it('words are no wider than their box', () => {
  const labels = filesBelow('built').flatMap((path) => {
    const text = readFileSync(path, 'utf8');
    if (!text.startsWith('{') || !text.includes('"is":"label"')) return [];
    const file = JSON.parse(text) as Layout | PackageFile;
    const parts = 'is' in file ? [file] : Object.values(file.components ?? {});
    return parts.flatMap(labelsIn).map((label) => ({ path, ...label }));
  });
  expect(labels.length).toBeGreaterThan(500);
  const faults = Object.entries(FONTS).flatMap(([font, file]) => {
    const own = labels.filter(({ face = 'title' }) => face === font);
    const measure = rulerFor(file, own.map(({ text }) => text).join(''));
    return own.flatMap(({ path, text = '', fontSize = 30, width = 0, shrink }) => {
      const smallest = fontSize * (shrink ? SMALLEST : 1);
      const wide = Math.round(Math.max(...text.split('\n').map(measure)) * smallest);
      return wide > width + HAIR
        ? [`${path}: "${text}" is ${wide} wide at a size of ${smallest}, its box ${width}`]
        : [];
    });
  });
  expect(faults).toEqual([]);
});
