import type { Layout } from '../../../engine/flat/description.ts';
import { link, type Place, picture, tickBox, top } from './parts.ts';
import { videoButton } from './phone.ts';
import { SOFT } from './tones.ts';

/** The pointer's turning point, and the dial round it. */
const HUB = { x: 330, y: 220 };

/**
 * A board on which a pointer swings over what the reward is multiplied by. The SDK runs it by the names of its parts.
 * `amount` stands beside the coin, and holds the label `itemNum`.
 */
export const endWheelBoard = (place: Place, plain: string, amount: Layout[]): Layout => ({
  is: 'node',
  name: 'endWheel',
  ...place,
  scripts: [{ is: 'SDK/res/sdk/endWheel' }],
  children: [
    picture('panel-board', top(0, 185, 660, 436), { touch: 'solid' }),
    picture('wheel-dial', top(106, 0, 448, 249)),
    {
      is: 'node',
      name: 'pointer',
      ...top(HUB.x, HUB.y, 67, 218),
      pivot: [33, 178],
      children: [picture('wheel-pointer', top(0, 0, 67, 218))],
    },
    picture('coin', top(228, 268, 58, 58)),
    ...amount,
    videoButton('btn_duobeilingqu', top(62, 342, 536, 120), '翻倍领取', 54, 'ad'),
    // Only a screen that offers the check box shows these two.
    { ...tickBox(top(54, 466, 280, 88), '看视频领取'), visible: false },
    { ...videoButton('btn_lingqu', top(374, 468, 224, 88), '领取', 40), visible: false },
    link('btn_putonglingqu', plain, top(190, 466, 280, 88), SOFT),
  ],
});
