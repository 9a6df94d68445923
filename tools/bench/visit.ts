import { gzipSync } from 'node:zlib';
import type { Browser } from 'playwright';
import { hearAll } from './hearAll.ts';
import type { Row } from './row.ts';

const PHONE = { viewport: { width: 375, height: 667 } };
const VISITS = 3;

/** A game's first visit. */
interface Visit {
  /** What the game is called in the table, and its page. */
  name: string;
  page: string;
  /** Parts of the lines that the game has written when the player can begin. */
  standing: string | readonly string[];
  /** Most kilobytes, compressed, and most milliseconds until then. */
  mostKb: number;
  mostMs: number;
}

/** What it costs to open a game, until the player can begin. */
export async function measureVisit(browser: Browser, address: string, visit: Visit): Promise<Row[]> {
  const times: number[] = [];
  let bytes = 0;
  for (let time = 0; time < VISITS; time++) {
    const page = await browser.newPage(PHONE);
    const sizes: Promise<number>[] = [];
    page.on('response', (answer) => {
      // Web servers pack texts; pictures, sounds and models are packed already.
      const packed = answer.body().then((body) => Math.min(gzipSync(body).length, body.length));
      // What comes later may be cut short when the page closes.
      sizes.push(packed.catch(() => 0));
    });
    const start = performance.now();
    const standing = hearAll(page, visit.standing);
    await page.goto(address + visit.page);
    await standing;
    times.push(performance.now() - start);
    bytes = (await Promise.all([...sizes])).reduce((sum, size) => sum + size, 0);
    await page.close();
  }
  times.sort((one, other) => one - other);
  const { name, mostKb, mostMs } = visit;
  return [
    {
      what: `${name}: fetched until it can begin, compressed`,
      figure: bytes / 1000,
      unit: 'kB',
      most: mostKb,
    },
    { what: `${name}: until it can begin`, figure: times[VISITS >> 1]!, unit: 'ms', most: mostMs },
  ];
}
