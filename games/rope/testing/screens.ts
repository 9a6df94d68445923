import { vi } from 'vitest';
import { holdVideos } from '../../../common/testing/player.ts';
import { loader } from '../../../engine/load/loader.ts';
import { SdkManager } from '../../../sdk/index.ts';
import { findFolders } from '../load/findFolders.ts';
import { DataManager } from '../save/DataManager.ts';
import { GlobalD3Environment } from '../scene/GlobalD3Environment.ts';
import { PUIRootManager } from '../screens/base/PUIRootManager.ts';
import { UIConManager } from '../screens/UIConManager.ts';
import { GameInitLoad } from '../start/GameInitLoad.ts';

/** Opens the game's screens over an empty world: whatever they say on the bus, nobody plays. */
export async function openScreens(): Promise<void> {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/rope/' }));
  vi.spyOn(console, 'log').mockImplementation(() => {});
  findFolders();
  void SdkManager.init({ isWebSub: true, game: 'rope' });
  await loader.atlases('fileconfig.json');
  GlobalD3Environment.init();
  PUIRootManager.init();
  await GameInitLoad(() => {});
  DataManager.instance.init();
  UIConManager.instance.init();
  holdVideos();
}
