import { expect, it } from 'vitest';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import { addScript } from '../../../../engine/script/life.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { InLens } from './InLens.ts';

const LENS = { x: 375, y: 800 };

it.each([
  ['over his head while nobody looks through the scope', false, { x: 20, y: 300 }, { x: 20, y: 300 }],
  ['in the lens when only his belly is there', true, { x: 300, y: 100 }, { x: 300, y: 594 }],
  ['with him when the scope has turned away', true, { x: -60, y: 500 }, { x: -60, y: 500 }],
  ['with him when the scope looks into the sky', true, { x: 375, y: 1200 }, { x: 375, y: 1200 }],
])('the bar of a large enemy stands %s', (_, isUp, head, expected) => {
  const [miaoRoot, miaoZhunJing, follower, bar] = [new Node2D(), new Node2D(), new Node2D(), new Node2D()];
  miaoZhunJing.position.copyFrom(LENS);
  miaoRoot.visible = isUp;
  follower.position.copyFrom(head);
  follower.addChild(bar);
  stage.addChild(miaoRoot, follower);
  addScript(bar, InLens, { scope: () => ({ miaoRoot, miaoZhunJing }) });
  clock.step();
  const { x, y } = bar.toStage({ x: 0, y: 0 });
  expect({ x, y }).toEqual(expected);
  for (const node of [miaoRoot, follower]) node.destroy();
});
