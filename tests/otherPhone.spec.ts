import { expect, type Page } from '@playwright/test';
import { test } from './app.ts';
import { pass, place, use } from './stage.ts';

// A real phone brings a script of its own, and never quite the one that the app's own phone has.

const MODULES = {
  sound: '/engine/sound/sound.ts',
  sdk: '/sdk/index.ts',
  save: '/games/runner/save/Global.ts',
};

/** What the game has learnt from the phone. */
const learnt = (page: Page) =>
  page.evaluate(async ({ sound, sdk }) => {
    const [{ sound: heard }, { SdkManager }] = await Promise.all([import(sound), import(sdk)]);
    return {
      isSilent: heard.musicMuted && heard.soundMuted,
      player: SdkManager.getOpenIdUuid() as string,
      chance: SdkManager.chanceVideo as number,
    };
  }, MODULES);

test("another phone's script opens a game, which goes by its settings, gets its video and can be played", async ({
  page,
}) => {
  await page.route('**/commJs/runtime.js', (route) => route.fulfill({ path: 'tests/otherPhone.js' }));
  await page.goto('./');
  await page.waitForURL('**/games/runner/index.html');
  await expect.poll(() => learnt(page)).toEqual({ isSilent: true, player: 'player7', chance: 30 });
  await use(page, 'btn_kaishitiaozhan');
  // However long it takes to press again: a video that has gone without a word isn't waited for.
  await page.evaluate(() => {
    const now = Date.now();
    Date.now = () => now;
  });
  await use(page, 'btn_adGet');
  const props = await page.evaluate(
    async ({ save }) => (await import(save)).Global.speedUpProp as number,
    MODULES,
  );
  expect(props).toBe(2);
  await expect(async () => {
    // An outfit to try on may be offered first.
    if (await place(page, 'btn_nothank')) await use(page, 'btn_nothank');
    await pass(page, 5);
    expect(await place(page, 'btn_putonglingqu')).toBeTruthy();
  }).toPass({ intervals: [0] });
});
