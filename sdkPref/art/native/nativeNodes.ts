import type { Layout } from '../../../engine/flat/description.ts';
import { button, key, onFace, type Place, picture, text, title, top } from '../../../tools/art/kit/parts.ts';

// Places for native ads beside a game: a strip, a box, a box for templates, an icon. Hosts that have such ads fill
// them. Every node has the names that the whole interstitial has.

const words = (name: string, size: number, place: Place, align: 'left' | 'center' = 'left'): Layout =>
  text('', size, place, { name, align, shrink: true });

const toAd = (place: Place, size: number): Layout =>
  button('click', 'frame', place, {
    children: [title('查看广告', size, onFace(place), 'frame', { name: 'text', shrink: true })],
  });

const close = (place: Place): Layout => key('close', 'quiet', place, 'mark-close');

const ad = (name: string, width: number, height: number, children: Layout[]): Layout => ({
  ...picture('panel-inset', { width, height }, { name }),
  touch: 'solid',
  children: [...children, { is: 'slot', name: 'logo', ...top(10, height - 40, 56, 30) }],
});

export const nativeBanner = ad('NativeBanner', 750, 150, [
  { is: 'slot', name: 'icon', ...top(24, 22, 106, 106) },
  words('titleLabel', 34, top(150, 24, 340, 46)),
  words('desc', 26, top(150, 76, 340, 40)),
  toAd(top(504, 30, 166, 84), 30),
  close(top(682, 8, 54, 58)),
]);

const box = (name: string): Layout =>
  ad(name, 480, 400, [
    words('titleLabel', 32, top(28, 20, 370, 44)),
    { is: 'slot', name: 'image', ...top(28, 72, 424, 212) },
    toAd(top(90, 296, 300, 88), 38),
    close(top(414, 8, 54, 58)),
  ]);
export const nativeBox = box('NativeBox');
export const nativeCustomBox = box('NativeCustomBox');

export const nativeIcon = ad('NativeIcon', 140, 172, [
  { is: 'slot', name: 'icon', ...top(18, 16, 104, 104) },
  words('titleLabel', 24, top(10, 124, 120, 34), 'center'),
]);
