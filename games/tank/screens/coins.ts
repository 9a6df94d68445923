import { flyCoins as fly } from '../../../common/screens/coins.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { SoundPlayer } from '../sound/SoundPlayer.ts';

/** Lets coins burst out of a part of the screen and fly to the gold pill. */
export function flyCoins(from: Node2D, pill: Node2D): void {
  fly(from, pill, {
    ...{ coin: 'UIRes/kit/coin.png', count: 8, ms: 600, apart: 35 },
    landed: () => SoundPlayer.playSound('coin'),
  });
}
