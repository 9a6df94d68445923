/*
 * Opens games of the built site while their files fail, are gone or hang, and checks that the
 * player is told and gets into the game in the end. Each test steers its network through a route
 * handler that reads variables of the test at each request, so that an assignment is enough to cut
 * or restore it. Where files only fail, open sets up the page; openSilent holds requests back
 * instead and hands out the means to release them. Tests that end in a game close with expectGame,
 * which also makes sure that no dialog is left.
 */
import { type Browser, expect, type Page, type Route, test } from '@playwright/test';
import { goBack, press } from './app.ts';
import { GAMES } from './games.ts';

// The network goes away behind a game's page: the player hears of it, and gets into the game when it is back.

const RETRY = /重试|Try again/;

/** Opens a game on a network that decides on each file. Not the usual page: the browser itself reports what is missing. */
async function open(browser: Browser, folder: string, decide: (route: Route) => unknown): Promise<Page> {
  const page = await browser.newPage();
  // Set before the page is opened, so that even the request for the page itself goes through the
  // decision.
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
    // With 'page' only the document comes through and its files fail; with 'nothing' the document
    // fails, too; with 'all' the network is back.
    let brings: 'page' | 'nothing' | 'all' = 'page';
    const page = await open(browser, folder, (route) =>
      brings === 'all' || (brings === 'page' && route.request().isNavigationRequest())
        ? route.continue()
        : route.abort('internetdisconnected'),
    );
    const again = page.getByRole('button', { name: RETRY });
    await expect(again).toBeVisible();
    brings = 'nothing';
    // Waiting for a failed request shows that the touch has really tried. Otherwise the check
    // below could pass on the button that was there before the touch.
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

test('whoever comes from the hall, and loses and finds the network, can go back to it, and one step further out of it', async ({
  browser,
}) => {
  const { name, folder } = GAMES[0]!;
  const hall = `${process.env.APP_BUILT}index.html`;
  let isCut = false;
  const page = await browser.newPage();
  // Unlike in the tests above, the document comes through even during the cut: only what it asks
  // for is lost.
  await page.route('**', (route) =>
    isCut && !route.request().isNavigationRequest() ? route.abort('internetdisconnected') : route.continue(),
  );
  await page.goto(process.env.APP_BUILT!);
  const card = page.getByRole('button', { name });
  await expect(card).toBeVisible();
  isCut = true;
  await press(page, card);
  await page.waitForURL(`**/${folder}**`, { waitUntil: 'commit' });
  const again = page.getByRole('button', { name: RETRY });
  await expect(again).toBeVisible();
  isCut = false;
  await press(page, again);
  await expectGame(page);
  await goBack(page);
  await expect(page).toHaveURL(hall);
  await expect(card).toBeVisible();
  // The history should be blank page, hall, game. Had the failed load or the second try added an
  // entry, this step would end somewhere else.
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
  await page.close();
});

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
    // Only matching requests are counted, since && stops before the counter for others. The first
    // two are aborted; the third and later ones pass.
    const page = await open(browser, GAMES[0]!.folder, (route) =>
      file.test(route.request().url()) && ++losses <= 2 ? route.abort() : route.continue(),
    );
    const again = page.getByRole('button', { name: RETRY });
    // The page may recover by itself or ask for a touch, and both are fine: each round presses
    // only if the button is there, then gives the canvas a second.
    await expect(async () => {
      if (await again.isVisible()) await press(page, again);
      await expect(page.locator('canvas')).toHaveCSS('opacity', '1', { timeout: 1000 });
    }).toPass();
    await expectGame(page);
    // Guards the pattern: if it no longer matched a file that the game asks for, nothing would be
    // lost and the test would prove nothing.
    expect(losses).toBeGreaterThan(0);
    await page.close();
  });
}

for (const [what, folder, files] of [
  ['the models', GAMES[0]!.folder, /\.l[hs]\?v=/],
  ['one villain of the first level', 'games/rope/', /\/man\..*lh\?v=/],
] as const) {
  test(`a page that is open while a release comes, which has ${what} elsewhere, opens anew by a touch`, async ({
    browser,
  }) => {
    let pages = 0;
    const page = await open(browser, folder, (route) => {
      // Counted before isGone is worked out: files asked for by the first document see 1 and get a
      // 404, those of the second see 2 and are served. So only a newly loaded page can help, not
      // another request from the old one.
      if (route.request().isNavigationRequest()) pages++;
      const isGone = pages === 1 && files.test(route.request().url());
      return isGone ? route.fulfill({ status: 404 }) : route.continue();
    });
    await press(page, page.getByRole('button', { name: RETRY }));
    await expect.poll(() => pages).toBe(2);
    await expectGame(page);
    await page.close();
  });
}

/** A game's page whose files hang, with its clock held by hand. `answer` decides when it asks for itself. */
async function openSilent(browser: Browser, answer: (route: Route) => unknown) {
  let isSilent = true;
  const held: Route[] = [];
  const page = await browser.newPage();
  // Installed before the page is opened, so that timers set by its first scripts already follow
  // this clock.
  await page.clock.install();
  await page.route('**', (route) => {
    const request = route.request();
    // The document passes and other files are kept unanswered, which leaves them pending. A
    // request for index.html that is no navigation is the page asking for itself, and goes to the
    // test.
    if (!isSilent || request.isNavigationRequest()) return route.continue();
    return request.url().endsWith('index.html') ? answer(route) : held.push(route);
  });
  await page.goto(`${process.env.APP_BUILT}${GAMES[0]!.folder}index.html`, { waitUntil: 'commit' });
  // The page must have begun to ask for its files before a test moves the clock or releases one.
  await expect.poll(() => held.length).toBeGreaterThan(5);
  const bring = async (files: number) => {
    // splice takes the routes out of the list as it hands them over, oldest first, because a route
    // can be continued only once.
    for (const route of held.splice(0, files)) await route.continue();
  };
  const wake = async () => {
    // Comes first, as released scripts ask for further files, which would otherwise be held in
    // their turn.
    isSilent = false;
    await bring(held.length);
  };
  return { page, notice: page.getByRole('dialog'), bring, wake };
}

test('whoever waits on a silent network hears of it, unless files still come; the words leave when the game is there', async ({
  browser,
}) => {
  const { page, notice, bring, wake } = await openSilent(browser, (route) => route.abort('timedout'));
  await page.clock.fastForward(8000);
  // Whoever listens later hears later.
  const heard = page.evaluate(
    () => new Promise((hear) => new PerformanceObserver(hear).observe({ type: 'resource' })),
  );
  // One file comes after 8 seconds. At 16 there is still no notice, as only 8 have passed since
  // that file; at 24 it is 16 seconds of silence, and the notice must be there. The limit may thus
  // lie anywhere between 8 and 16.
  await bring(1);
  await heard;
  await page.clock.fastForward(8000);
  await expect(notice).toHaveCount(0);
  await page.clock.fastForward(8000);
  await expect(notice).toBeVisible();
  await wake();
  await expectGame(page);
  await page.close();
});

test('a network that still brings the page is only slow: a large script has two minutes, and nobody is torn out of a game that came meanwhile', async ({
  browser,
}) => {
  // Collects the page's questions for itself without answering, so that the test chooses the
  // moment of each answer.
  const asked: Route[] = [];
  const { page, notice, wake } = await openSilent(browser, (route) => asked.push(route));
  await page.clock.fastForward(11_000);
  await expect.poll(() => asked.length).toBe(1);
  const answered = page.waitForEvent('requestfinished');
  await asked[0]!.continue();
  await answered;
  // Makes 111 seconds in all, still without a notice; the 30 after it make 141, and by then the
  // button must have come.
  await page.clock.fastForward(100_000);
  await expect(notice).toHaveCount(0);
  await page.clock.fastForward(30_000);
  await press(page, notice.getByRole('button', { name: RETRY }));
  // The touch makes the page ask for itself again. This answer is kept back until the game has
  // come from the released files.
  await expect.poll(() => asked.length).toBe(2);
  await wake();
  await expectGame(page);
  const pages: string[] = [];
  page.on('request', (request) => request.isNavigationRequest() && pages.push(request.url()));
  await asked[1]!.continue();
  // A round trip to the server gives the page time to act on the late answer. If it did load
  // itself anew, the listener above would have noted the navigation.
  await page.evaluate(async () => (await fetch('version.json')).text());
  expect(pages).toEqual([]);
  await page.close();
});
