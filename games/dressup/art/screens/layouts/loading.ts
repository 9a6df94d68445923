/*
 * Describes the screen with the backdrop, the title and a progress bar, as plain data that
 * LoadingScene works on by the names progressTxt and progressBar.
 */
import type { Layout } from '../../../../../engine/flat/description.ts';
import { full, picture, placesOn, title, top } from '../../../../../tools/art/kit/parts.ts';

const { bottom } = placesOn(1280);

/** The picture behind, which is higher than most phones. */
export const BACKDROP = { file: 'main/loading.jpg', width: 720, height: 1600 };

/**
 * Inner size of the bar; the rim is added on both sides of the track. The fill is 400 by 34 at
 * 160, 1141, so the track is 412 by 46 at 154, 1135. The fill picture keeps its full width inside
 * a clipping node, so narrowing the node cuts the picture and doesn't squeeze it.
 */
const BAR = { width: 400, height: 34, rim: 6 };

/** What players see first. */
export const Loading: Layout = {
  is: 'panel',
  name: 'Loading',
  ...full,
  touch: 'solid',
  scripts: [{ is: 'scene/LoadingScene' }],
  children: [
    picture(BACKDROP.file, {
      width: BACKDROP.width,
      height: BACKDROP.height,
      stretch: { centerX: 0, centerY: 0 },
    }),
    title('换装工坊', 112, top(40, 150, 640, 150), 'frame'),
    title('选衣服、喷颜色，做出她想要的那一套!', 34, top(40, 306, 640, 56), '#7F1046', {
      face: 'text',
      bold: true,
    }),
    title('加载中... 0%', 40, bottom(160, 1068, 400, 60), 'frame', { name: 'progressTxt' }),
    picture(
      'bar-track',
      bottom(160 - BAR.rim, 1141 - BAR.rim, BAR.width + 2 * BAR.rim, BAR.height + 2 * BAR.rim),
    ),
    {
      is: 'node',
      name: 'progressBar',
      clip: true,
      ...bottom(160, 1141, BAR.width, BAR.height),
      children: [picture('bar-fill', top(0, 0, BAR.width, BAR.height))],
    },
  ],
};
