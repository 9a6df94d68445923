import { vi } from 'vitest';
import { holdVideos } from '../../../common/testing/player.ts';
import { loader } from '../../../engine/load/loader.ts';
import { SdkManager } from '../../../sdk/index.ts';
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
