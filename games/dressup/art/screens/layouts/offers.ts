/*
 * Builds the offer to try a garment free of charge, along with two parts that serve elsewhere: a
 * tick on its own plate and a picture slot that lets touches through.
 */
import type { Layout, PanelLayout } from '../../../../../engine/flat/description.ts';
import { key, link, type Place, picture, text, top } from '../../../../../tools/art/kit/parts.ts';
import { board, boxScreen, night, videoButton } from '../../../../../tools/art/kit/phone.ts';
import { sunburst } from '../../../../../tools/art/kit/sunburst.ts';
import { SOFT } from '../../../../../tools/art/kit/tones.ts';

/** A tick here means: no video. It stands below the board, on a plate of its own. */
export const plainTick = (place: Place): Layout => ({
  is: 'button',
  name: 'checkBox',
  ...place,
  visible: false,
  children: [
    picture('pill', top(0, 6, 296, 80)),
    picture('plain-box', top(20, 14, 64, 64)),
    picture('plain-mark', top(20, 14, 64, 64), { name: 'checkMark', visible: false }),
    text('不看视频', 32, top(92, 0, 180, 90), { face: 'title', align: 'left' }),
  ],
});

/** Something that is shown in its own proportions. */
export const icon = (name: string, place: Place): Layout => ({ is: 'slot', name, ...place, touch: 'none' });

/**
 * The burst stands before icon0 in the list, so the garment lies over its rays. btn_use and
 * btn_nothank take nearly the same place (y 888 to 988 and 894 to 982), so they are meant for one
 * at a time. The board ends at y 1040 and the tick's plate starts at 1060; moving one means moving
 * the other.
 */
export const TryUse: PanelLayout = boxScreen(
  'TryUse',
  'scene/TryUseUI',
  { letters: 4, video: 'btn_free/video_ad' },
  [
    ...board(top(40, 150, 640, 890), '免费试做', ['pink', 'yellow', 'blue', 'green'], 116),
    sunburst('violet', top(82, 232, 556, 486)),
    icon('icon0', top(180, 246, 360, 400)),
    night('offer', '看视频，马上做这一套', 32, top(150, 652, 420, 56)),
    videoButton('btn_free', top(100, 742, 520, 136), '免费试做', 58),
    videoButton('btn_use', top(210, 888, 300, 100), '试做', 44, 'mark'),
    link('btn_nothank', '不用了，做这关的', top(200, 894, 320, 88), SOFT),
    key('closeBtn', 'stop', top(606, 118, 96, 104), 'mark-close'),
    plainTick(top(212, 1060, 296, 92)),
  ],
);
