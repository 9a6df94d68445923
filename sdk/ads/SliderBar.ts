import type { SliderBarConfig } from '../core/TavoSdk.ts';

/** The side-bar reward page. */
export class SliderBar {
  /** What it needs to know of the game. */
  static sliderBarConfig: SliderBarConfig | undefined;
}
