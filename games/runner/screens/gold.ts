import type { Label } from '../../../engine/flat/Label.ts';
import type { Panel } from '../../../engine/flat/Panel.ts';
import { Global } from '../save/Global.ts';

/** Width of a digit, and where the coin stands behind three of them. */
const DIGIT = 28;
const COIN_AT_THREE = 95;
/** From the coin's left to the end of the pill. */
const COIN_AND_END = 74;

/** Writes the player's gold into a pill that grows with the number. */
export function showGold(pill: Panel): void {
  const digits = String(Math.max(Global.Gold, 0)).length;
  (pill.child('text_number') as Label).text = Global.Gold;
  const coin = pill.child('coin')!;
  coin.x = COIN_AT_THREE + DIGIT * (digits - 3);
  const back = pill.child('back');
  if (back) back.width = coin.x + COIN_AND_END - back.x;
}
