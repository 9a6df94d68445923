/*
 * Describes two check boxes as layout data: one to lie over a screen that has buttons of its own,
 * and one that brings its two claim buttons along. The second hands nodes to its script by path,
 * so the names that `tickBox` and `wordButton` give must go on matching those paths.
 */
import type { Layout } from '../../../engine/flat/description.ts';
import { picture, text, tickBox, top, wordButton } from '../../../tools/art/kit/parts.ts';

/**
 * Centred in the height of the 88-unit button: 12 above, 64 for the box, 12 below.
 */
const BOX = top(0, 12, 64, 64);
/**
 * Both claim buttons take this place and cover each other exactly; 380 + 256 = 636 ends them at
 * the node's right edge.
 */
const CLAIM = top(380, 0, 256, 96);

/** A check box that is laid over two buttons of any screen, and the mark of a claim by video. */
export const adReceiveCheckBox: Layout = {
  is: 'node',
  name: 'adReceiveCheckBox',
  scripts: [{ is: 'SDK/res/sdk/AdReceiveCheckBox' }],
  children: [
    {
      is: 'button',
      name: 'checkBox',
      ...top(0, 0, 270, 88),
      children: [
        picture('check-box', BOX, {
          name: 'box',
          children: [picture('check-mark', top(0, 0, 64, 64), { name: 'checkmark' })],
        }),
        text('看视频翻倍', 30, top(80, 22, 190, 44), { name: 'tips', align: 'left', shrink: true }),
      ],
    },
    {
      is: 'picture',
      name: 'ad',
      skin: 'sdkRes/sdk/videoAd.png',
      ...top(282, 20, 65, 48),
      touch: 'none',
    },
  ],
};

/** A check box with its two buttons. */
export const fastCheckBox: Layout = {
  is: 'node',
  name: 'fastCheckBox',
  width: 636,
  height: 96,
  scripts: [
    {
      is: 'SDK/fastModule/script/fastCheckBox',
      with: {
        checkBox: { node: 'checkBox' },
        btn_ad: { node: 'btn_ad' },
        btn_normal: { node: 'btn_normal' },
        checkMark: { node: 'checkBox/checkMark' },
      },
    },
  ],
  children: [
    tickBox(top(0, 4, 360, 88), '看视频拿更多'),
    wordButton('btn_ad', 'video', CLAIM, '领取', 44, { skin: 'video', size: 54 }),
    wordButton('btn_normal', 'play', CLAIM, '领取', 44),
  ],
};
