/** How the runner's stage is made. */
export class GameConfig {
  static readonly width = 750;
  static readonly height = 1334;
  static readonly scaleMode = 'fixedwidth';
  static readonly screenMode = 'vertical';
  static readonly alignV = 'middle';
  static readonly alignH = 'center';
  static readonly startScene = 'LoadingView.scene';
}

/** Files of the UI package. */
export enum PUiFile {
  atlas0 = 'res/pui/Kestrin_atlas0.png',
  txt = 'res/pui/Kestrin.txt',
  Package = 'res/pui/Kestrin',
}
