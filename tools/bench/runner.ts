import type { Browser, Page } from 'playwright';
import type { Sites } from '../browser/sites.ts';
import type { Row } from './row.ts';
import { measureVisit } from './visit.ts';

const PHONE = { viewport: { width: 375, height: 667 } };
/** What the game writes when its first start line stands. */
export const AT_START_LINE = '加载时间startGame';

/** What the runner costs: the way to its start line, and a race. */
export async function measureRunner(browser: Browser, { built, dev }: Sites): Promise<Row[]> {
  const visit = { name: 'The runner', page: 'games/runner/index.html', standing: AT_START_LINE };
  const opening = await measureVisit(browser, built, { ...visit, mostKb: 5000, mostMs: 4000 });
  return [...opening, ...(await aRace(browser, dev))];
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
