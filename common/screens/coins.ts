import type { Node2D } from '../../engine/flat/Node2D.ts';
import { Picture } from '../../engine/flat/Picture.ts';
import { stage } from '../../engine/stage/stage.ts';
import { screenTweens } from '../../engine/time/Tweens.ts';

const SIZE = 46;
/** How far they burst apart before they fly. */
const BURST = 90;
/** Over all screens, but for what keeps touches away. */
export const OVER_SCREENS = 890;

interface Flight {
  /** The picture of a coin. */
  coin: string;
  count: number;
  /** Milliseconds of a flight, and between two coins. */
  ms: number;
  apart: number;
  /** The screen that they fly over and are gone with; else all screens. */
  over?: Node2D;
  /** Each time that one has come in, and when all have. */
  landed?: () => void;
  done?: () => void;
}

/** Lets coins burst out of a part of the screen and fly to the end of another one. */
export function flyCoins(from: Node2D, to: Node2D, { coin, count, ms, apart, landed, done }: Flight): void {
  const begin = from.toStage({ x: from.width / 2, y: from.height / 2 });
  const end = to.toStage({ x: to.width - SIZE, y: to.height / 2 });
  flyBetween(begin, end, { coin, count, ms, apart, landed, done });
}

/** The same between two points of the stage, or of the screen that they fly over. */
export function flyBetween(
  begin: { x: number; y: number },
  end: { x: number; y: number },
  { coin, count, ms, apart, over = stage, landed, done }: Flight,
): void {
  let inFlight = count;
  const land = (node: Node2D) => {
    node.destroy();
    landed?.();
    if (--inFlight === 0) done?.();
  };
  for (let at = 0; at < count; at++) {
    const node = new Picture(coin);
    node.name = 'flying';
    node.resize(SIZE, SIZE);
    node.middle = 'pivot';
    node.touch = 'none';
    node.zIndex = OVER_SCREENS;
    node.position.set(begin.x, begin.y);
    over.addChild(node);
    const angle = (at / count) * 2 * Math.PI;
    const burst = { x: begin.x + BURST * Math.cos(angle), y: begin.y + BURST * Math.sin(angle) };
    screenTweens.to<Node2D>(node, burst, ms * 0.35, {
      delay: at * apart,
      ease: 'quadOut',
      done: () =>
        screenTweens.to<Node2D>(node, { x: end.x, y: end.y }, ms * 0.65, {
          ease: 'quadIn',
          done: () => land(node),
        }),
    });
  }
}
