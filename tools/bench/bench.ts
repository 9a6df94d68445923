/**
 * Prints a table of figures as they come: `npm run bench`. Whatever the files in `rows/` export runs in Chromium,
 * each file on a page of its own, and answers with rows. Words after `--` choose files by parts of their names.
 */
import { readdirSync } from 'node:fs';
import { type Browser, chromium as browsers } from 'playwright';
import { chromium } from '../browser/chromium.ts';
import { openSites } from '../browser/sites.ts';
import { measureHall } from './hall.ts';
import type { Row } from './row.ts';
import { AT_START_LINE, measureRunner } from './runner.ts';
import { measureSdk } from './sdk.ts';
import { measureSlowVisit } from './slow.ts';
import { measureVisit } from './visit.ts';

/** What games write to the console when their player can begin. The runner has rows of its own beside these. */
const STANDING = {
  // A level may stand before the physics engine is there, with which the first load ends.
  rope: ['环境和关卡加载完成', '游戏加载完成'],
  tank: '关卡就绪',
  nailsalon: 'playMusic',
  dressup: 'getLevelgetLevel',
};
const WITH_RUNNER = { runner: AT_START_LINE, ...STANDING };

/**
 * How much longer a start on a slow network may take than the bare transfer. Some games wait by their own rules: the
 * rope game’s level settles for half a second, and the nail salon’s loading screen is seen for two. The runner still
 * sets up its menu and its course when the files are there. The less a game fetches, the more that counts.
 */
const MOST_SLOWER = 1.2;
const WITH_WAITS: Record<string, number> = { runner: 1.3, rope: 1.4, nailsalon: 1.6 };

/** Of the table's columns, in letters. */
const WIDTHS = { what: 78, figure: 9 };

const words = process.argv.slice(2);
const isChosen = (name: string) => words.length === 0 || words.some((word) => name.includes(word));

async function runInBrowser(browser: Browser, address: string, file: string): Promise<Row[]> {
  const page = await browser.newPage({ viewport: { width: 375, height: 667 } });
  page.on('pageerror', (error) => console.error(error));
  await page.goto(`${address}tools/bench/page.html`);
  const rows = await page.evaluate(async (path) => {
    const measures = Object.values(await import(path)) as (() => Promise<Row[]>)[];
    const found: Row[] = [];
    for (const measure of measures) found.push(...(await measure()));
    return found;
  }, `/tools/bench/rows/${file}`);
  await page.close();
  return rows;
}

function print(rows: Row[]): void {
  const table = rows.map(({ what, figure, unit, most }) => [
    what,
    `${Number(figure.toPrecision(3))} ${unit}`,
    most === undefined ? '' : `${figure > most ? 'OVER' : 'of at most'} ${most}`,
  ]);
  for (const [what, figure, most] of table)
    console.log(`${what!.padEnd(WIDTHS.what)}  ${figure!.padStart(WIDTHS.figure)}  ${most}`);
}

const sites = await openSites();
const browser = await browsers.launch(chromium);

/** All that is measured, in the order of the table, by names of which words choose. */
const parts: [name: string, measure: () => Promise<Row[]>][] = [
  ['hall', () => measureHall(browser, sites.built)],
  ['sdk', () => measureSdk(browser, sites)],
  ['runner', () => measureRunner(browser, sites)],
];
for (const [game, standing] of Object.entries(STANDING)) {
  const visit = { name: `The ${game} game`, page: `games/${game}/index.html`, standing };
  parts.push([game, () => measureVisit(browser, sites.built, { ...visit, mostKb: 6000, mostMs: 4000 })]);
}
for (const [game, standing] of Object.entries(WITH_RUNNER)) {
  const visit = { name: `The ${game} game`, page: `games/${game}/index.html`, standing };
  const most = WITH_WAITS[game] ?? MOST_SLOWER;
  parts.push([`slow ${game}`, () => measureSlowVisit(browser, sites.built, { ...visit, most })]);
}
for (const file of readdirSync(new URL('rows', import.meta.url)).sort())
  parts.push([file, () => runInBrowser(browser, sites.dev, file)]);

for (const [name, measure] of parts.filter(([name]) => isChosen(name))) {
  try {
    print(await measure());
  } catch (error) {
    // The others can still be measured, once its page no longer takes time from them.
    console.error(`${name} could not be measured: ${(error as Error).stack}`);
    process.exitCode = 1;
    for (const context of browser.contexts()) await context.close();
  }
}
await browser.close();
await sites.close();
