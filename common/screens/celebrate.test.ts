import { beforeAll, expect, it } from 'vitest';
import { Label } from '../../engine/flat/Label.ts';
import { Node2D } from '../../engine/flat/Node2D.ts';
import { stage } from '../../engine/stage/stage.ts';
import { startEngine } from '../../engine/stage/start.ts';
import { clock } from '../../engine/time/Clock.ts';
import { countTo, throwConfetti } from './celebrate.ts';

beforeAll(() => startEngine({ width: 750, height: 1334, background: '#ffffff' }));

it('a purse counts from what it shows to what is in it, also when that changes on the way', () => {
  const purse = stage.addChild(new Label('2000'));
  countTo(purse, 0);
  clock.step(10);
  const onTheWay = Number(purse.text);
  expect(onTheWay).toBeLessThan(2000);
  expect(onTheWay).toBeGreaterThan(0);
  countTo(purse, 5000, 100);
  clock.step(3);
  expect(purse.text).toBe(String(onTheWay));
  clock.step(60);
  expect(purse.text).toBe('5000');
});

it('thrown confetti ends by itself', () => {
  const gift = stage.addChild(new Node2D());
  const before = stage.children.length;
  throwConfetti(gift);
  clock.step(10);
  expect(stage.children.length).toBeGreaterThan(before);
  clock.step(180);
  expect(stage.children.length).toBe(before);
});
