/** How the dress-up game's stage is made. */
export class GameConfig {
  static readonly width = 720;
  static readonly height = 1280;
  static readonly scaleMode = 'fixedwidth';
  static readonly screenMode = 'none';
  static readonly alignV = 'middle';
  static readonly alignH = 'center';
  static readonly startScene = 'Loading.scene';
}
