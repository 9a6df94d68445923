import { GlobalD3Environment } from '../scene/GlobalD3Environment.ts';
import { PUIRootManager } from '../screens/base/PUIRootManager.ts';
import { _GameConfig } from './_GameConfig.ts';
import { _MainConfig } from './_MainConfig.ts';
import { _TConfig } from './_TConfig.ts';
import { GameConfig } from './GameConfig.ts';

/** The game's frame: what the page's console can ask about it, and the roots under which everything stands. */
export class TMain {
  constructor() {
    this.init();
  }

  private init(): void {
    const records = {
      gameConfig: { ...GameConfig },
      _mainConfig: { ..._MainConfig },
      _gameConfig: { ..._GameConfig },
    };
    Object.assign(globalThis, { [_TConfig.Name]: { ..._TConfig, ...records } });
    D3Manager.init();
    D2Manager.init();
  }
}

/** The world. */
export class D3Manager {
  static init(): void {
    GlobalD3Environment.init();
  }
}

/** The screens over it. */
export class D2Manager {
  static init(): void {
    PUIRootManager.init();
  }
}
