import { type Browser, expect } from '@playwright/test';
import { allGames, games } from '../sdkConfig/games.ts';
import { pass, place } from './stage.ts';

/** The hall's cards, by what stands on them, and where each leads. */
export const GAMES = allGames.map((game) => ({ name: games[game].name, folder: `games/${game}/` }));

/**
 * Where the game's first screen has the key back to the hall, in units of a stage that is 750 wide. The
 * development server's page tells; the others can only be pressed.
 */
export async function wayBack(browser: Browser, folder: string): Promise<{ x: number; y: number }> {
  const page = await browser.newPage({ viewport: { width: 375, height: 667 } });
  await page.goto(`${process.env.APP_DEV}${folder}index.html`);
  const key = () => place(page, 'fastWebSubReturnBtn');
  await expect.poll(key).toBeTruthy();
  // Some slide in.
  await pass(page, 5);
  const found = await key();
  await page.close();
  return found!;
}
