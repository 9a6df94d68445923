import type { Layout } from '../../../../../engine/flat/description.ts';
import { picture, text, top } from '../../../../../tools/art/kit/parts.ts';

/** The player's gold, and the way to more. */
export function goldCounter(y: number): Layout {
  return {
    is: 'node',
    name: 'spGold',
    ...top(20, y, 224, 88),
    scripts: [{ is: 'scripts/GoldSpScript' }],
    children: [
      picture('pill', top(0, 6, 224, 76), { name: 'back' }),
      picture('coin', top(10, 12, 60, 60), { name: 'coin' }),
      // From five digits on they get smaller: titles stand beside it.
      text('0', 40, top(74, 14, 100, 56), { name: 'txt', face: 'title', align: 'left', shrink: true }),
      picture('badge-plus', top(180, 18, 48, 50), { name: 'plus' }),
    ],
  };
}
