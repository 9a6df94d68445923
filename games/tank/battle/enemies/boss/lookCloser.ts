import { tweens } from '../../../../../engine/time/Tweens.ts';
import { setView, VIEW } from '../../aim/zoom.ts';
import type { LevelDirector } from '../../LevelDirector.ts';

/** How narrow the view gets, in degrees, and in how many milliseconds. */
const CLOSE = { view: 38, ms: 1100 };

/** Nothing is left to fire at, and the camera takes a closer look at how the battle ends. */
export function lookCloser({ hud, scene }: LevelDirector): void {
  hud?.foreverUiShow(false);
  const lens = { view: VIEW.rest };
  const step = () => setView(scene.mainCamera, lens.view);
  tweens.to(lens, { view: CLOSE.view }, CLOSE.ms, { ease: 'sineInOut', step });
}
