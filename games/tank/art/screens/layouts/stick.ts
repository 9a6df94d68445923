import type { Layout } from '../../../../../engine/flat/description.ts';
import { picture } from '../../../../../tools/art/kit/parts.ts';
import { bottom } from '../../../../../tools/art/kit/phone.ts';

/** How large the stick is while nobody holds it: so it ends above the banner. */
const RESTING = 0.68;

/** The stick with which a player on foot walks, under the names by which its screens know it. */
export const stick: Layout[] = [
  picture('stick-ring-4', bottom(239, 958, 240, 240), {
    name: 'joystickRoot',
    origin: 'middle',
    scale: RESTING,
    touch: 'none',
  }),
  {
    is: 'button',
    name: 'joystickFg',
    face: { skin: 'stick-knob', selected: 'stick-knob-down' },
    ...bottom(295, 1014, 128, 130),
    origin: 'middle',
    scale: RESTING,
    touch: 'none',
  },
];
