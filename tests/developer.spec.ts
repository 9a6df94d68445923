/*
 * Opens the pages for trying things by hand and presses their keys as a person would. The first
 * test runs once for each way the app is served, the one for the engine's pages on the development
 * server alone. The `page` they get comes from `app.ts`, which fails a test at its end for script
 * errors, error lines in the console or requests to other hosts.
 */
import { expect } from '@playwright/test';
import { press, SITES, test } from './app.ts';

// Pages for trying the phone's services by hand.

for (const site of SITES) {
  test(`${site}: the test page asks the phone, the page of an ad closes, and the catalogue is there`, async ({
    page,
  }) => {
    // Page names are appended as they are, so this address must end in a slash.
    const hall = process.env[site]!;
    const alerts: string[] = [];
    // With a listener in place, Playwright leaves dialogs to it, and one that isn't answered holds
    // up the page.
    page.on('dialog', (dialog) => {
      alerts.push(dialog.message());
      void dialog.accept();
    });
    await page.goto(`${hall}test.html`);
    // Listening starts before the press; otherwise a quick answer could pass unheard.
    const answer = page.waitForEvent('console', (line) => line.text().startsWith('Success: '));
    await press(page, page.getByRole('button', { name: '点击按钮' }));
    await answer;

    await page.goto(`${hall}test1.html`);
    await press(page, page.getByRole('button', { name: '关闭', exact: true }));
    expect(alerts).toEqual(['调用android原生方法', '关闭插屏']);
    await press(page, page.getByRole('button', { name: '关闭页面' }));
    await expect(page).toHaveURL(`${hall}test.html`);

    await page.goto(`${hall}game.html`);
    await expect(page.getByRole('button')).toHaveCount(11);
  });
}

test('every page for trying the engine by hand opens from the list, and plays', async ({ page }) => {
  const list = `${process.env.APP_DEV}shell/pages/tryout.html`;
  await page.goto(list);
  for (const name of ['Bodies', 'Rays', 'Particles', 'Screens: a list', 'Hooks']) {
    await press(page, page.getByRole('link', { name }));
    await expect(page.locator('canvas')).toBeVisible();
    await expect(page.locator('output')).not.toBeEmpty();
    // The next name is looked for on the list, so each round has to end there.
    await page.goto(list);
  }
});

test('a game tells what it costs when its address asks for it', async ({ page }) => {
  await page.goto('games/runner/index.html?debug=true');
  await expect(page.locator('#inspection')).toContainText('draw calls');
});
