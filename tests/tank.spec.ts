/*
 * Plays the tank game from the hall through a won level to the start of the next. `look` reads the
 * battle from the game's own modules, and `shoot` steers the mouse by it until an enemy is under
 * the crosshair. The test alternates shots with skipped game time until no enemy is left, then
 * takes the reward.
 */
import { expect, type Page } from '@playwright/test';
import { press, pressStage, test } from './app.ts';
import { claim, pass, place, playUntil, use } from './stage.ts';

const MODULES = { scene: '/games/tank/scene/SceneHub.ts', save: '/games/tank/save/UserStore.ts' };

interface Sight {
  /**
   * Counts all entries of `npcs`, visible or not.
   */
  left: number;
  /** How far the next enemy is from the crosshair, in units of the stage. */
  off: { x: number; y: number };
  isUp: boolean;
}

/** What the player sees of the battle. */
const look = (page: Page) =>
  page.evaluate(async ({ scene }) => {
    const level = (await import(scene)).SceneHub.levelManager;
    const enemy = level.npcs.find(({ visible }: { visible: boolean }) => visible);
    // The clone gives the call an object of its own to work with, so `enemy.position` itself isn't
    // handed over and then raised by the next line.
    const middle = enemy?.getWorldPosition(enemy.position.clone());
    if (middle) middle.y += 1;
    // With no enemy in sight the crosshair stands in for one: the distance is 0, and `shoot` lets
    // go as soon as the aim is up.
    const seen = middle ? level.scenePosToScreenPos(middle) : level.crosshair;
    const off = { x: seen.x - level.crosshair.x, y: seen.y - level.crosshair.y };
    return { left: level.npcs.length, off, isUp: level.aimState === 1 } as Sight;
  }, MODULES);

const gold = (page: Page) =>
  page.evaluate(async ({ save }) => (await import(save)).UserStore.getUserData('gold') as number, MODULES);

/** Holds the fire button, drags until the next enemy is under the crosshair, and lets go. */
async function shoot(page: Page): Promise<void> {
  const fire = await place(page, 'fireBut');
  // Without the button there is nothing to hold. The caller's loop lets time pass and comes back.
  if (!fire) return;
  const { x, y, width } = (await page.locator('canvas').boundingBox())!;
  const finger = { x: x + (fire.x * width) / 750, y: y + (fire.y * width) / 750 };
  await page.mouse.move(finger.x, finger.y);
  await page.mouse.down();
  await expect(async () => {
    const { off, isUp } = await look(page);
    // Each step is 6% of the distance, at most 18 pixels: 100 units move the finger by 6, 400
    // would give 24 and are held at 18. Small steps near the target keep it from swinging past.
    finger.x += Math.max(-18, Math.min(18, off.x * 0.06));
    finger.y += Math.max(-18, Math.min(18, off.y * 0.06));
    await page.mouse.move(finger.x, finger.y);
    // Distances of 6 and 8 make 10 and pass, 9 and 9 make 12.7 and don't. They were measured
    // before the last move, which is then under one pixel.
    expect(isUp && Math.hypot(off.x, off.y) < 12).toBe(true);
  }).toPass({ intervals: [20] });
  await page.mouse.up();
}

test('from the hall to the first win without reading a word, and on to the next level', async ({ page }) => {
  await page.goto('./');
  await press(page, page.getByRole('button', { name: '坦克狙击' }));
  await page.waitForURL('**/tank/**');
  await expect.poll(() => place(page, 'readyTips')).toBeTruthy();
  // A press that comes before the level stands does nothing; players press again.
  await expect(async () => {
    // Pressed only while the button is missing, so a late try can't press into the screen that has
    // come.
    if (!(await place(page, 'btn_nothank'))) await pressStage(page, { x: 375, y: 420 });
    await expect.poll(() => place(page, 'btn_nothank'), { timeout: 3000 }).toBeTruthy();
  }).toPass();
  await use(page, 'btn_nothank');
  await expect(async () => {
    if ((await look(page)).left > 0) await shoot(page);
    await pass(page, 3);
    expect((await look(page)).left).toBe(0);
  }).toPass({ intervals: [0] });
  await playUntil(page, 'BoxBtn1');
  await use(page, 'btn_nothank');
  await claim(page, 'btn_putonglingqu', () => gold(page), 200);
  await expect.poll(() => place(page, 'readyTips')).toBeTruthy();
});
