import { expect, type Page } from '@playwright/test';
import { press, test } from './app.ts';
import { open, place, playUntil, use } from './stage.ts';

/** What a journey does inside the page: the game's own modules, as the development server has them. */
const MODULES = { save: '/games/runner/save/Global.ts' };

const race = (page: Page) =>
  page.evaluate(async (path) => {
    const { Global } = await import(path);
    return { gold: Global.Gold as number, way: Global.player.owner.position.z as number };
  }, MODULES.save);

/** From the menu to the running race, without anything that costs a video. */
async function start(page: Page): Promise<void> {
  await use(page, 'btn_kaishitiaozhan');
  await use(page, 'btn_noThank');
  // An outfit to try on is offered where it came in time.
  await expect(async () => {
    if (await place(page, 'btn_nothank')) await use(page, 'btn_nothank');
    expect((await race(page)).way).toBeGreaterThan(1);
  }).toPass();
}

test('from the hall to the finish of a first race, then on to the next', async ({ page }) => {
  await page.goto('./');
  await press(page, page.getByRole('button', { name: '跑酷大赛' }));
  await page.waitForURL('**/runner/**');
  await start(page);
  await playUntil(page, 'btn_putonglingqu');
  const { gold } = await race(page);
  expect(gold).toBeGreaterThanOrEqual(50);
  await use(page, 'btn_putonglingqu');
  await page.reload();
  await start(page);
  expect((await race(page)).gold).toBe(gold);
});

test('a turned phone and a quit do no harm to the race', async ({ page }) => {
  await page.goto('games/runner/index.html');
  await start(page);
  const upright = page.viewportSize()!;
  await page.setViewportSize({ width: upright.height, height: upright.width });
  const { way } = await race(page);
  await page.setViewportSize(upright);
  await expect.poll(async () => (await race(page)).way).toBeGreaterThan(way);
  await open(page, 'btn_stop', 'btn_stop_yes');
  await use(page, 'btn_stop_yes');
  await start(page);
  await playUntil(page, 'btn_putonglingqu');
  expect((await race(page)).gold).toBeGreaterThanOrEqual(50);
});
