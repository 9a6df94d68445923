/** How the runner's stage is made. */
export class GameConfig {
  static readonly width = 750;
  static readonly height = 1334;
  static readonly scaleMode = 'fixedwidth';
  static readonly screenMode = 'vertical';
  static readonly alignV = 'middle';
  static readonly alignH = 'center';
  static readonly startScene = 'LoadingView.scene';
  /** Developers see more with `?debug=true` behind the page's address. */
  static readonly debug = false;
  static readonly stat = false;
  static readonly physicsDebug = false;
}

/** Files of the UI package. */
export enum PUiFile {
  atlas0 = 'res/pui/Kestrin_atlas0.png',
  txt = 'res/pui/Kestrin.txt',
  Package = 'res/pui/Kestrin',
}
