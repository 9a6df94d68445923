import { Panel } from './Panel.ts';

/** A progress bar: its child `fill` is as long as the value says. */
export class Bar extends Panel {
  /** Kept as given, also beyond `max`; what is drawn stays within the bar. */
  value = 0;
  max = 100;
}
