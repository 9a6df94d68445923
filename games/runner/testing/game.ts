import { vi } from 'vitest';
import { holdVideos, pass } from '../../../common/testing/player.ts';
import { GameController } from '../race/GameController.ts';
import { LevelState } from '../race/LevelState.ts';
import { Main } from '../start/Main.ts';

export { endVideos, pass, tap } from '../../../common/testing/player.ts';

/** Opens the whole game as a player has it, with videos that end when a test says so. */
export async function openGame(): Promise<void> {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/runner/' }));
  await new Main().start();
  await vi.waitUntil(() => globalThis.tavoSdk && GameController.levelState !== LevelState.Initing);
  holdVideos();
  pass(3);
}
