import { expect, type Page } from '@playwright/test';
import { pressStage } from './app.ts';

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

/** Presses a button as soon as it is seen, and again until that has done what it should. */
async function pressUntil(page: Page, name: string, isDone: () => Promise<void>): Promise<void> {
  await expect.poll(() => place(page, name)).toBeTruthy();
  // An advert that a press has begun is left early, or its reward is taken.
  const advert = page.getByRole('dialog').getByRole('button').first();
  await expect(async () => {
    if (await advert.isVisible()) await advert.click({ timeout: 1000 });
    const at = await place(page, name);
    if (at) await pressStage(page, at);
    await heard(page);
    await isDone();
  }).toPass();
}

/** The game hears a press in its next tick: what is seen before that may invite to another one. */
const heard = (page: Page) =>
  page.evaluate(
    () => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done))) as Promise<unknown>,
  );

/** Uses a button that leaves then. */
export const use = (page: Page, name: string) =>
  pressUntil(page, name, async () => expect(await place(page, name)).toBeUndefined());

/** Uses a button that shows another one. */
export const open = (page: Page, name: string, next: string) =>
  pressUntil(page, name, async () => expect(await place(page, next)).toBeTruthy());

/** Takes a reward. Its button stays for a while when it is paid, and a late press would use the next screen. */
export const claim = (page: Page, name: string, gold: () => Promise<number>, amount: number) =>
  pressUntil(page, name, async () => expect(await gold()).toBe(amount));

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
