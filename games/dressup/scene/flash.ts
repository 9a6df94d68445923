import { Shape } from '../../../engine/flat/Shape.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';
import { SoundManager } from '../sound/SoundManager.ts';

const FADES_MS = 450;
const BRIGHT = 0.9;
/** Over the scene, and over the box that comes next. */
const IN_FRONT = 9000;

/** A photo is taken: the camera clicks and flashes. */
export function flash(): void {
  SoundManager.getIns().playSound(SoundManager.PHOTO);
  const light = new Shape();
  light.stretch = { left: 0, right: 0, top: 0, bottom: 0 };
  light.color = '#ffffff';
  light.alpha = BRIGHT;
  light.touch = 'through';
  light.zIndex = IN_FRONT;
  stage.addChild(light);
  screenTweens.to<Shape>(light, { alpha: 0 }, FADES_MS, { ease: 'quadOut', done: () => light.destroy() });
}
