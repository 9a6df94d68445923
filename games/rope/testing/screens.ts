import { vi } from 'vitest';
import { endVideos, holdVideos, pass } from '../../../common/testing/player.ts';
import { loader } from '../../../engine/load/loader.ts';
import { SdkManager, VideoAdState } from '../../../sdk/index.ts';
import type { MesEvent } from '../bus/MesEvent.ts';
import { MesManager } from '../bus/MesManager.ts';
import { MainData } from '../save/MainData.ts';
import { MainDataProxy } from '../save/MainDataProxy.ts';
import { SCREENS } from '../screens/UIConManager.ts';
import { GameInitLoad } from '../start/GameInitLoad.ts';
import { gameInitLoadCom } from '../start/gameInitLoadCom.ts';
import { TMain } from '../start/TMain.ts';

/** Opens the game's screens over an empty world: whatever they say on the bus, nobody plays. */
export async function openScreens(): Promise<void> {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/rope/' }));
  vi.spyOn(console, 'log').mockImplementation(() => {});
  void SdkManager.init({ isWebSub: true, game: 'rope' });
  await loader.atlases('fileconfig.json');
  new TMain();
  await new GameInitLoad().loadAsync();
  gameInitLoadCom();
  holdVideos();
}

export const record = () => MainDataProxy.instance.data;

/** Shuts all screens, for somebody who plays for the first time. */
export function newPlayer(): void {
  MesManager.offAllCaller(hearer);
  for (const { instance } of SCREENS) instance.Hide();
  endVideos(VideoAdState.uncomplete);
  Object.assign(record(), new MainData());
  // Fails of the tests before lie long ago.
  vi.setSystemTime(Date.now() + 60_000);
  pass(1);
}

/** Whoever listens in the name of a test, until the next one begins. */
export const hearer = {};

/** Counts how often something is said on the bus. */
export function hear(event: MesEvent<unknown[]>) {
  const listener = vi.fn();
  MesManager.on(event, hearer, listener);
  return listener;
}
