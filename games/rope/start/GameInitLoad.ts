import { addPackage } from '../../../engine/flat/package.ts';
import { loader } from '../../../engine/load/loader.ts';
import { _ConstConfig } from '../load/_ConstConfig.ts';
import { EssentialResUrls } from '../load/EssentialResUrls.ts';
import { fetchFirst } from '../load/fetchAhead.ts';
import { findFolders } from '../load/findFolders.ts';
import { PACKAGE } from '../screens/base/BaseSingleUICon.ts';
import { BuildConfigTs } from '../tables/BuildConfigTs.ts';
import { ConfigT } from '../tables/ConfigT.ts';
import { ConsoleEx } from '../tool/ConsoleEx.ts';

/** Brings what the game can't begin without: its screens, its tables and the description of its scene. */
export async function GameInitLoad(progress: (share: number) => void): Promise<void> {
  console.log(...ConsoleEx.packCom('开始加载游戏初始化资源'));
  findFolders();
  fetchFirst();
  const screens = EssentialResUrls.PUIPackURL(PACKAGE);
  const tables = BuildConfigTs.getAllConfig();
  const needed = [
    `${screens}.${_ConstConfig.PUI.packageFileExtension}`,
    `${screens}_atlas0.png`,
    ...tables.map(({ fileName }) => EssentialResUrls.ConfigJsonURL(fileName)),
    EssentialResUrls.SceneConfigURL('Scene'),
  ];
  // Without one of them there is no game: the player is asked again until they are there.
  while (!(await loader.load(needed, { progress })));
  addPackage(screens);
  ConfigT.BuildConfigs(tables);
  console.log(...ConsoleEx.packLogLight('所有配置表内容->', tables));
  console.log(...ConsoleEx.packCom('游戏加载完成'));
}
