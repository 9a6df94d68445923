import { readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import type { Layout, PackageFile } from '../../engine/flat/description.ts';
import { place } from '../../engine/flat/stretch.ts';
import { allGames } from '../../sdkConfig/games.ts';
import { BANNER_HEIGHT } from '../../shell/bannerHeight.ts';
import { filesBelow } from './build/paths.ts';

/** Where games say how wide their stage is: as they open it, or in their settings. Both need a browser to run. */
const WIDTH = /(?:openGame\(\{[^}]*\bwidth:|class GameConfig \{[^}]*\bwidth =) (\d+)/;

/** The height of the lowest phones for their width. */
const LOWEST = 16 / 9;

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

interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** Where something lies on the stage, by what its layout says. */
function boxOf({ x = 0, y = 0, width = 0, height = 0, pivot = [0, 0], stretch }: Layout, parent: Box): Box {
  const [pivotX, pivotY] = pivot === 'middle' ? [width / 2, height / 2] : pivot;
  const node = {
    x,
    y,
    width,
    height,
    stretch: stretch ?? null,
    pivot: { x: pivotX, y: pivotY },
    shiftX: 0,
    shiftY: 0,
  };
  place(node, parent);
  const [left, top] = [parent.left + node.x - pivotX, parent.top + node.y - pivotY];
  return { left, top, width: node.width, height: node.height };
}

/** What is wrong with the places of the buttons in a part of the screen. */
function faultsIn(parent: Layout, box: Box, stage: Box): string[] {
  // The finger brings what lies in it.
  if (parent.is === 'scroller') return [];
  return (parent.children ?? []).flatMap((child) => {
    const own = boxOf(child, box);
    const faults = child.is === 'button' ? faultsOf(own, stage, child.visible) : [];
    return [...faults.map((fault) => `"${child.name}" ${fault}`), ...faultsIn(child, own, stage)];
  });
}

function faultsOf({ left, top, width, height }: Box, stage: Box, isSeen = true): string[] {
  const faults: string[] = [];
  if (left < 0 || left + width > stage.width) faults.push(`goes from ${left} to ${left + width}`);
  const banner = stage.height - (BANNER_HEIGHT * stage.width) / 750;
  // Words that can be tapped have room round them, of which a little may be covered.
  if (isSeen && top + height * 0.75 > banner)
    faults.push(`lies under the banner, ${Math.round(top + height - banner)} deep`);
  return faults;
}

it('every button lies between the sides of its screen, and above the banner', () => {
  let screens = 0;
  const faults = allGames.flatMap((game) => {
    const width = stageOf(game);
    const stage = { left: 0, top: 0, width, height: width * LOWEST };
    return filesBelow(`built/games/${game}`).flatMap((path) =>
      screensOf(path, width).flatMap((screen) => {
        screens++;
        return faultsIn(screen, stage, stage).map((fault) => `${path}: ${fault}, on a stage ${width} wide`);
      }),
    );
  });
  expect(screens).toBeGreaterThan(60);
  expect(faults).toEqual([]);
});
