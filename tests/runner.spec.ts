import { expect, type Page } from '@playwright/test';
import { press, pressStage, test } from './app.ts';

/** What a journey does inside the page: the game's own modules, as the development server has them. */
const MODULES = {
  seen: '/engine/testing/seen.ts',
  clock: '/engine/time/Clock.ts',
  save: '/games/runner/save/Global.ts',
};

/** The middle of what a player sees under that name, in stage units. */
const place = (page: Page, name: string) =>
  page.evaluate(
    async ([name, path]) => {
      const node = (await import(path)).seen(name);
      return node?.toStage({ x: node.width / 2, y: node.height / 2 }) as { x: number; y: number } | undefined;
    },
    [name, MODULES.seen] as const,
  );

/** Waits for a button, and presses it twice, as a hurried player does, until it is gone. */
async function use(page: Page, name: string): Promise<void> {
  await expect.poll(() => place(page, name), { timeout: 15_000 }).toBeTruthy();
  const advert = page.getByRole('button', { name: '关闭' });
  await expect(async () => {
    if (await advert.isVisible()) await press(page, advert);
    for (const at of [await place(page, name), await place(page, name)]) if (at) await pressStage(page, at);
    expect(await place(page, name)).toBeUndefined();
  }).toPass();
}

/** Lets the game go on faster than the screen, until something is seen. */
async function playUntil(page: Page, name: string): Promise<void> {
  await expect(async () => {
    await page.evaluate(async (path) => (await import(path)).clock.step(300), MODULES.clock);
    expect(await place(page, name)).toBeTruthy();
  }).toPass({ intervals: [0], timeout: 60_000 });
}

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
  test.setTimeout(120_000);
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
  test.setTimeout(120_000);
  await page.goto('games/runner/index.html');
  await start(page);
  const upright = page.viewportSize()!;
  await page.setViewportSize({ width: upright.height, height: upright.width });
  const { way } = await race(page);
  await page.setViewportSize(upright);
  await expect.poll(async () => (await race(page)).way).toBeGreaterThan(way);
  await pressStage(page, (await place(page, 'btn_stop'))!);
  await use(page, 'btn_stop_yes');
  await start(page);
  await playUntil(page, 'btn_putonglingqu');
  expect((await race(page)).gold).toBeGreaterThanOrEqual(50);
});
