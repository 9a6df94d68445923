import { expect, it } from 'vitest';
import { stage } from '../../../engine/stage/stage.ts';
import { display } from './display.ts';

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
