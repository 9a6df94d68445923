import { test as base, expect, type Locator, type Page } from '@playwright/test';
import type { PhoneBridge } from '../shell/contract.ts';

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
export async function press(page: Page, target: Locator): Promise<void> {
  await ((await hasTouch(page)) ? target.tap() : target.click());
}

/** Presses a place of a game's stage, in units of its design; what lies over it gets the press. */
export async function pressStage(page: Page, place: Point, designWidth = 750): Promise<void> {
  const { x, y, width } = (await page.locator('canvas').boundingBox({ timeout: 1000 }))!;
  const scale = width / designWidth;
  const [left, top] = [x + place.x * scale, y + place.y * scale];
  await ((await hasTouch(page)) ? page.touchscreen.tap(left, top) : page.mouse.click(left, top));
}

/** What the game's key back to the hall asks the phone for, perhaps more than once. */
export async function goBack(page: Page, times = 1): Promise<void> {
  await page.waitForFunction(() => 'phoneBridge' in window);
  await page.evaluate((times) => {
    const { phoneBridge } = window as unknown as Window & { phoneBridge: PhoneBridge };
    const heard = () => {};
    // Whoever leaves at once takes the answer to this script along.
    setTimeout(() => {
      for (let nth = 0; nth < times; nth++) phoneBridge.call('Device', 'goBack', [], heard, heard);
    });
  }, times);
}

/** Waits until the page's `count` of files no longer grows: then its first screen stands, with all its keys. */
export async function settle(count: () => Promise<number>): Promise<void> {
  for (let [last, quiet] = [-1, 0]; quiet < 3; ) {
    const now = await count();
    quiet = now === last ? quiet + 1 : 0;
    last = now;
    await new Promise((done) => setTimeout(done, 1000));
  }
}

const hasTouch = (page: Page) => page.evaluate(() => navigator.maxTouchPoints > 0);
