/*
 * Builds one invisible tree of named nodes and labels without sizes, places or pictures.
 */
import type { Layout } from '../../../../../engine/flat/description.ts';

/**
 * Each group is hidden by itself as well, so showing the root alone still shows nothing.
 */
const hidden = (name: string, children: Layout[] = []): Layout => ({
  is: 'node',
  name,
  visible: false,
  children,
});
/**
 * A label without words; every one sits inside a hidden group.
 */
const words = (name: string): Layout => ({ is: 'label', name });

/** Parts for the hotel, which is closed: they have their names, and no pictures yet. */
export const hotel: Layout = {
  is: 'node',
  name: 'hotel',
  visible: false,
  touch: 'none',
  children: [
    hidden('starRoot', [words('starLabel'), hidden('starFg'), hidden('starMask'), words('levelLabel')]),
    hidden(
      'guideRoot',
      [1, 2, 3, 4, 5, 6, 7, 8].map((number) => hidden(`guide${number}`)),
    ),
    hidden('playerHealthRoot', [
      hidden('playerHealthFg'),
      hidden('playerHealthMask'),
      words('playerHealthLabel'),
    ]),
    hidden('buffShow', [
      words('buffTime'),
      ...['dulunShow', 'mumaShow', 'feitanShow', 'zhezhao'].map((name) => hidden(name)),
    ]),
  ],
};
