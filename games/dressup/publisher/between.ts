import { gSdk } from '../../../common/adapter/Platform.ts';
import { stage } from '../../../engine/stage/stage.ts';
import type { Moment } from './moments.ts';

/** Whether this page runs on one of the publisher's hosts. In the app it never does. */
export const isPublished = () => gSdk.isTT || gSdk.isWX || gSdk.isQQ || gSdk.isVV || gSdk.isOP;

/**
 * Between two screens of the game, the publisher's hosts may show one of theirs. Answers when that is over: whether
 * the game has to go on itself. In the app it always has, and nothing is fetched.
 */
export async function between(moment: Moment): Promise<boolean> {
  return isPublished() ? (await import('./moments.ts')).moments[moment]() : true;
}

/** A jump to another game that has failed leads to more of them. */
export function followJumps(): void {
  stage.on('NAVIGATE_FAILED', async () => void (await import('./moments.ts')).showMore());
}
