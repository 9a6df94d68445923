import type { Label } from '../../engine/flat/Label.ts';
import type { Node2D } from '../../engine/flat/Node2D.ts';
import { Shape } from '../../engine/flat/Shape.ts';
import { stage } from '../../engine/stage/stage.ts';
import { screenTweens } from '../../engine/time/Tweens.ts';
import { OVER_SCREENS } from './coins.ts';

// What lets the player feel that something has become his: a purse that counts, and paper that flies.

/** Milliseconds in which a number reaches its new value. */
const COUNTING = 700;

/** The last counting of each number. */
const latest = new WeakMap<Label, object>();

/**
 * Lets a number run up or down to a new value, after so many milliseconds, such as the flight of the first
 * coin. A later call takes over.
 */
export function countTo(label: Label, amount: number, delay = 0): void {
  const counting = {};
  latest.set(label, counting);
  const from = Number(label.text) || 0;
  screenTweens.to<Label>(label, {}, COUNTING, {
    delay,
    ease: 'quadOut',
    step: (share) => {
      if (latest.get(label) === counting) label.text = Math.round(from + (amount - from) * share);
    },
  });
}

const COLORS = ['#FF5B4A', '#FFC933', '#30C25C', '#27A9F5', '#FF7DB8', '#FF9A2E'];
const PIECES = 54;
/** Milliseconds in which a piece falls through the picture. */
const FALL = [2200, 3800] as const;

/** Lets paper strips burst up and fall through an area for as long as it is seen. */
export function dropConfetti(area: Node2D): void {
  for (let at = 0; at < PIECES; at++) {
    const piece = area.addChild(makePiece(at));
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

/** How far one throw spreads to each side and up, how far it falls, and how long both take. */
const THROW = { wide: 330, high: 380, down: 620, upMs: 420, downMs: 1300 };

/** Throws one handful of paper strips up from the middle of something. They end by themselves. */
export function throwConfetti(from: Node2D): void {
  const middle = from.toStage({ x: from.width / 2, y: from.height / 2 });
  for (let at = 0; at < PIECES; at++) {
    const piece = stage.addChild(makePiece(at));
    piece.zIndex = OVER_SCREENS;
    piece.position.copyFrom(middle);
    const aside = between(-THROW.wide, THROW.wide);
    const top = {
      x: middle.x + aside,
      y: middle.y - between(0.2, 1) * THROW.high,
      angle: between(-360, 360),
    };
    const end = { x: top.x + aside * 0.4, y: top.y + THROW.down, angle: top.angle * 3, alpha: 0 };
    screenTweens.to<Node2D>(piece, top, THROW.upMs, {
      ease: 'quadOut',
      done: () =>
        screenTweens.to<Node2D>(piece, end, between(0.7, 1) * THROW.downMs, {
          ease: 'quadIn',
          done: () => piece.destroy(),
        }),
    });
  }
}

function makePiece(nth: number): Shape {
  const piece = new Shape();
  piece.resize(between(12, 20), between(16, 26));
  piece.middle = 'pivot';
  piece.touch = 'none';
  piece.color = COLORS[nth % COLORS.length]!;
  return piece;
}

const between = (from: number, to: number) => from + (to - from) * Math.random();
