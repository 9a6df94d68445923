import type { Layout, PanelLayout } from '../../../../../engine/flat/description.ts';
import {
  key,
  type Place,
  picture,
  text,
  tickBox,
  title,
  top,
  wordButton,
} from '../../../../../tools/art/kit/parts.ts';
import { bottom, GOLD_EDGE, night, smallKey, videoButton } from '../../../../../tools/art/kit/phone.ts';
import { goldCounter } from './counter.ts';
import { icon } from './offers.ts';

// What the publisher's hosts add to the game's own screens.

const part = (place: Place, children: Layout[], name?: string): PanelLayout => ({
  is: 'panel',
  name,
  ...place,
  children,
});

/** An ad of the host's in texts and a picture. It lies where the banner lies otherwise, so nothing to press is below. */
const adStrip = (names: { strip: string; picture: string; go: string; close: string }): PanelLayout =>
  part(
    bottom(20, 1164, 680, 112),
    [
      { is: 'shape', color: '#7F1046', corner: 24, touch: 'solid', ...top(0, 0, 680, 112) },
      { is: 'shape', color: '#FFF6EC', corner: 19, ...top(5, 5, 670, 102) },
      { ...icon(names.picture, top(14, 12, 136, 88)), touch: 'solid' },
      night('mark', '广告', 18, top(14, 12, 48, 26)),
      text('', 28, top(160, 14, 236, 42), {
        name: 'realTitleTxt',
        face: 'title',
        align: 'left',
        shrink: true,
      }),
      text('', 22, top(160, 58, 236, 38), { name: 'titleTxt', align: 'left', shrink: true }),
      wordButton(names.go, 'frame', top(404, 14, 180, 88), '查看广告', 32),
      {
        is: 'button',
        name: names.close,
        ...top(588, 0, 92, 112),
        children: [picture('panel-night', top(20, 32, 48, 48)), picture('mark-close', top(29, 41, 30, 30))],
      },
    ],
    names.strip,
  );

/** What a won level is worth, once or five times. The key says which of the two it pays. */
const fiveTimes = part(
  bottom(30, 722, 660, 420),
  [
    picture('panel-board', top(0, 0, 660, 420), { touch: 'solid' }),
    picture('coin', top(200, 52, 72, 72)),
    title('', 76, top(284, 44, 300, 92), GOLD_EDGE, { name: 'txtAward', color: '#FFC61F', align: 'left' }),
    tickBox(top(186, 146, 340, 88), '看视频，领五倍'),
    videoButton('Btn_tt_next1', top(90, 246, 480, 116), '领取', 54, 'mark'),
    wordButton('Btn_tt_next2', 'play', top(90, 246, 480, 116), '领取', 54),
  ],
  'fiveTimes',
);

/** By the files that `bringPart` asks for. */
export const hostParts: Record<string, PanelLayout> = {
  'hosts/resultAd': adStrip({
    strip: 'ImgNativeLayer',
    picture: 'icon',
    go: 'goBtn',
    close: 'btnClosenative',
  }),
  'hosts/photoAd': adStrip({
    strip: 'spNativeAD',
    picture: 'ImgNative',
    go: 'btnShowAD',
    close: 'btnCloseNative',
  }),
  'hosts/offerAd': adStrip({
    strip: 'offerAd',
    picture: 'Img_Native',
    go: 'Btn_ViewAD',
    close: 'Btn_Close_Native',
  }),
  /** Below the older offer: here a tick means the video. */
  'hosts/offerTick': part(top(180, 1050, 360, 92), [
    picture('pill', top(0, 6, 360, 80)),
    tickBox(top(16, 2, 330, 88), '看视频试做这一套'),
  ]),
  /** A way out of the older offer. */
  'hosts/offerClose': part(top(606, 138, 96, 104), [
    key('Btn_OPClose', 'stop', top(0, 0, 96, 104), 'mark-close'),
  ]),
  'hosts/fiveTimes': fiveTimes,
  'hosts/gold': part(top(0, 0, 244, 108), [goldCounter(20)]),
  'hosts/desktop': part(top(20, 656, 108, 124), [
    smallKey('btnDesktop', 'sdkRes/toys/phone-add@2x.png', top(0, 0, 108, 124), '桌面'),
  ]),
};
