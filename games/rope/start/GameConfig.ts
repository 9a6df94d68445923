/** How the rope game's stage is made. */
export class GameConfig {
  /**
   * `Main` spreads these fields into the options of `openGame`, and `TMain` copies them into a
   * global record, so renaming one changes what both receive.
   */
  static readonly width = 750;
  static readonly height = 1334;
  static readonly scaleMode = 'fixedwidth';
  static readonly screenMode = 'vertical';
  static readonly alignV = 'middle';
  static readonly alignH = 'center';
  static readonly startScene = 'Loading.scene';
  static readonly sceneRoot = '';
  static readonly debug = false;
  static readonly stat = false;
  static readonly physicsDebug = false;
  static readonly exportSceneToJson = true;
}
