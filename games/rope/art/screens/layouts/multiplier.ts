import type { Layout } from '../../../../../engine/flat/description.ts';
import { picture, tickBox, title, top, wordButton } from '../../../../../tools/art/kit/parts.ts';

/** Beside the claim that multiplies. */
const PLAIN = top(428, 399, 176, 128);

/**
 * The multiplier bar, a prefab of its own. Touches pass through it except on its buttons. Below it stand the two
 * claims of the win screen, which serve alone when the bar can't be had.
 */
export const endRectangles: Layout = {
  is: 'node',
  ...top(0, 0, 660, 820),
  scripts: [{ is: 'SDK/res/sdk/endRectangles' }],
  children: [
    {
      is: 'node',
      name: 'img_tiao',
      scale: 1.8,
      ...top(53, 259, 308, 72),
      children: [
        // Four fields; a video pays as many times as the one below the marker says.
        picture('multi-track', top(0, 0, 308, 72)),
        picture(
          'multi-pointer',
          { width: 44, height: 45, y: -38, stretch: { centerX: 0 } },
          { name: 'img_zb' },
        ),
      ],
    },
    wordButton('btn_duobeilingqu', 'video', top(56, 399, 360, 128), '翻倍领取', 48, {
      skin: 'video',
      name: 'ad',
      size: 70,
    }),
    wordButton('btn_putonglingqu', 'quiet', PLAIN, '不翻倍', 40),
    wordButton('btn_lingqu', 'video', PLAIN, '领取', 36, { skin: 'video', size: 48 }, { visible: false }),
    { ...tickBox(top(370, 723, 290, 92), '看视频领取', '#FFFFFF'), visible: false },
    title('', 40, top(230, 100, 200, 90), 'frame', { name: 'itemNum', visible: false }),
  ],
};
