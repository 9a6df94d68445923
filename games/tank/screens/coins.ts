import { countTo } from '../../../common/screens/celebrate.ts';
import { flyCoins } from '../../../common/screens/coins.ts';
import { bounce } from '../../../common/screens/motion.ts';
import type { Label } from '../../../engine/flat/Label.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { UserStore } from '../save/UserStore.ts';
import { SoundPlayer } from '../sound/SoundPlayer.ts';

/** Milliseconds of a coin's flight, and between two coins. */
const FLIGHT = 600;
const APART = 35;

/** The player's gold on a screen: the pill, and the number in it. */
export interface Purse {
  goldPill: Node2D;
  gold: Label;
}

/** Gold comes in: coins burst out of where it was earned and fly to the purse, which counts up as they land. */
export function bringGold(from: Node2D, { goldPill, gold }: Purse): void {
  flyCoins(from, goldPill, {
    ...{ coin: 'UIRes/kit/coin.png', count: 8, ms: FLIGHT, apart: APART },
    landed: () => {
      SoundPlayer.playSound('coin');
      bounce(goldPill, 1.08, 120);
    },
  });
  countTo(gold, UserStore.getUserData('gold'), FLIGHT);
}
