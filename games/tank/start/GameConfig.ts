import { registerViews } from '../../../common/screens/registerViews.ts';
import { VIEWS } from '../screens/names.ts';

/** How the tank game's stage is made. */
export class GameConfig {
  static readonly width = 720;
  static readonly height = 1280;
  static readonly scaleMode = 'fixedwidth';
  static readonly screenMode = 'none';
  static readonly alignV = 'middle';
  static readonly alignH = 'center';
  static readonly startScene = 'UIPanel/First.scene';
  /** Screens lie in the game's own folder, as JSON: "UIPanel/First.scene" is "UIPanel/First.json". */
  static readonly sceneRoot = '';
  static readonly exportSceneToJson = true;
  /** Developers see more with `?debug=true` behind the page's address. */
  static readonly debug = false;
  static readonly stat = false;
  static readonly physicsDebug = false;

  /** Makes each screen known as a part of another one; it comes when a layout names it. */
  static init(): void {
    registerViews(VIEWS);
  }
}
