import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { Shape } from '../../../engine/flat/Shape.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';

const COLORS = ['#FF5B4A', '#FFC933', '#30C25C', '#27A9F5', '#FF7DB8', '#FF9A2E'];
const PIECES = 54;
/** Milliseconds in which a piece falls through the picture. */
const FALL = [2200, 3800] as const;

const between = (from: number, to: number) => from + (to - from) * Math.random();

/** Lets paper strips burst up and fall through an area for as long as it is seen. */
export function dropConfetti(area: Node2D): void {
  for (let at = 0; at < PIECES; at++) {
    const piece = new Shape();
    piece.resize(between(12, 20), between(16, 26));
    piece.middle = 'pivot';
    piece.color = COLORS[at % COLORS.length]!;
    area.addChild(piece);
    piece.position.set(area.width / 2, area.height * 0.45);
    const out = { x: between(0, area.width), y: between(-60, area.height * 0.5), angle: between(-360, 360) };
    screenTweens.to<Node2D>(piece, out, 520, { ease: 'quadOut', done: () => fall(piece, area) });
  }
}

function fall(piece: Node2D, area: Node2D): void {
  const way = { x: piece.x + between(-90, 90), y: area.height + 40, angle: piece.angle + between(-700, 700) };
  const share = (way.y - piece.y) / area.height;
  screenTweens.to<Node2D>(piece, way, between(...FALL) * share, {
    done: () => {
      piece.position.set(between(0, area.width), -60);
      fall(piece, area);
    },
  });
}
