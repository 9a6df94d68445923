import type { Layout } from '../../../../../engine/flat/description.ts';
import { type Place, picture, title, top } from '../../../../../tools/art/kit/parts.ts';
import { digits } from '../../../../../tools/art/kit/phone.ts';

/** The player's gold: a pill that grows with the number. */
export function goldPill(name: string): Layout {
  return {
    is: 'panel',
    name,
    ...top(38, 32, 300, 76),
    children: [
      picture('pill', top(-16, 0, 230, 76), { name: 'back' }),
      digits('text_number', '0', 40, top(6, 0, 170, 70), { align: 'left' }),
      picture('coin', top(95, 6, 60, 60), { name: 'coin' }),
    ],
  };
}

/** The number of the level, on a blue plate with a flag. */
export function levelBadge(name: string, place: Place): Layout {
  return {
    is: 'node',
    name: `${name}Plate`,
    ...place,
    children: [
      picture('button-frame', top(0, 0, 176, 84)),
      picture('flag', top(10, 6, 58, 58)),
      title('1/100', 36, top(62, 0, 110, 70), 'frame', { name, shrink: true }),
    ],
  };
}
