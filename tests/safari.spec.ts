/*
 * Takes WebKit through the built app at `APP_BUILT`: from the hall into games and back, through a
 * reload, and into a game whose files got lost on the way. `follow` presses a card at the spot
 * that `button` finds until `address` names the page wanted, and `leave` asks the phone to go
 * back. Pages load and move at their own pace, so nearly every step is polled or tried again. The
 * last two journeys open `version.json` before the hall, so that the history has a known page just
 * beneath it.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { expect, test } from '@playwright/test';
import { hasWebkit, openWebkit, type WebkitPage } from '../tools/browser/webkit.ts';
import { settle } from './app.ts';
import { GAMES, wayBack } from './games.ts';

// Half of all phones have this engine, and now and then it disagrees with the others.

test.skip(!hasWebkit(), 'This machine has no WebKit: its journeys are left out');

/** The middle of a button by its text, in pixels of the page; nothing when none is seen. */
const button = (page: WebkitPage, text: string) =>
  page.ask<[number, number] | null>(
    `const { width, height, x, y } = [...document.querySelectorAll('button')]
       .find((one) => one.textContent.includes(arguments[0]) || one.ariaLabel === arguments[0])
       ?.getBoundingClientRect() ?? { width: 0 };
     return width > 20 ? [x + width / 2, y + height / 2] : null;`,
    text,
  );

/** Presses a button until it has led to another page: a slow one may miss a press. */
const follow = (page: WebkitPage, text: string, to: string) => {
  // Where the button lay at the last try. A press needs the same spot twice in a row, so the first
  // try never presses.
  let last = '';
  return expect(async () => {
    const at = await button(page, text);
    // While the hall is still being laid out, another card may come to lie there.
    if (at && String(at) === last) await page.press(...at);
    // Stored before the check below, because a failed expectation ends this try and the next one
    // needs the spot.
    last = String(at);
    expect(await address(page)).toBe(to);
  }).toPass({ intervals: [1000] });
};

const address = (page: WebkitPage) => page.ask<string>('return location.href');

/** What the game's key back to the hall asks the phone for. */
const leave = (page: WebkitPage) =>
  page.run("setTimeout(() => phoneBridge.call('Device', 'goBack', [], () => {}, () => {}))");

// Addresses are joined as plain text, so `APP_BUILT` and each folder have to end with a slash.
for (const { name, folder } of GAMES) {
  test(`in Safari the card ${name} opens the game, and the way back leads to the hall`, async ({
    browser,
  }) => {
    const key = await wayBack(browser, folder);
    const page = await openWebkit();
    try {
      const hall = process.env.APP_BUILT!;
      await page.go(hall);
      await follow(page, name, `${hall}${folder}index.html`);
      await expect(async () => {
        // The list belongs to the window: each try empties it, and a newly opened page has none,
        // hence the fallback to an empty list when it is read.
        await page.run(`window.faults = [];
          addEventListener('error', (event) => faults.push(event.message));
          addEventListener('unhandledrejection', (event) => faults.push(String(event.reason)));`);
        await settle(() => page.ask("return performance.getEntriesByType('resource').length"));
        const [x, width, faults, notice] = await page.ask<[number, number, string[], string | null]>(
          `const { x, width } = document.querySelector('canvas')?.getBoundingClientRect() ?? { x: 0, width: 0 };
           const notice = document.querySelector('.load-notice, .no-game')?.innerText ?? null;
           return [x, width, window.faults ?? [], notice];`,
        );
        expect(faults).toEqual([]);
        // The key is given for a stage 750 wide: on a canvas 375 wide, an x of 70 becomes 35.
        // Height uses the same scale. With a notice or without a canvas nothing is pressed.
        if (width && !notice) await page.press(x + (key.x * width) / 750, (key.y * width) / 750);
        await new Promise((done) => setTimeout(done, 2000));
        const isBack = (await address(page)) === `${hall}index.html`;
        // Whatever that press has begun instead: the game is opened anew.
        if (!isBack) await page.go(`${hall}${folder}index.html`);
        // Stands last, since a failure ends the try and the game must be open anew by then.
        // Comparing both at once shows in one message whether a notice or the way back was the
        // trouble.
        expect([notice, isBack]).toEqual([null, true]);
      }).toPass({ intervals: [1000] });
      await expect.poll(() => button(page, name)).toBeTruthy();
    } finally {
      await page.close();
    }
  });
}

test('in Safari, too, a game that was loaded again lies one step above the hall', async () => {
  const page = await openWebkit();
  const stands = (to: string) => expect.poll(() => address(page)).toBe(to);
  // `old` marks the window from before the reload. The second wait therefore can't pass on the
  // page that is just going away.
  const bridge = () =>
    expect.poll(() => page.ask("return 'phoneBridge' in window && !window.old")).toBe(true);
  try {
    const hall = process.env.APP_BUILT!;
    const { name, folder } = GAMES[0]!;
    await page.go(`${hall}version.json`);
    await page.go(hall);
    await follow(page, name, `${hall}${folder}index.html`);
    await bridge();
    await page.run('window.old = true; location.reload()');
    await bridge();
    await leave(page);
    await stands(`${hall}index.html`);
    await expect.poll(() => button(page, name)).toBeTruthy();
    // The timer lets this script return before its page is left.
    await page.run('setTimeout(() => history.back())');
    await stands(`${hall}version.json`);
  } finally {
    await page.close();
  }
});

/** A way to the built app that can be cut off for everything but pages. */
async function openWay() {
  const way = { isCut: false, at: '', close: () => void server.close() };
  const server = createServer(async ({ url, socket }, answer) => {
    // A destroyed socket is a failed connection for the browser, not an answer with an error
    // status. Pages still come through, so the card can lead to the game while its scripts and
    // pictures are missing.
    if (way.isCut && !url!.endsWith('.html')) return socket.destroy();
    // The path asked for begins with a slash and replaces the whole path of `APP_BUILT`. That is
    // why `way.at` has to carry the same path.
    const file = await fetch(new URL(url!, process.env.APP_BUILT));
    answer.writeHead(file.status, { 'Content-Type': file.headers.get('content-type') ?? '' });
    answer.end(Buffer.from(await file.arrayBuffer()));
  });
  // Port 0 lets the system pick a free one, which is known only once the server listens.
  await new Promise<void>((ready) => server.listen(0, ready));
  const { pathname } = new URL(process.env.APP_BUILT!);
  way.at = `http://localhost:${(server.address() as AddressInfo).port}${pathname}`;
  return way;
}

test('in Safari, too, a touch leads into a game whose files were lost, and from there one step back to the hall', async () => {
  const way = await openWay();
  const page = await openWebkit();
  const again = async () => (await button(page, '重试')) ?? (await button(page, 'Try again'));
  try {
    const { name, folder } = GAMES[0]!;
    const hall = `${way.at}index.html`;
    await page.go(`${way.at}version.json`);
    await page.go(hall);
    // The hall has to be drawn before the cut, or its own files would be lost as well.
    await expect.poll(() => button(page, name)).toBeTruthy();
    way.isCut = true;
    await follow(page, name, `${way.at}${folder}index.html`);
    await expect.poll(again).toBeTruthy();
    way.isCut = false;
    await page.press(...(await again())!);
    await expect
      .poll(() =>
        page.ask(
          "return Boolean(document.querySelector('canvas.filled')) && !document.querySelector('dialog')",
        ),
      )
      .toBe(true);
    await leave(page);
    await expect.poll(() => address(page)).toBe(hall);
    await expect.poll(() => button(page, name)).toBeTruthy();
    await page.run('setTimeout(() => history.back())');
    await expect.poll(() => address(page)).toBe(`${way.at}version.json`);
  } finally {
    await page.close();
    way.close();
  }
});
