import { climb, vary } from '../../../engine/sound/pitch.ts';
import { ComResUrl } from '../load/ComResUrl.ts';
import { COMBO_MS } from '../play/rules.ts';
import type { ESounds } from './names.ts';

const VARIED = [
  'EnemyDie',
  'EnemyDieTwo',
  'EnenyShot',
  'Explosion',
  'Fireworks_Misc',
  'PlayerRef',
  'PlayerShortRope',
  'HookBite',
  'Thud',
  'WoodBreak',
] as const;

/** No knock and no cry is quite like the one before, and a combo rises with its count. */
export function setPitches(): void {
  vary(VARIED.map((name: ESounds) => ComResUrl.SoundURL(name)));
  climb(ComResUrl.SoundURL('Combo'), 2 * COMBO_MS);
}
