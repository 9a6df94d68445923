import { Label } from '../../engine/flat/Label.ts';
import { Node2D } from '../../engine/flat/Node2D.ts';
import { Shape } from '../../engine/flat/Shape.ts';
import { stage } from '../../engine/stage/stage.ts';
import { screenTimers } from '../../engine/time/Timers.ts';
import { screenTweens } from '../../engine/time/Tweens.ts';

/** Above every game and panel. */
export const ABOVE_ALL = 9999;

const HEIGHT = 50;
/** On each side of the text. */
const MARGIN = 25;
const PLACE = 100;
const RISES_MS = 500;
const STAYS_MS = 2000;

/** A line of text on a dark bar, above all that a game shows. It takes no touches. */
export function makeToast(text: string, opacity = 0.5): Node2D {
  const toast = new Node2D();
  toast.zIndex = ABOVE_ALL;
  toast.touch = 'none';
  const label = new Label();
  Object.assign(label, { text, fontSize: 40, color: '#FFFFFF' });
  const width = label.textWidth + 2 * MARGIN;
  const bar = new Shape();
  Object.assign(bar, { color: '#000000', opacity, width, height: HEIGHT });
  label.position.set((width - label.textWidth) / 2, (HEIGHT - label.textHeight) / 2);
  toast.resize(width, HEIGHT);
  toast.addChild(bar, label);
  toast.pivot.set(width / 2, HEIGHT / 2);
  return toast;
}

/** Shows a line of text that rises to the top, stays a moment and goes. */
export function showToastDefault(text: string): void {
  const toast = makeToast(text);
  toast.position.set(stage.width / 2, stage.height / 2 - 200);
  toast.alpha = 0;
  stage.addChild(toast);
  const leave = () => screenTimers.once(STAYS_MS, toast, () => toast.destroy());
  screenTweens.to(toast, { y: PLACE, alpha: 1 }, RISES_MS, { done: leave });
}
