import type { COLORS, IdIn, JEWEL_NAMES, PATTERN_NAMES } from './choices.ts';
import { ModelData } from './ModelData.ts';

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
  color: Exclude<IdIn<typeof COLORS>, 0>,
  pattern: IdIn<typeof PATTERN_NAMES>,
  jewelry: IdIn<typeof JEWEL_NAMES>,
];

/** Number, colour, pattern and jewellery. The garments take turns, so that each of the first twelve is new. */
const ROWS: readonly Row[] = [
  [1, 2, 1, 0],
  [3, 3, 2, 0],
  [2, 4, 3, 0],
  [4, 5, 4, 0],
  [5, 6, 5, 0],
  [6, 7, 6, 0],
  [7, 8, 7, 0],
  [8, 9, 8, 0],
  [9, 10, 9, 0],
  [10, 1, 10, 0],
  [11, 2, 1, 0],
  [12, 3, 2, 0],
  [13, 3, 2, 0],
  [14, 4, 3, 0],
  [15, 5, 4, 0],
  [16, 6, 5, 0],
  [17, 7, 6, 0],
  [18, 8, 7, 0],
  [19, 9, 8, 0],
  [20, 10, 9, 0],
  [21, 1, 10, 0],
  [22, 2, 1, 0],
  [23, 3, 2, 0],
  [24, 4, 3, 0],
  [25, 4, 3, 0],
  [26, 5, 4, 0],
  [27, 6, 5, 0],
  [28, 7, 6, 0],
  [29, 8, 7, 0],
  [30, 9, 8, 0],
  [31, 10, 9, 0],
  [32, 1, 10, 0],
  [33, 2, 1, 0],
  [34, 3, 2, 0],
  [35, 4, 3, 0],
  [36, 5, 4, 0],
  [37, 5, 4, 0],
  [38, 6, 5, 0],
  [39, 7, 6, 0],
  [40, 8, 7, 0],
  [41, 9, 8, 0],
  [42, 10, 9, 0],
  [43, 1, 10, 0],
  [44, 2, 1, 0],
  [45, 3, 2, 0],
  [46, 4, 3, 0],
  [47, 5, 2, 9],
  [48, 6, 5, 0],
  [49, 6, 5, 0],
  [50, 7, 6, 0],
  [51, 8, 4, 10],
  [52, 9, 8, 0],
  [53, 10, 9, 5],
  [54, 1, 10, 0],
  [55, 6, 5, 6],
  [56, 3, 2, 8],
  [57, 4, 3, 0],
  [58, 5, 8, 7],
  [59, 6, 5, 0],
  [60, 8, 6, 3],
];

/** All levels. After the last one they begin anew. */
export const LevelData: readonly Readonly<LevelInfo>[] = ROWS.map(
  ([level, colorId, patternId, jewelryId], at) => ({
    level,
    modelId: (at % ModelData.length) + 1,
    colorId,
    patternId,
    jewelryId,
  }),
);
