/*
 * Tells how far the edges of a stretching picture reach in, judged by its name.
 */
import type { Slice } from '../../../engine/flat/skins.ts';

const BUTTON: Slice = [52, 56, 66, 56];
const PANEL: Slice = [34, 34, 34, 34];
const TAB: Slice = [56, 56, 10, 56];
const CELL: Slice = [46, 46, 62, 46];
const FILL: Slice = [20, 24, 22, 24];
const HEADER: Slice = [36, 44, 36, 44];

/** Insets of the parts that stretch, by the beginnings of their names. */
const SLICES: [RegExp, Slice][] = [
  [/^button-/, BUTTON],
  [/^panel-board$/, [92, 64, 100, 64]],
  [/^panel-/, PANEL],
  [/^field$/, PANEL],
  [/^pill$/, [36, 40, 41, 40]],
  [/^tab-/, TAB],
  [/^cell-/, CELL],
  [/^bar-track$/, [26, 30, 27, 30]],
  [/^bar-fill/, FILL],
  [/^header-/, HEADER],
  [/^badge-get$/, [22, 24, 24, 24]],
];

/**
 * The first pattern that fits decides, so `panel-board` must stand before the general `panel-`. A
 * name that fits none gives undefined.
 */
export function sliceOf(name: string): Slice | undefined {
  return SLICES.find(([names]) => names.test(name))?.[1];
}
