import { Label } from '../../engine/flat/Label.ts';
import { Node2D } from '../../engine/flat/Node2D.ts';
import { Shape } from '../../engine/flat/Shape.ts';
import { isLive } from '../../engine/script/life.ts';
import { stage } from '../../engine/stage/stage.ts';
import { screenTimers } from '../../engine/time/Timers.ts';
import { screenTweens } from '../../engine/time/Tweens.ts';

/** Above every game and panel. */
export const ABOVE_ALL = 9999;

const HEIGHT = 76;
/** On each side of the text. */
const MARGIN = 44;
/** Below the title and the counters of all games, above what is played. */
const PLACE = 440;
const RISES_MS = 500;
const STAYS_MS = 2000;

/** The place that the last screen has chosen which wanted toasts elsewhere. It counts as long as it is on the stage. */
let chosen: Node2D | undefined;

/** Lets toasts end up at the height of a screen's node: where they usually are, they would hide what it shows. */
export function showToastsAt(place: Node2D): void {
  chosen = place;
}

/** A line of text on a dark pill, above all that a game shows. It takes no touches. */
export function makeToast(text: string): Node2D {
  const toast = new Node2D();
  toast.zIndex = ABOVE_ALL;
  toast.touch = 'none';
  const label = new Label();
  Object.assign(label, { text, fontSize: 36, color: '#FFFFFF' });
  const width = label.textWidth + 2 * MARGIN;
  const strip = new Shape();
  Object.assign(strip, { color: '#1c2755', opacity: 0.82, corner: HEIGHT / 2, width, height: HEIGHT });
  label.position.set((width - label.textWidth) / 2, (HEIGHT - label.textHeight) / 2);
  toast.resize(width, HEIGHT);
  toast.addChild(strip, label);

  toast.pivot.set(width / 2, HEIGHT / 2);
  return toast;
}

/** Shows a line of text that rises towards the top, stays a moment and goes. */
export function showToastDefault(text: string): void {
  const toast = makeToast(text);
  const elsewhere = chosen && isLive(chosen) ? chosen.toStage({ x: 0, y: 0 }).y : undefined;
  toast.position.set(stage.width / 2, elsewhere ?? stage.height / 2 - 200);
  toast.alpha = 0;
  stage.addChild(toast);
  const leave = () => screenTimers.once(STAYS_MS, toast, () => toast.destroy());
  screenTweens.to(toast, { y: elsewhere ?? PLACE, alpha: 1 }, RISES_MS, { done: leave });
}
