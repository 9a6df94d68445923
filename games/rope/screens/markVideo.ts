import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { addScript } from '../../../engine/script/life.ts';
import { fast_videoAd_icon } from '../../../sdk/index.ts';

/** Lets the video mark on a button fade in as the settings ask. */
export function markVideo(button: Node2D): void {
  const mark = button.child('video');
  if (mark) addScript(mark, fast_videoAd_icon);
}
