import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';
import { SoundPlayer } from '../sound/SoundPlayer.ts';

const COINS = 8;
const SIZE = 46;
/** Milliseconds of a flight, and between two coins. */
const FLIGHT = 600;
const APART = 35;
/** How far they burst apart before they fly. */
const BURST = 90;
const Z_ORDER = 890;

/** Lets coins burst out of a part of the screen and fly to the gold pill, which jumps as they come in. */
export function flyCoins(from: Node2D, pill: Node2D): void {
  const begin = from.toStage({ x: from.width / 2, y: from.height / 2 });
  const end = pill.toStage({ x: pill.width - SIZE, y: pill.height / 2 });
  for (let at = 0; at < COINS; at++) {
    const coin = new Picture('UIRes/kit/coin.png');
    coin.resize(SIZE, SIZE);
    coin.middle = 'pivot';
    coin.touch = 'none';
    coin.zIndex = Z_ORDER;
    coin.position.set(begin.x, begin.y);
    stage.addChild(coin);
    const angle = (at / COINS) * 2 * Math.PI;
    const burst = { x: begin.x + BURST * Math.cos(angle), y: begin.y + BURST * Math.sin(angle) };
    screenTweens.to<Node2D>(coin, burst, FLIGHT * 0.35, {
      ...{ delay: at * APART, ease: 'quadOut' },
      done: () =>
        screenTweens.to<Node2D>(coin, { x: end.x, y: end.y }, FLIGHT * 0.65, {
          ease: 'quadIn',
          done: () => {
            coin.destroy();
            SoundPlayer.playSound('coin');
          },
        }),
    });
  }
}
