type Flat = [x: number, y: number];

/** The outline that holds all points, as a rubber band round them would. */
export function hull(points: Flat[]): Flat[] {
  const sorted = [...points].sort(([ax, ay], [bx, by]) => ax - bx || ay - by);
  const half = (row: Flat[]) => {
    const band: Flat[] = [];
    for (const point of row) {
      while (band.length > 1 && turn(band.at(-2)!, band.at(-1)!, point) <= 0) band.pop();
      band.push(point);
    }
    return band.slice(0, -1);
  };
  return [...half(sorted), ...half(sorted.reverse())];
}

const turn = ([ox, oy]: Flat, [ax, ay]: Flat, [bx, by]: Flat) =>
  (ax - ox) * (by - oy) - (ay - oy) * (bx - ox);

/** Goes round a closed outline: answers with the place at a share of its length, and which way it goes there. */
export function walkRound(outline: Flat[]): (share: number) => { at: Flat; angle: number } {
  const steps = outline.map(([x, y], at) => {
    const [nextX, nextY] = outline[(at + 1) % outline.length]!;
    return { x, y, way: [nextX - x, nextY - y] as const, long: Math.hypot(nextX - x, nextY - y) };
  });
  const whole = steps.reduce((sum, { long }) => sum + long, 0);
  return (share) => {
    let rest = (share % 1) * whole;
    let at = 0;
    while (at < steps.length - 1 && rest >= steps[at]!.long) rest -= steps[at++]!.long;
    const { x, y, way, long } = steps[at]!;
    const part = rest / long;
    return { at: [x + way[0] * part, y + way[1] * part], angle: Math.atan2(way[1], way[0]) };
  };
}
