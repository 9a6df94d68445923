import type { Layout } from '../../../engine/flat/description.ts';
import { type Place, picture, top } from './parts.ts';
import { digits } from './phone.ts';

/** The player's gold: the pill grows with the number, away from the edge that it stands at. */
export function goldPill(label: string, atRight = false): Layout {
  const place: Place = atRight
    ? { y: 26, width: 201, height: 76, stretch: { right: 20 } }
    : top(20, 26, 201, 76);
  return {
    is: 'node',
    name: 'goldPill',
    origin: 'middle',
    ...place,
    scripts: [{ is: 'GoldPill' }],
    children: [
      picture('pill', top(0, 0, 201, 76), { name: 'back' }),
      digits(label, '0', 40, top(18, 12, 110, 44), { align: 'left' }),
      picture('coin', top(133, 5, 60, 60), { name: 'coin' }),
    ],
  };
}
