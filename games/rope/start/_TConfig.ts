/** The frame that the game is built on. Its name is also the one under which the page's console knows the game. */
export class _TConfig {
  static readonly Name = 'QuillfenFrame';
  static readonly ZHName = '抛绳框架';
  static readonly Versions = '0.0.0.1';
}
