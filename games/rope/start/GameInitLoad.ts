import { bodiesFile, loadBodies } from '../../../engine/bodies/loadBodies.ts';
import { addPackage } from '../../../engine/flat/package.ts';
import { loader } from '../../../engine/load/loader.ts';
import { BaseInitLoad } from '../load/BaseInitLoad.ts';
import { EResLoadModel } from '../load/EResLoadModel.ts';
import { EssentialResUrls } from '../load/EssentialResUrls.ts';
import { MOVES } from '../load/fetchAhead.ts';
import { findFolders } from '../load/findFolders.ts';
import { PUIPack, type TypedUrl } from '../load/PUIPack.ts';
import type { OnProgress } from '../load/ResLoad.ts';
import { ResLoadItem } from '../load/ResLoadItem.ts';
import { PACKAGE } from '../screens/base/BaseSingleUICon.ts';
import { bindComponents } from '../screens/pui/bindings.ts';
import { BuildConfigTs } from '../tables/BuildConfigTs.ts';
import { ConfigT } from '../tables/ConfigT.ts';
import { ConsoleEx } from '../tool/ConsoleEx.ts';
import { WhiteScreenT } from './WhiteScreenT.ts';

/** What the game can't begin without: its screens, its tables, the description of its scene, and how people move. */
export function neededFiles(): string[] {
  const screens: TypedUrl[] = [];
  new PUIPack(EssentialResUrls.PUIPackURL(PACKAGE), 0).getResURL(screens);
  return [
    ...screens.map(({ url }) => url),
    ...BuildConfigTs.getAllConfig().map(({ fileName }) => EssentialResUrls.ConfigJsonURL(fileName)),
    EssentialResUrls.SceneConfigURL('Scene'),
    MOVES,
  ];
}

/**
 * The game's first load. Whatever it begins with comes side by side, as one step of the plan; then `begins` is called.
 * Bodies can't fall before the second step is done: the physics engine is by far the largest file.
 */
export class GameInitLoad extends BaseInitLoad {
  constructor(private readonly begins?: () => void) {
    super();
  }

  protected override init(): void {
    this.initEmptyScreen();
    this.initLoad();
  }

  protected override loadBefore(): void {
    findFolders();
  }

  protected override getLoadItems(): ResLoadItem[] {
    bindComponents();
    const files = new NeededItem(neededFiles(), EResLoadModel.D2, 'GameMain', () => {
      readFiles();
      this.begins?.();
    });
    const bodies = new BodiesItem(bodiesFile, EResLoadModel.D2, 'bodies');
    return [...this.immitSubpackageLoadItems(), files, bodies, ...this.immitOtherLoadItems()];
  }

  protected override loadPlan(share: number): void {
    WhiteScreenT.setLoadPlan(share);
  }

  // For builds that need more steps, or screens of their own before the first file is there.

  /** Steps that come before the game's own files. */
  protected immitSubpackageLoadItems(): ResLoadItem[] {
    return [];
  }
  /** Steps that build on them. */
  protected immitOtherLoadItems(): ResLoadItem[] {
    return [];
  }
  protected initEmptyScreen(): void {}
  protected initLoad(): void {}
}

/** The player is asked to try again until these are there. */
class NeededItem extends ResLoadItem {
  protected override bring(urls: string[], completed: () => void, onProgress?: OnProgress): void {
    void loader.need(urls, onProgress).then(completed);
  }
}

class BodiesItem extends ResLoadItem {
  protected override bring(_urls: string[], completed: () => void, onProgress?: OnProgress): void {
    void loadBodies(onProgress).then(completed);
  }
}

function readFiles(): void {
  addPackage(EssentialResUrls.PUIPackURL(PACKAGE));
  const tables = BuildConfigTs.getAllConfig();
  ConfigT.BuildConfigs(tables);
  console.log(...ConsoleEx.packLogLight('所有配置表内容->', tables));
}
