import type { COLORS, IdIn, JEWEL_NAMES, PATTERN_NAMES } from './choices.ts';
import type { ModelData } from './ModelData.ts';

/** A target look. Ids count from 1; a pattern or a piece of jewellery 0 is not asked for. */
export interface LevelInfo {
  /** A number that came with the row; levels are known by their place in the table. */
  level: number;
  /** The garment. */
  modelId: number;
  colorId: number;
  patternId: number;
  jewelryId: number;
}

type Row = readonly [
  level: number,
  garment: (typeof ModelData)[number]['id'],
  color: Exclude<IdIn<typeof COLORS>, 0>,
  pattern: IdIn<typeof PATTERN_NAMES>,
  jewelry: IdIn<typeof JEWEL_NAMES>,
];

/**
 * Number, garment, colour, pattern and jewellery. The garments take turns, so that each of the first twelve is new; one
 * that joins them later gets rows at the end.
 */
const ROWS: readonly Row[] = [
  [1, 1, 2, 1, 0],
  [3, 2, 3, 2, 0],
  [2, 3, 4, 3, 0],
  [4, 4, 5, 4, 0],
  [5, 5, 6, 5, 0],
  [6, 6, 7, 6, 0],
  [7, 7, 8, 7, 0],
  [8, 8, 9, 8, 0],
  [9, 9, 10, 9, 0],
  [10, 10, 1, 10, 0],
  [11, 11, 2, 1, 0],
  [12, 12, 3, 2, 0],
  [13, 1, 3, 2, 0],
  [14, 2, 4, 3, 0],
  [15, 3, 5, 4, 0],
  [16, 4, 6, 5, 0],
  [17, 5, 7, 6, 0],
  [18, 6, 8, 7, 0],
  [19, 7, 9, 8, 0],
  [20, 8, 10, 9, 0],
  [21, 9, 1, 10, 0],
  [22, 10, 2, 1, 0],
  [23, 11, 3, 2, 0],
  [24, 12, 4, 3, 0],
  [25, 1, 4, 3, 0],
  [26, 2, 5, 4, 0],
  [27, 3, 6, 5, 0],
  [28, 4, 7, 6, 0],
  [29, 5, 8, 7, 0],
  [30, 6, 9, 8, 0],
  [31, 7, 10, 9, 0],
  [32, 8, 1, 10, 0],
  [33, 9, 2, 1, 0],
  [34, 10, 3, 2, 0],
  [35, 11, 4, 3, 0],
  [36, 12, 5, 4, 0],
  [37, 1, 5, 4, 0],
  [38, 2, 6, 5, 0],
  [39, 3, 7, 6, 0],
  [40, 4, 8, 7, 0],
  [41, 5, 9, 8, 0],
  [42, 6, 10, 9, 0],
  [43, 7, 1, 10, 0],
  [44, 8, 2, 1, 0],
  [45, 9, 3, 2, 0],
  [46, 10, 4, 3, 0],
  [47, 11, 5, 2, 9],
  [48, 12, 6, 5, 0],
  [49, 1, 6, 5, 0],
  [50, 2, 7, 6, 0],
  [51, 3, 8, 4, 10],
  [52, 4, 9, 8, 0],
  [53, 5, 10, 9, 5],
  [54, 6, 1, 10, 0],
  [55, 7, 6, 5, 6],
  [56, 8, 3, 2, 8],
  [57, 9, 4, 3, 0],
  [58, 10, 5, 8, 7],
  [59, 11, 6, 5, 0],
  [60, 12, 8, 6, 3],
];

/** All levels. After the last one they begin anew. */
export const LevelData: readonly Readonly<LevelInfo>[] = ROWS.map(
  ([level, modelId, colorId, patternId, jewelryId]) => ({
    level,
    modelId,
    colorId,
    patternId,
    jewelryId,
  }),
);
