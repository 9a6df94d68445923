import { chromium, expect, type Page, test } from '@playwright/test';
import oldChromium from '@sparticuz/chromium';
import { settle } from './app.ts';
import { GAMES } from './games.ts';

// The oldest browser that the README promises: whatever is newer may only be looks that nobody misses.

test.skip(process.platform !== 'linux' || process.arch !== 'x64', 'That browser is for other machines');

const PHONE = { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true };

/** Watches a test video to its end and takes the reward, as far as a finger can reach its key. */
async function watchVideo(page: Page): Promise<void> {
  await page.evaluate(() => {
    const told = window as unknown as { cpp_Calljs(...words: unknown[]): void; paid?: boolean };
    told.cpp_Calljs = (type, seen) => {
      if (type === 2200) told.paid = seen === true;
    };
  });
  await page.evaluate('phoneBridge.call("Device", "showReward", [], () => {}, () => {})');
  const claim = page.getByRole('button', { name: '领取奖励' });
  await expect(claim).toBeInViewport({ ratio: 1 });
  await claim.tap();
  await expect.poll(() => page.evaluate('window.paid')).toBe(true);
}

test('in a browser of early 2023 the hall is whole, each game opens, and a video pays', async () => {
  // Five games, one after the other.
  test.slow();
  const browser = await chromium.launch({
    executablePath: await oldChromium.executablePath(),
    args: ['--use-gl=angle', '--use-angle=swiftshader', '--ignore-gpu-blocklist'],
  });
  try {
    const page = await browser.newPage(PHONE);
    const faults: string[] = [];
    page.on('pageerror', (error) => faults.push(String(error)));
    for (const { name, folder } of GAMES) {
      await page.goto(process.env.APP_BUILT!);
      const card = page.getByRole('button', { name });
      await expect(card).toBeInViewport({ ratio: 1 });
      await card.tap();
      await expect(page).toHaveURL(new RegExp(folder));
      await expect(page.locator('canvas')).toHaveCSS('opacity', '1');
      await settle(() => page.evaluate(() => performance.getEntriesByType('resource').length));
      await expect(page.locator('.load-notice, .no-game')).toHaveCount(0);
    }
    await watchVideo(page);
    expect(faults).toEqual([]);
  } finally {
    await browser.close();
  }
});
