import { readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import type { Layout, PackageFile } from '../../engine/flat/description.ts';
import { allGames } from '../../sdkConfig/games.ts';
import { filesBelow } from './build/paths.ts';

/** Where games say how wide their stage is: as they open it, or in their settings. Both need a browser to run. */
const WIDTH = /(?:openGame\(\{[^}]*\bwidth:|class GameConfig \{[^}]*\bwidth =) (\d+)/;

function stageOf(game: string): number {
  const code = filesBelow(`games/${game}`).filter((file) => file.endsWith('.ts'));
  const told = code.flatMap((file) => WIDTH.exec(readFileSync(file, 'utf8'))?.[1] ?? []);
  expect(told, `the width of the stage of ${game}, in openGame({ … }) or in its GameConfig`).toHaveLength(1);
  return Number(told[0]);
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
  const faults = allGames.flatMap((game) => {
    const wide = stageOf(game);
    return filesBelow(`built/games/${game}`).flatMap((path) =>
      screensOf(path, wide).flatMap((screen) => {
        screens++;
        return beyond(screen, wide).map((fault) => `${path}: ${fault}, the stage from 0 to ${wide}`);
      }),
    );
  });
  expect(screens).toBeGreaterThan(60);
  expect(faults).toEqual([]);
});
