import { expect, it } from 'vitest';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { display, lowerOnTall } from './display.ts';

it.each([
  [1170, 2532, true],
  [1080, 2400, true],
  [750, 1334, false],
  [1200, 1920, false],
])('knows whether a screen of %i x %i is a tall one', (width, height, isTall) => {
  stage.resize(720, Math.round((720 * height) / width));
  expect(display.largeScreen()).toBe(isTall);
});

it('leads from units of the design to a smaller frame and back', () => {
  expect(display.designToScreen(0, 90)).toEqual({ x: 0, y: 79.734375 });
  expect(display.screenToDesign(640, 1134)).toEqual({ x: 720, y: 1280 });
});

it('keeps parts lower on a tall phone, and only as long as the window is tall, however a transition has shifted them', () => {
  const part = new Node2D();
  lowerOnTall(part, 120);
  const places = [1560, 1280, 1560].map((height) => {
    part.shiftY = -140;
    stage.resize(720, height);
    stage.events.emit('resize');
    part.shiftY = 0;
    return part.y;
  });
  expect(places).toEqual([120, 0, 120]);
});
