import { expect, type Page } from '@playwright/test';
import { pressStage, test } from './app.ts';

// Offers of rewards against the browser's own phone, on the page that places every widget.

// Wide enough for the keys beside the stage.
test.use({ viewport: { width: 900, height: 700 }, hasTouch: false });

const VIDEO_CLAIM = { x: 375, y: 925 };
const PLAIN_CLAIM = { x: 375, y: 1052 };

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const answer = (page: Page) => page.locator('output');

async function open(page: Page, widget: string): Promise<void> {
  await page.goto('/sdk/ads/tryout.html?hall');
  await page.waitForFunction(() => 'phoneBridge' in window && 'h5back' in window);
  await press(page, widget);
  await expect(answer(page)).toHaveText(`${widget}: done`);
}

test('a wheel pays for a video that was watched, once, however often it is tapped', async ({ page }) => {
  await open(page, 'wheel');
  await pressStage(page, VIDEO_CLAIM);
  await press(page, '关闭');
  await pressStage(page, VIDEO_CLAIM);
  await page.locator('button.claim').click();
  await expect(answer(page)).toHaveText(/^paid 1: ×[2-5]$/);
  for (const claim of [VIDEO_CLAIM, PLAIN_CLAIM, PLAIN_CLAIM]) await pressStage(page, claim);
  await page.waitForTimeout(300);
  await expect(answer(page)).toHaveText(/^paid 1: ×[2-5]$/);
});

test('whoever wants no video gets the plain reward, once', async ({ page }) => {
  await open(page, 'bar');
  await expect(async () => {
    // A slow machine may not show the bar yet, and hear none of them.
    for (const _ of [1, 2, 3]) await pressStage(page, PLAIN_CLAIM);
    await expect(answer(page)).toHaveText('paid 1: ×1', { timeout: 2000 });
  }).toPass();
});
