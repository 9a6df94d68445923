/*
 * Lays out the loading screen as one fixed list of parts, the tall picture first and the progress
 * bar last. The bar fills by width: `progressBar` clips its child and starts 0 wide, so the
 * full-length fill stays hidden until something widens the node.
 */
import type { Layout } from '../../../../../engine/flat/description.ts';
import { picture, title, top } from '../../../../../tools/art/kit/parts.ts';
import { bottom, screen } from '../../../../../tools/art/kit/phone.ts';

/** The picture behind, which is higher than phones are. */
const BACKDROP = { file: 'res/image/loading.jpg', width: 720, height: 1920 };
/**
 * The track is larger than the fill by `rim` on every side: 579 by 49, placed at 71, 1061 for a
 * fill at 78, 1068.
 */
const BAR = { width: 565, height: 35, rim: 7 };

/** What players see first. */
export const LoadSceneView: Layout = screen(
  'LoadSceneView',
  'script/core/LoadSceneView',
  [
    { is: 'shape', color: '#51a5e5', ...top(-400, -600, 1500, 2600) },
    picture(BACKDROP.file, { width: BACKDROP.width, height: BACKDROP.height, stretch: { bottom: 0 } }),
    picture('logo-nails', top(48, 34, 624, 192)),
    title('加载中...0%', 40, bottom(160, 992, 400, 60), 'play', { name: 'loadTxt' }),
    picture(
      'bar-track',
      bottom(78 - BAR.rim, 1068 - BAR.rim, BAR.width + 2 * BAR.rim, BAR.height + 2 * BAR.rim),
    ),
    {
      is: 'node',
      name: 'progressBar',
      clip: true,
      ...bottom(78, 1068, 0, BAR.height),
      children: [picture('bar-fill', top(0, 0, BAR.width, BAR.height))],
    },
  ],
  { touch: 'solid' },
);
