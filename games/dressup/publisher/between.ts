import { gSdk } from '../../../common/adapter/Platform.ts';
import { stage } from '../../../engine/stage/stage.ts';
import type { Dresses } from './dresses/index.ts';
import { hadSoon } from './hadSoon.ts';
import type { Moment } from './moments.ts';

/** Whether this page runs on one of the publisher's hosts. In the app it never does. */
export const isPublished = () => gSdk.isTT || gSdk.isWX || gSdk.isQQ || gSdk.isVV || gSdk.isOP;

/** What only hosts need can't be had once the network is gone: then the game goes on without. */
const had = <Part>(part: Promise<Part>) => part.catch(() => undefined);

/**
 * Between two screens of the game, the publisher's hosts may show one of theirs. Answers when that is over: whether
 * the game has to go on itself. In the app it always has, and nothing is fetched. `isWon` says how a level has ended.
 */
export async function between(moment: Moment, isWon = true): Promise<boolean> {
  if (!isPublished()) return true;
  const shown = await hadSoon(import('./moments.ts'));
  return shown ? shown.moments[moment](isWon) : true;
}

/** Puts the publisher's client on the page, as `qx.sdk`, where there is something for it to do. */
export async function bringClient(): Promise<void> {
  if (isPublished()) await had(import('../qxSdk/index.ts'));
}

/** Lets the host add its own to a screen of the game, or to a run. In the app there is none, and nothing is fetched. */
export async function dress<Name extends keyof Dresses>(
  name: Name,
  ...screen: Parameters<Dresses[Name]>
): Promise<void> {
  if (!isPublished()) return;
  const brought = await had(import('./dresses/index.ts'));
  (brought?.dresses[name] as ((...screen: Parameters<Dresses[Name]>) => void) | undefined)?.(...screen);
}

/** A jump to another game that has failed leads to more of them. */
export function followJumps(): void {
  stage.on('NAVIGATE_FAILED', async () => void (await had(import('./moments.ts')))?.showMore());
}
