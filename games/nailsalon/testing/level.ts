import { vi } from 'vitest';
import { endVideos, holdVideos, pass, tap } from '../../../common/testing/player.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { VideoAdState } from '../../../sdk/index.ts';
import { UserRecord } from '../save/UserRecord.ts';
import { NailSalonScene } from '../scene/NailSalonScene.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { goOnUntil } from './game.ts';

export const gold = () => UserRecord.inst.gold;

/** Before each test: time and videos go on when the test says so, and until it ends. */
export function holdGame(): () => void {
  vi.spyOn(clock, 'advance').mockImplementation(() => {});
  holdVideos();
  return () => {
    endVideos(VideoAdState.uncomplete);
    vi.restoreAllMocks();
  };
}

/** From the menu into its level. */
export async function play(): Promise<void> {
  tap('btnPlayer');
  await goOnUntil(() => GameGlobals.bStart);
}

/** The level is won, with so many points. */
export async function win(points: number): Promise<void> {
  await play();
  GameGlobals.taskScore = points;
  NailSalonScene.instance.showEndOff();
  await goOnUntil(() => seen('getBtn'));
  pass(2);
}
