/*
 * Tries the SDK on its tryout page, where each test presses keys by their names and reads the
 * result from the `output` element. `open` waits only for the game, `openWithPhone` also for the
 * phone's scripts, which tests of adverts, settings and the return key need. The last test blocks
 * those scripts and so has to use `open`.
 */
import { expect, type Page, test } from '@playwright/test';

// The SDK against the browser's own phone, on the page that has a key for everything it does.

// Wide enough for the keys beside the stage.
test.use({ viewport: { width: 900, height: 700 } });

async function open(page: Page): Promise<void> {
  await page.goto('/sdk/core/tryout.html?hall');
  await expect(page.locator('canvas')).toBeVisible();
  await expect(page.locator('output')).toHaveText('ready');
}

/** The game starts before the phone's scripts have come. */
async function openWithPhone(page: Page): Promise<void> {
  await open(page);
  await page.waitForFunction(() => 'phoneBridge' in window && 'h5back' in window);
}

/**
 * The name must match as a whole, so a key whose name merely contains these words isn't pressed.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

test('a reward video pays when it was watched, and not when it is closed early', async ({ page }) => {
  await openWithPhone(page);
  await press(page, 'reward video');
  await press(page, '关闭');
  // The dots stay while nothing was paid. The same key must then work a second time.
  await expect(page.locator('output')).toHaveText('reward video …');
  await press(page, 'reward video');
  await page.locator('button.claim').click();
  await expect(page.locator('output')).toHaveText('reward video: paid');
});

test('what the player switches off stays off in the next game, and the return key leads to the hall', async ({
  page,
}) => {
  await openWithPhone(page);
  await press(page, 'music off');
  // Loading the page again plays the part of the next game, so the setting has to outlast the
  // page.
  await openWithPhone(page);
  await press(page, "the hall's sound");
  await expect(page.locator('output')).toContainText('"music":false,"sound":true');

  await press(page, 'return key');
  await expect(page.locator('output')).toHaveText('return key: done');
  // Stage units to pixels: a canvas 375 wide gives 0.5, and the click lands at 35, 150 from its
  // corner.
  const scale = (await page.locator('canvas').boundingBox())!.width / 750;
  await page.locator('canvas').click({ position: { x: 70 * scale, y: 300 * scale } });
  await page.waitForURL('**/index.html');
});

test('without the bridge the game still starts, and one line says what is missing', async ({ page }) => {
  // Set before the page opens, as a route doesn't touch requests already made.
  await page.route('**/commJs/*', (route) => route.abort());
  const warnings: string[] = [];
  page.on('console', (line) => line.type() === 'warning' && warnings.push(line.text()));
  await open(page);
  await expect.poll(() => warnings.filter((line) => line.includes('started without'))).toHaveLength(1);
});
