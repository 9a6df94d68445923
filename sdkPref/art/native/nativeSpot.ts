/*
 * Lays out a whole-screen interstitial as a tree of data: a shade, and over it a board with title,
 * picture, text, button and close mark. Its slots and most of its texts start empty, to be filled
 * by name, so the node names matter as much as the places. The motion also goes by names: it moves
 * `cover`, which is the shade, and `frame`, which must stay the name of the board.
 */
import type { Layout } from '../../../engine/flat/description.ts';
import { button, onFace, text, title, top } from '../../../tools/art/kit/parts.ts';
import { board, boxMotion, SCREEN, shade } from '../kit.ts';

/**
 * The image and the icon share this place. The `touch` node starts at the same corner but is 440
 * high: it ends at 560, below the picture (490) and the description (556), so it has to change
 * with them.
 */
const PICTURE = top(42, 120, 556, 370);
/**
 * Starts at 580, 20 below the end of `touch`, so the two areas don't overlap. The button's inner
 * slot and words are measured from it too.
 */
const CLICK = top(52, 580, 536, 128);

/** An interstitial that the game draws from what the host delivers. */
export const nativeSpot: Layout = {
  is: 'panel',
  name: 'NativeSpot',
  ...SCREEN,
  touch: 'solid',
  transitions: boxMotion('frame'),
  scripts: [{ is: 'SDK/res/native/NativeSpot' }],
  children: [
    shade,
    {
      ...board('frame', { width: 640, height: 790, stretch: { centerX: 0, centerY: -36 } }),
      origin: 'middle',
      children: [
        {
          is: 'node',
          name: 'titleLabel',
          ...top(44, 50, 500, 54),
          children: [
            { is: 'slot', name: 'logo', ...top(0, 4, 84, 46) },
            text('', 34, top(100, 0, 400, 54), {
              name: 'words',
              align: 'left',
              face: 'title',
              bold: false,
              shrink: true,
            }),
          ],
        },
        { is: 'slot', name: 'image', ...PICTURE },
        { is: 'slot', name: 'icon', ...PICTURE },
        text('', 30, top(42, 508, 556, 48), { name: 'desc', shrink: true }),
        { is: 'node', name: 'touch', ...top(42, 120, 556, 440) },
        button('click', 'frame', CLICK, {
          children: [
            { is: 'slot', name: 'picture', ...onFace(CLICK) },
            title('查看广告', 54, onFace(CLICK), 'frame', { name: 'text', shrink: true }),
          ],
        }),
        // The close mark may be small and faint; this makes it easy to find.
        {
          is: 'shape',
          color: '#FFFFFF',
          corner: 26,
          ...top(574, -30, 96, 96),
          children: [{ is: 'shape', color: '#1C2755', corner: 21, ...top(5, 5, 86, 86) }],
        },
        {
          is: 'node',
          name: 'close',
          ...top(622, 18, 50, 50),
          pivot: 'middle',
          children: [
            {
              is: 'slot',
              name: 'close',
              url: 'mark-close',
              width: 35,
              height: 35,
              pivot: 'middle',
              stretch: { centerX: 0, centerY: 0 },
            },
          ],
        },
      ],
    },
  ],
};

/** Says on a button that it leads to an ad. */
export const nativeBoxBtnLogo: Layout = {
  ...text('广告', 20, top(4, 4, 52, 28), { color: '#FFFFFF' }),
  name: 'NativeBoxBtnLogo',
  touch: 'none',
};
