import type { Browser, CDPSession } from 'playwright';
import { hearAll } from './hearAll.ts';
import type { Row } from './row.ts';

/** A phone at the edge of a cell: bytes a second, and milliseconds until an answer begins. */
const NETWORK = { perSecond: 500_000, latency: 50 };
const VISITS = 3;

/** A game's first visit over a slow network, against the bare transfer of what it has fetched until then. */
export async function measureSlowVisit(
  browser: Browser,
  address: string,
  {
    name,
    page: path,
    standing,
    most,
  }: { name: string; page: string; standing: string | readonly string[]; most: number },
): Promise<Row[]> {
  const ratios: number[] = [];
  for (let time = 0; time < VISITS; time++) {
    const page = await browser.newPage({ viewport: { width: 375, height: 667 } });
    const link = await page.context().newCDPSession(page);
    const fetched = await slowDown(link);
    const start = performance.now();
    const begun = hearAll(page, standing, 120_000);
    await page.goto(address + path, { timeout: 120_000 });
    await begun;
    const seconds = (performance.now() - start) / 1000;
    ratios.push(seconds / (fetched() / NETWORK.perSecond));
    await page.close();
  }
  ratios.sort((one, other) => one - other);
  return [
    {
      what: `${name}: until it can begin on a slow network, against the bare transfer`,
      figure: ratios[VISITS >> 1]!,
      unit: '×',
      most,
    },
  ];
}

/** Slows a page's network down, and answers how many bytes have come in since. */
async function slowDown(link: CDPSession): Promise<() => number> {
  let bytes = 0;
  await link.send('Network.enable');
  await link.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: NETWORK.latency,
    downloadThroughput: NETWORK.perSecond,
    uploadThroughput: NETWORK.perSecond,
  });
  link.on('Network.dataReceived', ({ encodedDataLength }) => {
    bytes += encodedDataLength;
  });
  return () => bytes;
}
