import type { Layout, PanelLayout } from '../../../../../engine/flat/description.ts';
import { full, key, picture, text, title, top, wordButton } from '../../../../../tools/art/kit/parts.ts';
import { board, boxScreen, night, screen, videoButton } from '../../../../../tools/art/kit/phone.ts';
import { sunburst } from '../../../../../tools/art/kit/sunburst.ts';
import { icon } from './offers.ts';

// Screens that only some hosts open, or nobody yet.

/** A pack fills the list: the next one is seen when that has moved. */
const PACK = { width: 419, height: 400 };

const inPack = (name: string, at: number): Layout => ({
  is: 'node',
  ...top(84 + at * 141, 690, 129, 130),
  children: [picture('cell-owned', top(0, 0, 129, 130)), icon(name, top(12, 12, 105, 104))],
});

const Gift: PanelLayout = screen(
  'Gift',
  'scene/GiftDialog',
  [
    { is: 'shape', name: 'bg', color: '#FFD3DF', touch: 'solid', ...full },
    {
      is: 'node',
      name: 'main',
      ...top(0, 0, 720, 1280),
      children: [
        ...board(top(30, 150, 660, 900), '每日礼包', ['pink', 'yellow', 'blue', 'green'], 112),
        sunburst('violet', top(72, 232, 576, 436)),
        {
          is: 'list',
          name: 'spList',
          item: 'pack',
          sideways: true,
          touch: 'none',
          ...top(150, 240, PACK.width, PACK.height),
        },
        title('', 48, top(160, 612, 400, 64), 'frame', { name: 'spTitle' }),
        ...['spzx', 'sphw', 'spys', 'spsp'].map(inPack),
        key('btnLeft', 'frame', top(48, 396, 96, 104), 'mark-back'),
        key('btnRight', 'frame', top(576, 396, 96, 104), 'mark-forward'),
        videoButton('btnReceive', top(130, 850, 460, 136), '免费领取', 54),
        picture('tick', top(524, 560, 92, 92), { name: 'spReceiveEnd', visible: false }),
        { ...night('spText', '这份已经是你的啦', 34, top(160, 876, 400, 72)), visible: false },
        { ...night('spText2', '明天再来领一份', 34, top(160, 876, 400, 72)), visible: false },
        key('btnClose', 'stop', top(612, 122, 96, 104), 'mark-close'),
      ],
    },
  ],
  {
    components: {
      pack: { is: 'panel', ...PACK, children: [icon('img', top(30, 0, PACK.width - 60, PACK.height - 24))] },
    },
  },
);

const TryUseDialog = boxScreen('TryUseDialog', 'commonUI/TryUseDialog', { letters: 0 }, [
  {
    is: 'node',
    name: 'spLayertop',
    ...top(0, 0, 720, 1280),
    children: [
      ...board(top(40, 170, 640, 860), '免费试做', ['pink', 'yellow', 'blue', 'green'], 116),
      sunburst('violet', top(82, 252, 556, 456)),
      icon('icon0', top(180, 262, 360, 380)),
      // A star wanders along below the look.
      {
        is: 'node',
        ...top(164, 644, 392, 56),
        children: [picture('star', top(168, 0, 56, 56), { scripts: [{ is: 'commonUI/prefab/AboutMove' }] })],
      },
      videoButton('videoBtn', top(100, 734, 520, 136), '免费试做', 58, 'ad'),
      picture('common/2-13.png', top(150, 898, 72, 72), { name: 'selectImg', touch: 'solid' }),
      picture('common/2-20.png', top(240, 884, 330, 109), { name: 'passBtn', touch: 'solid' }),
    ],
  },
]);

const UnlockNewDialog = boxScreen('UnlockNewDialog', 'commonUI/UnlockNewDialog', { letters: 4 }, [
  ...board(top(50, 300, 620, 560), '稀有新衣', ['yellow', 'pink', 'green', 'blue'], 112),
  picture('gift', top(250, 400, 220, 220)),
  text('马上就能做', 36, top(110, 630, 500, 56), { face: 'title' }),
  wordButton('unlockBtn', 'play', top(130, 700, 460, 130), '知道了', 56),
  key('closeBtn', 'stop', top(600, 270, 96, 104), 'mark-close'),
]);

/** By the files of their scenes. */
export const seldomScreens: Record<string, PanelLayout> = {
  Gift,
  'commonUI/TryUseDialog': TryUseDialog,
  'commonUI/UnlockNewDialog': UnlockNewDialog,
};
