import { expect, type Page } from '@playwright/test';
import { press, pressStage, SITES, test } from './app.ts';

const GAMES = [
  ['跑酷大赛', 'games/runner/'],
  ['抛绳闯关', 'games/rope/'],
  ['坦克狙击', 'games/tank/'],
  ['换装工坊', 'games/dressup/'],
  ['美甲小店', 'games/nailsalon/'],
] as const;

/** Where the games' first screens have the key that leads to the hall. */
const RETURN_KEYS: Record<string, { x: number; y: number }> = {
  'games/runner/': { x: 70, y: 300 },
  'games/rope/': { x: 684, y: 198 },
  'games/tank/': { x: 540, y: 72 },
};

async function leave(page: Page, folder: string): Promise<void> {
  const key = RETURN_KEYS[folder];
  if (!key) return press(page, page.getByRole('button', { name: '回大厅' }));
  // The key comes with the first screen, when the game has loaded.
  await expect(async () => {
    if (page.url().includes(folder)) await pressStage(page, key);
    await page.waitForURL((url) => !url.href.includes(folder), { timeout: 1000, waitUntil: 'commit' });
  }).toPass();
}

for (const site of SITES) {
  test.describe(site, () => {
    for (const [name, folder] of GAMES) {
      test(`the card ${name} opens the game, and the way back leads to the hall`, async ({ page }) => {
        const hall = process.env[site]!;
        await page.goto(hall);
        await press(page, page.getByRole('button', { name }));
        await expect(page).toHaveURL(`${hall}${folder}index.html`);
        await leave(page, folder);
        await expect(page).toHaveURL(`${hall}index.html`);
        await expect(page.getByRole('button')).toHaveCount(GAMES.length);
      });
    }

    test('a game whose script is lost on the way asks to try again, and then opens', async ({ browser }) => {
      // Not the usual page: the browser itself reports the missing file.
      const page = await browser.newPage();
      const script = /\/games\/tank\/main\.ts|\/assets\/index-/;
      await page.route(script, (route) => route.abort(), { times: 1 });
      await page.goto(`${process.env[site]}games/tank/index.html`);
      await page.getByRole('button', { name: /重试|Try again/ }).click();
      await expect(page.locator('canvas')).toBeVisible();
      await page.close();
    });

    test('a step back in the history finds the hall ready for another choice', async ({ page }) => {
      await page.goto(process.env[site]!);
      await press(page, page.getByRole('button', { name: '坦克狙击' }));
      await page.waitForURL('**/tank/**');
      await page.goBack();
      await press(page, page.getByRole('button', { name: '美甲小店' }));
      await page.waitForURL('**/nailsalon/**');
    });
  });
}
