import { addPackage } from '../../../engine/flat/package.ts';
import { loader } from '../../../engine/load/loader.ts';
import { _ConstConfig } from '../load/_ConstConfig.ts';
import { EssentialResUrls } from '../load/EssentialResUrls.ts';
import { PACKAGE } from '../screens/base/BaseSingleUICon.ts';
import { BuildConfigTs } from '../tables/BuildConfigTs.ts';
import { ConfigT } from '../tables/ConfigT.ts';
import { ConsoleEx } from '../tool/ConsoleEx.ts';

/** What the game can't begin without: its screens, its tables and the description of its scene. */
export function neededFiles(): string[] {
  const screens = EssentialResUrls.PUIPackURL(PACKAGE);
  return [
    `${screens}.${_ConstConfig.PUI.packageFileExtension}`,
    `${screens}_atlas0.png`,
    ...BuildConfigTs.getAllConfig().map(({ fileName }) => EssentialResUrls.ConfigJsonURL(fileName)),
    EssentialResUrls.SceneConfigURL('Scene'),
  ];
}

/** Brings these files and reads them. */
export async function GameInitLoad(progress: (share: number) => void): Promise<void> {
  console.log(...ConsoleEx.packCom('开始加载游戏初始化资源'));
  await loader.need(neededFiles(), progress);
  addPackage(EssentialResUrls.PUIPackURL(PACKAGE));
  const tables = BuildConfigTs.getAllConfig();
  ConfigT.BuildConfigs(tables);
  console.log(...ConsoleEx.packLogLight('所有配置表内容->', tables));
  console.log(...ConsoleEx.packCom('游戏加载完成'));
}
