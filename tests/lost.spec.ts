import { type Browser, expect, type Page, type Route, test } from '@playwright/test';
import { press } from './app.ts';
import { GAMES } from './games.ts';

// The network goes away behind a game's page: the player hears of it, and gets into the game when it is back.

test.skip(({ isMobile }) => !isMobile, 'Once is enough');

const RETRY = /重试|Try again/;

/** Opens a game on a network that decides on each file. Not the usual page: the browser itself reports what is missing. */
async function open(browser: Browser, folder: string, decide: (route: Route) => unknown): Promise<Page> {
  const page = await browser.newPage();
  await page.route('**', decide);
  await page.goto(`${process.env.APP_BUILT}${folder}index.html`, { waitUntil: 'commit' });
  return page;
}

/** The game stands, nothing lies over it, and it knows the way back. */
async function expectGame(page: Page): Promise<void> {
  await expect(page.locator('canvas')).toHaveCSS('opacity', '1');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.waitForFunction(() => 'phoneBridge' in window && 'h5back' in window);
}

for (const { name, folder } of GAMES) {
  test(`${name}: whoever loses the network behind the page reads so, and a touch leads into the game once it is back`, async ({
    browser,
  }) => {
    let brings: 'page' | 'nothing' | 'all' = 'page';
    const page = await open(browser, folder, (route) =>
      brings === 'all' || (brings === 'page' && route.request().isNavigationRequest())
        ? route.continue()
        : route.abort('internetdisconnected'),
    );
    const again = page.getByRole('button', { name: RETRY });
    await expect(again).toBeVisible();
    brings = 'nothing';
    const asked = page.waitForEvent('requestfailed');
    await press(page, again);
    await asked;
    // The browser's own page would know no way on.
    await expect(again).toBeVisible();
    brings = 'all';
    await press(page, again);
    await expectGame(page);
    await page.close();
  });
}

for (const [what, file] of [
  ['the phone', /runtime\.js/],
  ['the bridge', /bridge\.js/],
  ['its own script', /assets\/index-/],
  ['a script that others ask for', /assets\/claim-/],
] as const) {
  test(`a game that has lost ${what} on the way opens nevertheless, if need be by a touch`, async ({
    browser,
  }) => {
    let losses = 0;
    const page = await open(browser, GAMES[0]!.folder, (route) =>
      file.test(route.request().url()) && ++losses <= 2 ? route.abort() : route.continue(),
    );
    const again = page.getByRole('button', { name: RETRY });
    await expect(async () => {
      if (await again.isVisible()) await press(page, again);
      await expect(page.locator('canvas')).toHaveCSS('opacity', '1', { timeout: 1000 });
    }).toPass();
    await expectGame(page);
    expect(losses).toBeGreaterThan(0);
    await page.close();
  });
}

test('whoever waits on a silent network hears of it, unless files still come; the words leave when the game is there', async ({
  browser,
}) => {
  let isSilent = true;
  const held: Route[] = [];
  const page = await browser.newPage();
  await page.clock.install();
  await page.route('**', (route) =>
    isSilent && !route.request().isNavigationRequest() ? held.push(route) : route.continue(),
  );
  await page.goto(`${process.env.APP_BUILT}${GAMES[0]!.folder}index.html`, { waitUntil: 'commit' });
  await expect.poll(() => held.length).toBeGreaterThan(5);
  const notice = page.getByRole('dialog');
  await page.clock.fastForward(15_000);
  // Whoever listens later hears later.
  const heard = page.evaluate(
    () => new Promise((hear) => new PerformanceObserver(hear).observe({ type: 'resource' })),
  );
  await held.shift()!.continue();
  await heard;
  await page.clock.fastForward(15_000);
  await expect(notice).toHaveCount(0);
  await page.clock.fastForward(15_000);
  await expect(notice).toBeVisible();
  isSilent = false;
  for (const route of held) await route.continue();
  await expectGame(page);
  await page.close();
});
