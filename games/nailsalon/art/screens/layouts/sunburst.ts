import type { Layout } from '../../../../../engine/flat/description.ts';
import { full, type Place, picture, top } from '../../../../../tools/art/kit/parts.ts';

/** Reaches every corner while it turns. */
const SIZE = 760;
const TONES = { gold: '#FFF1C4', violet: '#B9A6F2' };

/** A part of a board with rays behind what is offered. They turn when something turns `rays`. */
export function sunburst(tone: keyof typeof TONES, place: Place): Layout {
  const { width = 0, height = 0 } = place;
  return {
    is: 'node',
    name: 'sunburst',
    ...place,
    clip: true,
    children: [
      { is: 'shape', color: TONES[tone], ...full },
      picture(`rays-${tone}`, top(width / 2, height / 2, SIZE, SIZE), { name: 'rays', pivot: 'middle' }),
      picture('corners', full, { slice: [36, 36, 36, 36] }),
    ],
  };
}
