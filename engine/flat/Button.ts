import { Panel } from './Panel.ts';

/** A button. It moves under the finger by itself; `selected` changes only when the game says so. */
export class Button extends Panel {
  /** Text of its child `title`. */
  title = '';
  selected = false;
  /** A button that is not enabled looks so and takes no taps, and lets none through. */
  enabled = true;
}
