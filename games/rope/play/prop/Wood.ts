import type { ESounds } from '../../sound/names.ts';
import { GameObject } from './GameObject.ts';

/** A loose plank. It stays in the level wherever it lands. */
export class Wood extends GameObject {
  override clatter: ESounds = 'WoodBreak';

  /** Timber carries something, and is torn out from under it. */
  protected override readonly hold = 2.2;

  override Dispose(): void {}

  protected override fade(): void {}
}
