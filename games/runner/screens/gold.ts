import { flyBetween } from '../../../common/screens/coins.ts';
import { bounce } from '../../../common/screens/motion.ts';
import type { Label } from '../../../engine/flat/Label.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import type { Panel } from '../../../engine/flat/Panel.ts';
import type { Picture } from '../../../engine/flat/Picture.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';
import { Global } from '../save/Global.ts';
import { AudioController } from '../sound/AudioController.ts';
import { soundFile } from '../sound/files.ts';

/** Width of a digit, and where the coin stands behind three of them. */
const DIGIT = 28;
const COIN_AT_THREE = 95;
/** From the coin's left to the end of the pill. */
const COIN_AND_END = 74;
/** How many coins bring gold in; milliseconds of their flight, between two of them, and of the counting. */
const FLIGHT = { count: 8, ms: 600, apart: 45 };
const COUNTING = 500;

/** Shows the player's gold in a pill that grows with the number. */
export function showGold(pill: Panel): void {
  screenTweens.stop(pill);
  write(pill, Global.Gold);
}

function write(pill: Panel, gold: number): void {
  const digits = String(Math.max(gold, 0)).length;
  (pill.child('text_number') as Label).text = gold;
  const coin = pill.child('coin')!;
  coin.x = COIN_AT_THREE + DIGIT * (digits - 3);
  const back = pill.child('back');
  if (back) back.width = coin.x + COIN_AND_END - back.x;
}

/** Coins fly from where they were earned to the player's gold, which counts up from what it was `before`. */
export function bringGold(from: Node2D, pill: Panel, before: number): void {
  if (Global.Gold <= before) return;
  const coin = pill.child('coin') as Picture;
  const screen = pill.parent as Node2D;
  const middle = (node: Node2D) => screen.fromStage(node.toStage({ x: node.width / 2, y: node.height / 2 }));
  const end = middle(coin);
  showGold(pill);
  write(pill, before);
  // The pill may be coming in just now: it will be there when they are.
  flyBetween(
    middle(from),
    { x: end.x, y: end.y - pill.shiftY },
    {
      ...FLIGHT,
      coin: coin.skin,
      // Whoever opens the shop meanwhile finds his gold there.
      over: screen,
      landed: () => {
        AudioController.instance.playSound(soundFile('coin'));
        bounce(coin, 1.2, 120);
      },
    },
  );
  screenTweens.to(pill, {}, COUNTING, {
    delay: FLIGHT.ms,
    // Gold may be spent meanwhile.
    step: (share) => write(pill, Math.round(before + (Global.Gold - before) * share)),
  });
}
