import { gSdk } from '../../../common/adapter/Platform.ts';
import { stage } from '../../../engine/stage/stage.ts';
import type { Moment } from './moments.ts';
import type { addShare } from './shareButton.ts';

/** Whether this page runs on one of the publisher's hosts. In the app it never does. */
export const isPublished = () => gSdk.isTT || gSdk.isWX || gSdk.isQQ || gSdk.isVV || gSdk.isOP;

/**
 * Between two screens of the game, the publisher's hosts may show one of theirs. Answers when that is over: whether
 * the game has to go on itself. In the app it always has, and nothing is fetched. `isWon` says how a level has ended.
 */
export async function between(moment: Moment, isWon = true): Promise<boolean> {
  return isPublished() ? (await import('./moments.ts')).moments[moment](isWon) : true;
}

/** Puts the publisher's client on the page, as `qx.sdk`, where there is something for it to do. */
export async function bringClient(): Promise<void> {
  if (isPublished()) await import('../qxSdk/index.ts');
}

/** One host records each run, for players who want to show it. */
export function recordRun(isOn: boolean): void {
  if (!gSdk.isTT) return;
  if (isOn) gSdk.sdk.startRecord();
  else gSdk.sdk.stopRecording();
}

/** There, the photo's card gives gold for showing the record to friends. */
export async function offerShare(...card: Parameters<typeof addShare>): Promise<void> {
  if (gSdk.isTT) (await import('./shareButton.ts')).addShare(...card);
}

/** A jump to another game that has failed leads to more of them. */
export function followJumps(): void {
  stage.on('NAVIGATE_FAILED', async () => void (await import('./moments.ts')).showMore());
}
