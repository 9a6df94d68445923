import { expect, type Page } from '@playwright/test';
import { press, test } from './app.ts';
import { claim, playUntil, use } from './stage.ts';

const MODULES = {
  save: '/games/nailsalon/save/UserRecord.ts',
  state: '/games/nailsalon/state/GameGlobals.ts',
  player: '/games/nailsalon/testing/plain.ts',
  seen: '/engine/testing/seen.ts',
};

const gold = (page: Page) =>
  page.evaluate(async ({ save }) => (await import(save)).UserRecord.inst.gold as number, MODULES);

/** Where the drill is, in units of the stage from where it lies at first. */
const drill = (page: Page) =>
  page.evaluate(async ({ state }) => {
    const tool = (await import(state)).GameGlobals.curTool;
    return tool ? Math.round(4000 * (tool.position.x + 0.02)) : undefined;
  }, MODULES);

/** Rubs and chooses like anybody, until the hand is finished. */
const finishHand = (page: Page) =>
  page.evaluate(async (modules) => {
    const [{ playOn }, { seen }] = await Promise.all(
      [modules.player, modules.seen].map((path) => import(path)),
    );
    while (!seen('getBtn')) {
      playOn();
      // What lies on the nails moves with them when a picture is drawn.
      await new Promise(requestAnimationFrame);
    }
  }, MODULES);

test('from the hall to the first finished hand, and on to the next customer', async ({ page }) => {
  await page.goto('./');
  await press(page, page.getByRole('button', { name: '美甲小店' }));
  await page.waitForURL('**/nailsalon/**');
  await use(page, 'btnPlayer');
  await expect.poll(() => drill(page)).toBe(0);
  const { x, y, width, height } = (await page.locator('canvas').boundingBox())!;
  await page.mouse.move(x + width / 2, y + height * 0.7);
  await page.mouse.down();
  await page.mouse.move(x + width * 0.6, y + height * 0.7);
  // The drill stays under the finger.
  await expect.poll(() => drill(page)).toBe(72);
  await page.mouse.up();
  await finishHand(page);
  // She wished for that polish.
  await claim(page, 'getBtn', () => gold(page), 100);
  await playUntil(page, 'btnPlayer');
});
