import { test as base, expect, type Locator, type Page } from '@playwright/test';

interface Point {
  x: number;
  y: number;
}

/** The app in the two ways it is served. */
export const SITES = ['APP_DEV', 'APP_BUILT'];

/** A page that must stay without errors and ask nobody but the app's own server. */
export const test = base.extend<{ page: Page }>({
  page: async ({ page }, use) => {
    const faults: string[] = [];
    page.on('pageerror', (error) => faults.push(String(error)));
    page.on(
      'console',
      (line) => line.type() === 'error' && faults.push(`${line.text()} ${line.location().url}`),
    );
    page.on('request', (request) => {
      const { protocol, hostname, href } = new URL(request.url());
      if (protocol.startsWith('http') && hostname !== 'localhost') faults.push(`asks ${href}`);
    });
    await use(page);
    expect(faults).toEqual([]);
  },
});

/** Presses with a finger where the window has touch, and with the mouse elsewhere. */
export async function press(page: Page, target: Locator, position?: Point): Promise<void> {
  const hasTouch = await page.evaluate(() => navigator.maxTouchPoints > 0);
  await (hasTouch ? target.tap({ position }) : target.click({ position }));
}

/** Presses a place of a game's stage, in units of its design. */
export async function pressStage(page: Page, place: Point, designWidth = 750): Promise<void> {
  const canvas = page.locator('canvas');
  const scale = (await canvas.boundingBox({ timeout: 1000 }))!.width / designWidth;
  await press(page, canvas, { x: place.x * scale, y: place.y * scale });
}
