type Flat = [x: number, y: number];

/** The outline that holds all points, as a rubber band round them would. */
export function hull(points: Flat[]): Flat[] {
  const sorted = points.toSorted(([ax, ay], [bx, by]) => ax - bx || ay - by);
  const half = (row: Flat[]) => {
    const band: Flat[] = [];
    for (const point of row) {
      while (band.length > 1 && turn(band.at(-2)!, band.at(-1)!, point) <= 0) band.pop();
      band.push(point);
    }
    return band.slice(0, -1);
  };
  return [...half(sorted), ...half(sorted.toReversed())];
}

const turn = ([ox, oy]: Flat, [ax, ay]: Flat, [bx, by]: Flat) =>
  (ax - ox) * (by - oy) - (ay - oy) * (bx - ox);
