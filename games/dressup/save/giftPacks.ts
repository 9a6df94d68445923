import type { Ware } from './wares.ts';

/** What one gift holds: an id of each kind, and the number of its pictures. */
export interface GiftPack extends Readonly<Record<Ware, number>> {
  readonly imgIndex: number;
  readonly title: string;
}

/** A new pack comes last: records know by its place which ones were taken. */
export const GIFT_PACKS: readonly GiftPack[] = [
  { imgIndex: 1, special: 11, pattern: 2, color: 5, jewelry: 9, title: '清凉一夏' },
  { imgIndex: 2, special: 5, pattern: 9, color: 10, jewelry: 5, title: '丛林探险' },
  { imgIndex: 3, special: 12, pattern: 10, color: 1, jewelry: 3, title: '原始时代' },
  { imgIndex: 4, special: 8, pattern: 3, color: 3, jewelry: 8, title: '邻家少女' },
  { imgIndex: 5, special: 9, pattern: 8, color: 5, jewelry: 7, title: '轻舞精灵' },
];
