import { Shape } from '../../../engine/flat/Shape.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';

const FADES_MS = 450;
const BRIGHT = 0.9;
/** Over the scene, and over the box that comes next. */
const IN_FRONT = 9000;

/** The camera's flash: a photo is taken. */
export function flash(): void {
  const light = new Shape();
  light.stretch = { left: 0, right: 0, top: 0, bottom: 0 };
  light.color = '#ffffff';
  light.alpha = BRIGHT;
  light.touch = 'through';
  light.zIndex = IN_FRONT;
  stage.addChild(light);
  screenTweens.to<Shape>(light, { alpha: 0 }, FADES_MS, { ease: 'quadOut', done: () => light.destroy() });
}
