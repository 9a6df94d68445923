import type { ControllerLayout, Layout } from '../../../engine/flat/description.ts';
import { type Place, picture, text, title, top } from './parts.ts';

/** A tab; the chosen one goes over into the paper below it. */
export function tab(name: string, place: Place, icon: string, words: string): Layout {
  return {
    is: 'button',
    name,
    face: { skin: 'tab-off', selected: 'tab-on', slice: [56, 56, 10, 56] },
    ...place,
    children: [
      picture(icon, top(28, 16, 66, 66)),
      title(words, 38, top(94, 4, 120, 86), 'frame', { name: 'off' }),
      text(words, 38, top(94, 4, 120, 86), { name: 'on', face: 'title', visible: false }),
    ],
  };
}

/** Pages of a controller that choose one tab each. */
export function tabPages(names: string[]): ControllerLayout['pages'] {
  return names.map((chosen) =>
    Object.fromEntries(
      names.flatMap((name) => [
        [name, { selected: name === chosen }],
        [`${name}/on`, { visible: name === chosen }],
        [`${name}/off`, { visible: name !== chosen }],
      ]),
    ),
  );
}
