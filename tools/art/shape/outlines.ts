/** Outlines of flat things, as points one after the other. */
export type Outline = [x: number, y: number][];

/**
 * Goes from the x axis towards y and doesn't repeat the first point: `circle(1, 4)` gives (1, 0),
 * (0, 1), (-1, 0), (0, -1), but for rounding. Another second radius makes an ellipse.
 */
export function circle(radius: number, points = 24, other = radius): Outline {
  return Array.from({ length: points }, (_, at) => {
    const angle = (at / points) * Math.PI * 2;
    return [radius * Math.cos(angle), other * Math.sin(angle)];
  });
}

/**
 * Tips at radius 1 take turns with notches at `inner`, beginning with a tip straight up; five rays
 * give ten points, 36 degrees apart.
 */
export function star(rays = 5, inner = 0.48): Outline {
  return Array.from({ length: rays * 2 }, (_, at) => {
    const angle = (at / (rays * 2)) * Math.PI * 2 + Math.PI / 2;
    const radius = at % 2 ? inner : 1;
    return [radius * Math.cos(angle), radius * Math.sin(angle)];
  });
}

export function roundedRectangle(width: number, depth: number, radius: number, steps = 3): Outline {
  // Middles of the corner arcs. For 4 by 2 with radius 0.5 they lie at 1.5 and 0.5 from the
  // centre; a radius above half the shorter side would make them cross.
  const [x, z] = [width / 2 - radius, depth / 2 - radius];
  const corners = [
    [x, z, 0],
    [-x, z, 90],
    [-x, -z, 180],
    [x, -z, 270],
  ] as const;
  return corners.flatMap(([middleX, middleZ, begin]) =>
    Array.from({ length: steps + 1 }, (_, step): [number, number] => {
      const angle = ((begin + (90 * step) / steps) * Math.PI) / 180;
      return [middleX + radius * Math.cos(angle), middleZ + radius * Math.sin(angle)];
    }),
  );
}

/** A rounded rectangle that can be inset without its corners crossing. */
export function insetRectangle(width: number, depth: number, radius: number, steps = 3) {
  // The number of points is the same for every inset, so such outlines match point by point.
  // Radius 0.2 inset by 0.1 becomes 0.125.
  return (inset: number): Outline =>
    roundedRectangle(width - 2 * inset, depth - 2 * inset, Math.max(0.012, radius - inset * 0.75), steps);
}

/** Rounds the corners of a polygon. */
export function rounded(points: Outline, radius: number, steps = 3): Outline {
  return points.flatMap((corner, at) => {
    const before = points[(at + points.length - 1) % points.length]!;
    const after = points[(at + 1) % points.length]!;
    // The curve leaves and meets the sides at these points, with the corner pulling it: halfway
    // the weights are 1/4, 1/2, 1/4.
    const [back, ahead] = [towards(corner, before, radius), towards(corner, after, radius)];
    return Array.from({ length: steps + 1 }, (_, step): [number, number] => {
      const share = step / steps;
      const weights = [(1 - share) ** 2, 2 * share * (1 - share), share ** 2] as const;
      return [0, 1].map(
        (axis) => back[axis]! * weights[0] + corner[axis]! * weights[1] + ahead[axis]! * weights[2],
      ) as [number, number];
    });
  });
}

function towards(from: [number, number], to: [number, number], radius: number): [number, number] {
  const way = [to[0] - from[0], to[1] - from[1]] as const;
  const length = Math.hypot(...way);
  // At most half a side is used, so that neighbouring curves can meet but not overlap. The two
  // points must differ, as their distance divides.
  const share = Math.min(radius, length / 2) / length;
  return [from[0] + way[0] * share, from[1] + way[1] * share];
}
