import { readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import type { Layout, PackageFile } from '../../engine/flat/description.ts';
import { filesBelow } from './build/paths.ts';

/** The widest stage of a game. */
const WIDE = 750;

/** What fills the phone: a file of its own, or some parts of a package. */
function screensOf(path: string): Layout[] {
  const text = readFileSync(path, 'utf8');
  if (!text.startsWith('{') || !text.includes('"is":"button"')) return [];
  const file = JSON.parse(text) as Layout | PackageFile;
  const layouts = 'components' in file ? Object.values(file.components ?? {}) : [file as Layout];
  return layouts.filter(({ stretch, width }) => stretch || width === WIDE);
}

/** Buttons in it that reach beyond the sides of the screen. It begins so far from the left one. */
function beyond(parent: Layout, start = 0): string[] {
  // The finger brings what lies in it.
  if (parent.is === 'scroller') return [];
  return (parent.children ?? []).flatMap((child) => {
    const { is, name, x = 0, width = 0, pivot = [0, 0] } = child;
    const left = start + x - (pivot === 'middle' ? width / 2 : pivot[0]);
    const isOut = is === 'button' && (left < 0 || left + width > WIDE);
    return [...(isOut ? [`"${name}" goes from ${left} to ${left + width}`] : []), ...beyond(child, left)];
  });
}

it('every button lies between the sides of its screen', () => {
  const screens = filesBelow('built/games').flatMap((path) =>
    screensOf(path).map((screen) => ({ path, screen })),
  );
  expect(screens.length).toBeGreaterThan(60);
  const faults = screens.flatMap(({ path, screen }) =>
    beyond(screen).map((fault) => `${path}: ${fault}, the screen from 0 to ${WIDE}`),
  );
  expect(faults).toEqual([]);
});
