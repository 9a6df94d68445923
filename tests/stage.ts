import { expect, type Page } from '@playwright/test';
import { press, pressStage } from './app.ts';

// What journeys do on a game's stage: the page's own modules, as the development server has them, tell
// where its parts are seen.

const MODULES = {
  seen: '/engine/testing/seen.ts',
  stage: '/engine/stage/stage.ts',
  clock: '/engine/time/Clock.ts',
};

/** The middle of what a player sees under that name, in units of a stage that is 750 wide. */
export const place = (page: Page, name: string) =>
  page.evaluate(
    async ([name, modules]) => {
      const [{ seen }, { stage }] = await Promise.all([import(modules.seen), import(modules.stage)]);
      const node = seen(name);
      if (!node) return undefined;
      const { x, y } = node.toStage({ x: node.width / 2, y: node.height / 2 }) as { x: number; y: number };
      return { x: (x * 750) / stage.width, y: (y * 750) / stage.width };
    },
    [name, MODULES] as const,
  );

/** Waits for a button, and presses it twice, as a hurried player does, until it is gone. */
export async function use(page: Page, name: string): Promise<void> {
  await expect.poll(() => place(page, name)).toBeTruthy();
  const advert = page.getByRole('button', { name: '关闭' });
  await expect(async () => {
    if (await advert.isVisible()) await press(page, advert);
    for (const at of [await place(page, name), await place(page, name)]) if (at) await pressStage(page, at);
    expect(await place(page, name)).toBeUndefined();
  }).toPass();
}

/** Lets that many seconds pass at once. */
export const pass = (page: Page, seconds: number) =>
  page.evaluate(async ([path, ticks]) => (await import(path)).clock.step(ticks), [
    MODULES.clock,
    seconds * 60,
  ] as const);

/** Lets the game go on faster than the screen, until something is seen. */
export async function playUntil(page: Page, name: string): Promise<void> {
  await expect(async () => {
    await pass(page, 5);
    expect(await place(page, name)).toBeTruthy();
  }).toPass({ intervals: [0] });
}
