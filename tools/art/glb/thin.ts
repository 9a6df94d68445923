import { MeshoptSimplifier } from 'meshoptimizer';
import type { Numbers } from './Packer.ts';

interface Column {
  name: string;
  array: Numbers;
  width: number;
}

/** How much a change of the light and of a colour counts against one of the surface. */
const COUNTS: Record<string, number> = { NORMAL: 0.3, COLOR_0: 1 / 255 };

/**
 * Leaves out triangles that are hardly missed: the surface may move by so much, as a share of the mesh's size.
 * `points` tells where each corner's values lie in the columns.
 */
export function thin(
  triangles: Uint32Array,
  columns: readonly Column[],
  points: readonly number[],
  share: number,
): Uint32Array {
  const values = (names: string[]): Float32Array => {
    const chosen = columns.filter(({ name }) => names.includes(name));
    const rows = points.map((at) =>
      chosen.flatMap(({ array, width }) => [...array.subarray(at * width, at * width + 3)]),
    );
    return Float32Array.from(rows.flat());
  };
  const looks = columns.flatMap(({ name }) => (name in COUNTS ? [name] : []));
  const weights = looks.flatMap((name) => [COUNTS[name]!, COUNTS[name]!, COUNTS[name]!]);
  const [left] = MeshoptSimplifier.simplifyWithAttributes(
    triangles,
    values(['POSITION']),
    3,
    values(looks),
    weights.length,
    weights,
    null,
    0,
    share,
  );
  return left;
}
