import { askToTryAgain } from '../../engine/load/notice.ts';

/**
 * Waits for code that comes later, such as the physics engine, and without which there is no game. Browsers
 * don't fetch a module twice that was missing once: trying again means to open the page anew.
 */
export async function needCode(coming: Promise<unknown>): Promise<void> {
  try {
    await coming;
  } catch (error) {
    console.warn(`A part of the game can't be loaded: ${error}`);
    await askToTryAgain([]);
    location.reload();
    await new Promise(() => {});
  }
}
