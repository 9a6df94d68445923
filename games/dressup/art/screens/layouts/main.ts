/*
 * Stacks the main screen out of the home view, the run, its drawers and the stars, which come
 * ready made from their modules, and adds a hidden button for the next step. Later children lie
 * over earlier ones, so the full-size touch node has to stay first.
 */
import type { PanelLayout } from '../../../../../engine/flat/description.ts';
import { button, full, picture, placesOn, title, top } from '../../../../../tools/art/kit/parts.ts';
import { home } from './home.ts';
import { drawers, run, stars } from './run.ts';

const { bottom } = placesOn(1280);

/** The dressing: what is seen over the room, before, during and after a run. */
export const Main: PanelLayout = {
  is: 'panel',
  name: 'Main',
  ...full,
  scripts: [{ is: 'scene/MainScene' }],
  children: [
    { is: 'node', name: 'boxTouch', touch: 'solid', ...full },
    home,
    run,
    ...drawers,
    button('btn_next', 'play', bottom(170, 1060, 380, 100), {
      visible: false,
      children: [
        title('下一步', 52, top(70, 0, 170, 82), 'play'),
        picture('mark-forward', top(240, 12, 58, 58)),
      ],
    }),
    stars,
  ],
};
