import type { PointData } from 'pixi.js';
import { Label } from '../../../../engine/flat/Label.ts';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { Picture } from '../../../../engine/flat/Picture.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { screenTweens, type TweenOptions } from '../../../../engine/time/Tweens.ts';
import { inLens, ROOM, type Scope } from './InLens.ts';

/** Over every screen of the game. */
const Z_ORDER = 900;

/** How far the number of a hit rises. */
const HIT_RISES = 300;

const HURT = { color: '#FF0400', outline: { color: '#2A0500', width: 8 } };
const PLAIN = { color: '#FFFFFF', outline: { color: '#1C2755', width: 8 } };

/** Text about whose lower middle it is placed. */
function words(text: string | number, fontSize: number, looks: typeof HURT): Label {
  const label = new Label(String(text), { fontSize, bold: true, ...looks });
  label.pivot.set(label.width / 2, label.height);
  return label;
}

/** Lets a tip go up from a point of the stage and fade on its way; then it ends. */
function rise(tip: Node2D, from: PointData, way: PointData, ms: number, ease?: TweenOptions['ease']): void {
  tip.touch = 'none';
  tip.zIndex = Z_ORDER;
  tip.position.set(from.x, from.y);
  stage.addChild(tip);
  const to = { x: from.x + way.x, y: from.y + way.y, alpha: 0 };
  screenTweens.to<Node2D>(tip, to, ms, { ...(ease && { ease }), done: () => tip.destroy() });
}

/** What a hit has taken from an enemy that goes on. While the scope is up it stays in the lens. */
export function showHitValue(scope: Scope | null, { x, y }: PointData, value: number): void {
  const number = words(value, 44, HURT);
  const place = (height: number) => inLens(scope, { x, y: height }, number.width);
  const to = place(y - HIT_RISES);
  const from = place(Math.max(y, to.y + ROOM));
  rise(number, from, { x: to.x - from.x, y: to.y - from.y }, 800, 'circOut');
}

export function showWound(at: PointData, value: number): void {
  const way = { x: -10 + 20 * Math.random(), y: -240 + 60 * Math.random() };
  rise(words(`-${value}`, 34, HURT), at, way, 1200);
}

/** News in the middle of the screen. */
export function showInfo(text: string): void {
  rise(words(text, 40, PLAIN), { x: stage.width / 2, y: stage.height / 2 }, { x: 0, y: -400 }, 2000);
}

/** Gold that somebody has got. */
export function showGold(at: PointData): void {
  const coin = new Picture('UIRes/bgGas.png');
  coin.pivot.set(coin.width / 2, coin.height);
  rise(coin, at, { x: 0, y: -400 }, 2000);
}
