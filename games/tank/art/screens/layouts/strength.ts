import type { Layout } from '../../../../../engine/flat/description.ts';
import { picture, top } from '../../../../../tools/art/kit/parts.ts';

/** Width and height of a shell, and its room, in heights of the bar. */
const SHELL = { wide: 0.8, high: 1.2, room: 1 };
/** Room for the bar's rim. */
const RIM = 4;

/** How hard a tank hits, behind a shell, so that players know what they save for or try. A screen may narrow `strength`. */
export function strengthBar(
  { x = 0, y = 0, width = 0, height = 0 }: ReturnType<typeof top>,
  share = 1,
): Layout[] {
  const left = x + SHELL.room * height;
  const full = width - SHELL.room * height - 2 * RIM;
  const inside = top(0, 0, full * share, height - 2 * RIM);
  return [
    picture('shell', top(x, y - ((SHELL.high - 1) * height) / 2, SHELL.wide * height, SHELL.high * height)),
    picture('bar-track', top(left, y, full + 2 * RIM, height)),
    {
      is: 'node',
      name: 'strength',
      ...top(left + RIM, y + RIM, full, height - 2 * RIM),
      clip: true,
      children: [picture('bar-fill', inside)],
    },
  ];
}
