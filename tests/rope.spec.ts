import { expect, type Page } from '@playwright/test';
import { press, pressStage, test } from './app.ts';
import { claim, pass, place, playUntil, use } from './stage.ts';

const MODULES = {
  play: '/games/rope/play/level/GameManager.ts',
  view: '/engine/world/view.ts',
  world: '/games/rope/scene/GlobalD3Environment.ts',
  save: '/games/rope/save/MainDataProxy.ts',
};

/** Where the next villain is seen, in stage units; nothing when all have gone. */
const villain = (page: Page) =>
  page.evaluate(async ({ play, view, world }) => {
    const [{ GameManager }, { toStagePoint }, { GlobalD3Environment }] = await Promise.all(
      [play, view, world].map((path) => import(path)),
    );
    const [enemy] = GameManager.instance.getEnemyList();
    if (!enemy) return undefined;
    const middle = enemy.owner.getWorldPosition(enemy.owner.position.clone());
    middle.y += 0.9;
    return toStagePoint(GlobalD3Environment.Camera, middle) as { x: number; y: number };
  }, MODULES);

const money = (page: Page) =>
  page.evaluate(
    async ({ save }) => (await import(save)).MainDataProxy.instance.data.money as number,
    MODULES,
  );

/** Swipes over the stage from top to bottom, with a finger or a mouse. */
async function swipe(page: Page): Promise<void> {
  const { x, y, width, height } = (await page.locator('canvas').boundingBox())!;
  const [middle, from, to] = [x + width / 2, y + height * 0.4, y + height * 0.65];
  await page.mouse.move(middle, from);
  await page.mouse.down();
  await page.mouse.move(middle, to, { steps: 4 });
  await page.mouse.up();
}

test('from the hall to the first win without reading a word, and on to the next level', async ({ page }) => {
  await page.goto('./');
  await press(page, page.getByRole('button', { name: '抛绳闯关' }));
  await page.waitForURL('**/rope/**');
  await use(page, 'Btn_start');
  await expect(async () => {
    const at = await villain(page);
    if (!at) return;
    await pressStage(page, at);
    await pass(page, 1);
    await swipe(page);
    await pass(page, 2);
    expect(await villain(page)).toBeUndefined();
  }).toPass();
  await playUntil(page, 'btn_putonglingqu');
  await claim(page, 'btn_putonglingqu', () => money(page), 100);
  await expect.poll(() => place(page, 'Btn_start')).toBeTruthy();
});

test('the first level stands already when the physics engine comes, the largest file', async ({ page }) => {
  let come = () => {};
  const isDue = new Promise<void>((done) => {
    come = done;
  });
  await page.route(/\.wasm$/, async (route) => {
    await isDue;
    await route.continue();
  });
  const isStanding = page.waitForEvent('console', (message) => message.text() === '环境和关卡加载完成');
  // The page counts as loaded only with this file.
  await page.goto('games/rope/index.html', { waitUntil: 'commit' });
  await isStanding;
  come();
  await use(page, 'Btn_start');
});

test('asks to try again when the physics engine is lost on the way, and then opens', async ({ browser }) => {
  // Not the usual page: the browser itself reports the missing file.
  const page = await browser.newPage();
  await page.route('**/solver/index.ts', (route) => route.abort(), { times: 1 });
  await page.goto('games/rope/index.html');
  // What is asked of a page that just gives way to the next one may never be answered.
  const anew = page.waitForEvent('load');
  await page.getByRole('button', { name: /重试|Try again/ }).click();
  await anew;
  await expect.poll(() => place(page, 'Btn_start').catch(() => undefined)).toBeTruthy();
  await page.close();
});
