/*
 * Opens the hall five times, each time in a new browser context that shares no cache with the
 * others, and boils the visits down to two rows. A visit gathers the sizes of the answers while
 * the page loads, and reads the page's own clock once it can be used. The time given is the median
 * of the visits, the size that of the last one.
 */
import type { Browser } from 'playwright';
import { allGames } from '../../sdkConfig/games.ts';
import type { Row } from './row.ts';

const VISITS = 5;

/** These come one by one when all cards stand, and nobody waits for them. */
const LATER = 'moves.webp';

/** What the hall costs a player who comes for the first time. */
export async function measureHall(browser: Browser, address: string): Promise<Row[]> {
  const times: number[] = [];
  let bytes = 0;
  for (let visit = 0; visit < VISITS; visit++) {
    const page = await browser.newPage({ viewport: { width: 375, height: 667 } });
    const sizes: Promise<number>[] = [];
    // Has to listen before `goto`, or the first answers would be missed.
    page.on('response', (answer) => {
      if (!answer.url().endsWith(LATER)) sizes.push(answer.body().then((body) => body.length));
    });
    await page.goto(address);
    // Polls until the last operand is reached: its time, counted from the start of the navigation,
    // is truthy and becomes the result.
    const usable = await page.waitForFunction(
      (cards) =>
        document.querySelectorAll('button').length === cards &&
        document.fonts.status === 'loaded' &&
        performance.now(),
      allGames.length,
    );
    times.push(Number(await usable.jsonValue()));
    await page.waitForLoadState('networkidle');
    bytes = (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0);
    await page.close();
  }
  times.sort((one, other) => one - other);
  return [
    {
      what: 'The hall: what a phone fetches until all cards stand, uncompressed',
      figure: bytes / 1000,
      unit: 'kB',
      most: 300,
    },
    { what: 'The hall: until a game can be picked', figure: times[VISITS >> 1]!, unit: 'ms', most: 1000 },
  ];
}
