/*
 * Puts an `InLens` script on a bar under a node that stands for the enemy's head, runs one clock
 * step and compares where the bar ends up on the stage. Each row sets the scope, the enemy's size
 * and the head; the lens stays put.
 */
import type { PointData } from 'pixi.js';
import { expect, it } from 'vitest';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import { addScript } from '../../../../engine/script/life.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { InLens } from './InLens.ts';

const LENS = { x: 375, y: 800 };

it.each<[where: string, seen: { isUp?: boolean; isLarge?: boolean }, head: PointData, bar: PointData]>([
  [
    'over his head while nobody looks through the scope',
    { isUp: false },
    { x: 20, y: 300 },
    { x: 20, y: 300 },
  ],
  ['in the lens when only his belly is there', { isLarge: true }, { x: 300, y: 100 }, { x: 300, y: 664 }],
  ['with him when nothing of him is there', {}, { x: 300, y: 100 }, { x: 300, y: 100 }],
  ['inside the rim when he stands at it', {}, { x: 660, y: 800 }, { x: 625, y: 800 }],
  ['with him when the scope has turned away', { isLarge: true }, { x: -60, y: 500 }, { x: -60, y: 500 }],
  ['with him when the scope looks into the sky', { isLarge: true }, { x: 375, y: 1200 }, { x: 375, y: 1200 }],
])('the bar of an enemy stands %s', (_, { isUp = true, isLarge = false }, head, expected) => {
  const [miaoRoot, miaoZhunJing, follower, bar] = [new Node2D(), new Node2D(), new Node2D(), new Node2D()];
  miaoZhunJing.position.copyFrom(LENS);
  miaoRoot.visible = isUp;
  follower.position.copyFrom(head);
  // Half of this width is kept free at the rim: level with the lens the bar may go 300 - 50 = 250
  // aside, so a head at 660 gives 375 + 250 = 625.
  bar.width = 100;
  follower.addChild(bar);
  stage.addChild(miaoRoot, follower);
  addScript(bar, InLens, { scope: () => ({ miaoRoot, miaoZhunJing }), isLarge });
  clock.step();
  // The script sets a position relative to the head, so it is converted before comparing.
  const { x, y } = bar.toStage({ x: 0, y: 0 });
  expect({ x, y }).toEqual(expected);
  for (const node of [miaoRoot, follower]) node.destroy();
});
