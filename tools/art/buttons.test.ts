import { readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import type { Layout, PackageFile } from '../../engine/flat/description.ts';
import { filesBelow } from './build/paths.ts';

/** How wide the stage is on which a file of `built/games/<game>/` is shown. Its game's settings need a browser to run. */
function stageOf(path: string): number {
  const settings = readFileSync(`games/${path.split('/')[2]}/start/GameConfig.ts`, 'utf8');
  return Number(/width = (\d+)/.exec(settings)![1]);
}

/** What fills the phone: a file of its own, or some parts of a package. */
function screensOf(path: string, wide: number): Layout[] {
  const text = readFileSync(path, 'utf8');
  if (!text.startsWith('{') || !text.includes('"is":"button"')) return [];
  const file = JSON.parse(text) as Layout | PackageFile;
  const layouts = 'components' in file ? Object.values(file.components ?? {}) : [file as Layout];
  return layouts.filter(({ stretch, width }) => stretch || width === wide);
}

/** Buttons in it that reach beyond the sides of a stage so wide. It begins so far from the left one. */
function beyond(parent: Layout, wide: number, start = 0): string[] {
  // The finger brings what lies in it.
  if (parent.is === 'scroller') return [];
  return (parent.children ?? []).flatMap((child) => {
    const { is, name, x = 0, width = 0, pivot = [0, 0] } = child;
    const left = start + x - (pivot === 'middle' ? width / 2 : pivot[0]);
    const isOut = is === 'button' && (left < 0 || left + width > wide);
    return [
      ...(isOut ? [`"${name}" goes from ${left} to ${left + width}`] : []),
      ...beyond(child, wide, left),
    ];
  });
}

it('every button lies between the sides of its screen', () => {
  let screens = 0;
  const faults = filesBelow('built/games').flatMap((path) => {
    const wide = stageOf(path);
    return screensOf(path, wide).flatMap((screen) => {
      screens++;
      return beyond(screen, wide).map((fault) => `${path}: ${fault}, the stage from 0 to ${wide}`);
    });
  });
  expect(screens).toBeGreaterThan(60);
  expect(faults).toEqual([]);
});
