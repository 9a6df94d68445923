import { expect, type Page } from '@playwright/test';
import type { PhoneBridge } from '../shell/contract.ts';
import { test } from './app.ts';
import { GAMES } from './games.ts';

/** Pulls two fingers apart around a place of the page, and answers how large that has made it. */
async function pinch(page: Page, x: number, y: number): Promise<number> {
  const glass = await page.context().newCDPSession(page);
  const fingers = (apart: number) => [
    { id: 0, x: x - apart, y },
    { id: 1, x: x + apart, y },
  ];
  await glass.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: fingers(10) });
  for (let apart = 40; apart <= 120; apart += 40)
    await glass.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: fingers(apart) });
  await glass.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await glass.detach();
  // What fingers have done to the page, it knows with one of its next frames.
  return page.evaluate(async () => {
    for (let frames = 0; frames < 3; frames++) await new Promise(requestAnimationFrame);
    return visualViewport!.scale;
  });
}

/** Asks the phone for something, as a game does that has been played for a while: no card comes sooner. */
const ask = (action: string) => (page: Page) =>
  page.evaluate(async (action) => {
    const { phoneBridge } = window as unknown as Window & { phoneBridge: PhoneBridge };
    const heard = () => {};
    const { now } = performance;
    const { setTimeout } = window;
    performance.now = () => now.call(performance) + 100_000;
    // A card that closes by itself might be gone before a busy machine has touched it.
    window.setTimeout = (() => 0) as unknown as typeof setTimeout;
    phoneBridge.call('Device', action, [], heard, heard);
    for (let steps = 0; steps < 5; steps++) await undefined;
    Object.assign(window, { setTimeout });
    performance.now = now;
  }, action);

const askToTryAgain = (page: Page) =>
  page.evaluate(async () => void (await import('/engine/load/notice.ts' as string)).askToTryAgain());

/** What can lie over a game: how it comes, how it looks, and how high on the page it is touched. */
const LAYERS: [comes: (page: Page) => Promise<void>, look: string, y: number][] = [
  [ask('showBanner'), '.ad-banner .strip', 640],
  [ask('showPauseSpot'), '.ad-card', 330],
  [ask('showReward'), '.ad-video', 330],
  [askToTryAgain, '.load-notice', 330],
  // What a dialog doesn't cover belongs to it, too.
  [askToTryAgain, '.load-notice', 30],
];

test('two fingers enlarge the hall, and nothing that a game shows; the hall is whole when one comes back', async ({
  page,
}) => {
  const { name, folder } = GAMES[0]!;
  await page.goto(process.env.APP_DEV!);
  const card = page.getByRole('button', { name });
  await expect(card).toBeVisible();
  expect(await pinch(page, 180, 300)).toBeGreaterThan(1);
  await card.dispatchEvent('click');
  await page.waitForURL(`**/${folder}**`);
  await expect(page.locator('canvas')).toHaveCSS('opacity', '1');
  expect(await pinch(page, 180, 300)).toBe(1);

  for (const [come, look, y] of LAYERS) {
    await come(page);
    await expect(page.locator(look)).toBeVisible();
    expect([look, await pinch(page, 180, y)]).toEqual([look, 1]);
    // A card may close by itself while it is touched.
    const key = page.locator('dialog button').first();
    await expect(async () => {
      if (await key.isVisible()) await key.tap({ timeout: 1000 });
      await expect(key).toBeHidden({ timeout: 1000 });
    }).toPass();
  }

  await page.goBack();
  await expect(card).toBeVisible();
  expect(await page.evaluate(() => visualViewport!.scale)).toBe(1);
});

test('a card opens under a finger while a thumb rests at the edge', async ({ page }) => {
  await page.goto(process.env.APP_DEV!);
  const { name, folder } = GAMES[0]!;
  const { x, y } = (await page.getByRole('button', { name }).boundingBox())!;
  const glass = await page.context().newCDPSession(page);
  const thumb = { id: 0, x: page.viewportSize()!.width - 3, y: 500 };
  const finger = { id: 1, x: x + 40, y: y + 40 };
  for (const [type, touchPoints] of [
    ['touchStart', [thumb]],
    ['touchStart', [thumb, finger]],
    ['touchEnd', [finger]],
  ] as const)
    await glass.send('Input.dispatchTouchEvent', { type, touchPoints: [...touchPoints] });
  await page.waitForURL(`**/${folder}**`);
});
