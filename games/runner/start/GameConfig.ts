/** How the runner's stage is made. */
export class GameConfig {
  static readonly width = 750;
  static readonly height = 1334;
  static readonly scaleMode = 'fixedwidth';
  static readonly screenMode = 'vertical';
  static readonly alignV = 'middle';
  static readonly alignH = 'center';
  static readonly startScene = 'LoadingView.scene';
  /** Screens lie in the game's own folder, as JSON: "LoadingView.scene" is "LoadingView.json". */
  static readonly sceneRoot = '';
  static readonly exportSceneToJson = true;
  /** Developers see more with `?debug=true` behind the page's address. */
  static readonly debug = false;
  static readonly stat = false;
  static readonly physicsDebug = false;

  /** Pledged: the SDK makes its scripts known by itself, and the game's files name none of the game's own. */
  static init(): void {}
}

/** Files of the UI package. */
export enum PUiFile {
  atlas0 = 'res/pui/Kestrin_atlas0.png',
  txt = 'res/pui/Kestrin.txt',
  Package = 'res/pui/Kestrin',
  // Pledged: no game loads these.
  atlas1 = 'res/pui/Kestrin_atlas0_1.png',
  atlas01 = 'res/pui/Bag_atlas0.png',
  txt1 = 'res/pui/Bag.pui',
  Package1 = 'res/pui/Bag',
}
