import type { ButtonLayout, LabelLayout, Layout } from '../../../../../engine/flat/description.ts';
import { type Place, picture, text, title, top } from '../../../../../tools/art/kit/parts.ts';

/** Gold letters and their edge. These tones are the same in all games, so they are not those that the kit exchanges. */
export const GOLD = '#FFE34D';
export const GOLD_EDGE = '#8A3F01';

/** Keeps the number of a child that nothing is seen of. */
export const empty: Layout = { is: 'node' };

/** A place by the middle of the part, as code uses it that sets something beside the part. */
export const centred = <Part extends Layout>(part: Part): Part => ({
  ...part,
  pivot: 'middle',
  ...(part.stretch?.bottom === undefined && { x: part.x! + part.width! / 2, y: part.y! + part.height! / 2 }),
});

/** Another component in this place. */
export const use = (component: string, name: string, place: Place): Layout => ({
  is: 'use',
  component,
  name,
  ...place,
});

/** Letters of gold for what is won. */
export const golden = (words: string, size: number, place: Place, name = ''): LabelLayout =>
  title(words, size, place, GOLD_EDGE, { color: '#FFC61F', ...(name && { name }) });

/** The level's number on its pill. It stands at the same place on all screens. */
export function levelPill(name: string, x: number, y: number): Layout[] {
  return [
    picture('pill', top(x, y, 200, 76)),
    text('关卡 1', 38, top(x + 10, y + 5, 180, 56), { name, face: 'title' }),
  ];
}

/** A button whose video mark is its second child and its words the third, as the screens count them. */
export function videoButton(
  width: number,
  height: number,
  mark: Place,
  words: string,
  size: number,
  wordsPlace: Place,
  more: Layout[] = [],
): ButtonLayout {
  return {
    is: 'button',
    width,
    height,
    face: { skin: 'button-video', down: 'button-video-down', slice: [52, 56, 66, 56] },
    children: [
      empty,
      picture('video', mark, { name: 'video', origin: 'middle' }),
      ...more,
      title(words, size, wordsPlace, 'video', { name: 'title', shrink: true }),
    ],
  };
}
