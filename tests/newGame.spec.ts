import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { dirname, resolve } from 'node:path';
import { expect } from '@playwright/test';
import type { Recipe } from '../tools/art/recipe.ts';
import { press, pressStage, test } from './app.ts';
import { place } from './stage.ts';

// The game with which `common/README.md` begins: whoever copies it has one that runs.

/** As deep as a game's folder, so that what it imports is found. */
const FOLDER = 'test-results/puzzle';
/** A file's name in backticks, and the code below it. */
const FILES = /^`games\/puzzle\/(\S+)`[^\n]*\n\n```ts\n(.*?)```/gms;

async function write(name: string, content: string | Uint8Array): Promise<void> {
  const file = `${FOLDER}/${name}`;
  await mkdir(dirname(file), { recursive: true });
  await writeFile(file, content);
}

/** Its picture in the hall, which is no part of the game itself. */
const CARD = 'art/card.ts';

/** Writes the game as the README has it, in the colours of one that exists, and makes its art; answers its lines. */
async function make(): Promise<number> {
  const files = [...(await readFile('common/README.md', 'utf8')).matchAll(FILES)];
  for (const [, name, code] of files) await write(name!, code!.replaceAll("'puzzle'", "'runner'"));
  const page = await readFile('games/runner/index.html', 'utf8');
  await write('index.html', page.replace(/<meta\s+name="(first|next)"[^>]*>/g, ''));
  // The art build adds it for the games of the house.
  await write('version.json', '{}');
  const { default: recipes }: { default: Recipe[] } = await import(resolve(FOLDER, 'art/recipes.ts'));
  for (const recipe of recipes)
    for (const [name, content] of Object.entries(await recipe.make())) await write(name, content);
  const own = files.filter(([, name]) => name !== CARD);
  return own.reduce((lines, [, , code]) => lines + code!.split('\n').filter(Boolean).length, 0);
}

test('the game of the first steps opens, pays gold for a video, and is short', async ({ page }) => {
  expect(await make()).toBeLessThan(60);
  await page.goto(`${process.env.APP_DEV}${FOLDER}/index.html`);
  await expect.poll(() => place(page, 'more')).toBeTruthy();
  await pressStage(page, (await place(page, 'more'))!);
  await press(page, page.locator('button.claim'));
  const gold = () =>
    page.evaluate(async () => (await import('/engine/testing/seen.ts' as string)).seen('gold')?.text);
  await expect.poll(gold).toBe('100');
});
