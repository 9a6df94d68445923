import type { Browser, CDPSession } from 'playwright';
import type { Sites } from '../browser/sites.ts';
import type { Row } from './row.ts';

const VISITS = 5;
/** Microseconds between two looks at what the page does. */
const INTERVAL = 250;

/** How long the SDK's start-up keeps a game's page from anything else. */
export async function measureSdk(browser: Browser, { dev }: Sites): Promise<Row[]> {
  const times: number[] = [];
  for (let visit = 0; visit < VISITS; visit++) {
    const page = await browser.newPage({ viewport: { width: 375, height: 667 } });
    const session = await page.context().newCDPSession(page);
    await session.send('Profiler.enable');
    await session.send('Profiler.setSamplingInterval', { interval: INTERVAL });
    await session.send('Profiler.start');
    await page.goto(`${dev}games/runner/index.html`);
    await page.waitForFunction(() => {
      const { costTime } = (globalThis.tavoSdk ?? {}) as { costTime?: { total: number } };
      return costTime && costTime.total > 0;
    });
    times.push(await timeIn(session, '/sdk/'));
    await page.close();
  }
  // What else the machine does only adds to it.
  const figure = Math.min(...times);
  return [{ what: 'The SDK’s start-up: blocks the page for', figure, unit: 'ms', most: 20 }];
}

/** Ends the profile; answers the milliseconds spent in functions of a folder and all that they call. */
async function timeIn(session: CDPSession, folder: string): Promise<number> {
  const { nodes, samples = [], timeDeltas = [] } = (await session.send('Profiler.stop')).profile;
  const inside = new Set<number>();
  // Callers stand before those whom they call.
  for (const { id, callFrame, children = [] } of nodes) {
    if (!inside.has(id) && !callFrame.url.includes(folder)) continue;
    for (const each of [id, ...children]) inside.add(each);
  }
  const time = samples.reduce((sum, id, at) => sum + (inside.has(id) ? timeDeltas[at]! : 0), 0);
  return time / 1000;
}
