/*
 * Plays from the hall to the first paid photo, partly by real presses and partly by scripts inside
 * the page. Those scripts import the game's modules by their address, which gives them the
 * instances that the running game uses, with its state. `playUntil` brings the game to a step or
 * button, and the test then paints or presses there itself.
 */
import { expect, type Page } from '@playwright/test';
import { press, pressStage, test } from './app.ts';
import { place, use } from './stage.ts';

const MODULES = {
  player: '/games/dressup/testing/plain.ts',
  seen: '/engine/testing/seen.ts',
  life: '/engine/script/life.ts',
  scene: '/games/dressup/scene/MainScene.ts',
  states: '/games/dressup/tables/gState.ts',
  game: '/games/dressup/save/GameManager.ts',
};

/** Chooses and paints like anybody, until the dressing has come to a step, or a button is seen. */
const playUntil = (page: Page, goal: string) =>
  page.evaluate(
    async ([goal, { player, seen, life, scene, states }]) => {
      // The names on the left follow the order of the paths below. The paths come in as an
      // argument because a function sent to the page can't see this file's constants.
      const [{ playOn }, parts, { getScript }, { MainScene }, { gState }] = await Promise.all(
        [player, seen, life, scene, states].map((path) => import(path)),
      );
      const { dressing } = getScript(parts.seen('Main'), MainScene);
      // The goal is tested before the first move, so one already reached plays nothing. Waiting
      // for a frame after each move lets the game go on; without it the loop would block the page.
      while (gState[dressing.gameState] !== goal && !parts.seen(goal)) {
        playOn();
        await new Promise(requestAnimationFrame);
      }
    },
    [goal, MODULES] as const,
  );

/** Draws the tool over the whole garment, up and down, with the button held. */
async function paintByHand(page: Page): Promise<void> {
  const { x, y, width, height } = (await page.locator('canvas').boundingBox())!;
  const [middle, reach] = [y + height / 2, width * 0.47];
  await page.mouse.move(x + width / 2, middle);
  await page.mouse.down();
  // The stroke goes from the middle to the top, down to the bottom and back. On a canvas 400 wide
  // it reaches 188 up and down and slants from 184 to 216 across.
  for (const share of [-0.5, -1, -0.5, 0, 0.5, 1, 0.5, 0])
    await page.mouse.move(x + width * (0.5 + 0.04 * share), middle + reach * share, { steps: 4 });
  await page.mouse.up();
}

test('from the hall to the first photo, which pays', async ({ page }) => {
  await page.goto('./');
  await press(page, page.getByRole('button', { name: '换装工坊' }));
  await page.waitForURL('**/dressup/**');
  await expect.poll(() => place(page, 'btnStart')).toBeTruthy();
  // An offer may come first, which a player turns down.
  await pressStage(page, (await place(page, 'btnStart'))!);
  await playUntil(page, 'SPRAY');
  // One stroke may not be enough, so the whole of it is repeated at once until `btn_next` is
  // there.
  await expect(async () => {
    await paintByHand(page);
    expect(await place(page, 'btn_next')).toBeTruthy();
  }).toPass({ intervals: [0] });
  await playUntil(page, 'btnContinue');
  await use(page, 'btnContinue');
  await playUntil(page, 'btnStart');
  const gold = await page.evaluate(
    async ({ game }) => (await import(game)).GameManager.getIns().gameInfo.gold as number,
    MODULES,
  );
  expect(gold).toBeGreaterThan(0);
});
