import { registerScreens } from './screens.ts';

/** How the nail salon's stage is made. */
export class GameConfig {
  static readonly width = 720;
  static readonly height = 1280;
  static readonly scaleMode = 'fixedwidth';
  static readonly screenMode = 'none';
  static readonly alignV = 'top';
  static readonly alignH = 'left';
  /** Screens lie in the game's own folder, as JSON: "gameUI/ShowOffView.scene" is "gameUI/ShowOffView.json". */
  static readonly exportSceneToJson = true;
  /** Developers see more with `?debug=true` behind the page's address. */
  static readonly debug = false;
  static readonly stat = false;
  static readonly physicsDebug = false;

  /** Makes the scripts known that the game's files name. */
  static init(): void {
    registerScreens();
  }
}
