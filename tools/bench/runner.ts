import { gzipSync } from 'node:zlib';
import type { Browser, Page } from 'playwright';
import type { Sites } from '../browser/sites.ts';
import type { Row } from './row.ts';

const PHONE = { viewport: { width: 375, height: 667 } };
/** What the game writes when its first start line stands. */
const AT_START_LINE = '加载时间startGame';
const VISITS = 3;

/** What the runner costs: the way to its start line, and a race. */
export async function measureRunner(browser: Browser, { built, dev }: Sites): Promise<Row[]> {
  return [...(await wayToStart(browser, built)), ...(await aRace(browser, dev))];
}

async function wayToStart(browser: Browser, address: string): Promise<Row[]> {
  const times: number[] = [];
  let bytes = 0;
  for (let visit = 0; visit < VISITS; visit++) {
    const page = await browser.newPage(PHONE);
    const sizes: Promise<number>[] = [];
    page.on('response', (answer) => {
      // Web servers pack texts; pictures, sounds and models are packed already.
      const packed = answer.body().then((body) => Math.min(gzipSync(body).length, body.length));
      // What comes after the start line may be cut short when the page closes.
      sizes.push(packed.catch(() => 0));
    });
    const start = performance.now();
    const standing = page.waitForEvent('console', (message) => message.text().startsWith(AT_START_LINE));
    await page.goto(`${address}games/runner/index.html`);
    await standing;
    times.push(performance.now() - start);
    bytes = (await Promise.all([...sizes])).reduce((sum, size) => sum + size, 0);
    await page.close();
  }
  times.sort((one, other) => one - other);
  return [
    {
      what: 'The runner: fetched until the start line, compressed',
      figure: bytes / 1000,
      unit: 'kB',
      most: 5000,
    },
    { what: 'The runner: until the start line', figure: times[VISITS >> 1]!, unit: 'ms', most: 4000 },
  ];
}

async function aRace(browser: Browser, address: string): Promise<Row[]> {
  const page = await browser.newPage(PHONE);
  page.on('pageerror', (error) => console.error(error));
  const standing = page.waitForEvent('console', (message) => message.text().startsWith(AT_START_LINE));
  await page.goto(`${address}games/runner/index.html`);
  await standing;
  const rows = await runRace(page);
  await page.close();
  return rows;
}

/** Measures inside the game's page, with the parts of the game that run there. */
function runRace(page: Page): Promise<Row[]> {
  return page.evaluate(async () => {
    const { raceCosts } = await import('/tools/bench/raceCosts.ts' as string);
    return raceCosts();
  });
}
