import type { SoundName } from '../../sound/names.ts';
import { GameObject } from './GameObject.ts';

/** A loose plank. It stays in the level wherever it lands. */
export class Wood extends GameObject {
  override clatter: SoundName = 'WoodBreak';

  override Dispose(): void {}
}
