/** A knot of a profile: a place, and the values there. */
export type Knot = readonly [at: number, ...values: number[]];

/** A smooth curve through knots; `part` picks the value. */
export function profile(knots: readonly Knot[]): (at: number, part?: number) => number {
  // Places must rise from knot to knot, since their distances are divided by below.
  const last = knots.length - 1;
  // A slope runs from the knot before to the knot after, so pieces meet without a kink; an end
  // knot stands in for its missing neighbour.
  const slopes = knots.map((_, nth) => {
    const [before, after] = [knots[Math.max(0, nth - 1)]!, knots[Math.min(last, nth + 1)]!];
    return before.map((value, part) => (after[part]! - value) / (after[0] - before[0]));
  });
  return (at, part = 1) => {
    if (at <= knots[0]![0]) return knots[0]![part]!;
    if (at >= knots[last]![0]) return knots[last]![part]!;
    let nth = 0;
    while (at > knots[nth + 1]![0]) nth++;
    const [from, to] = [knots[nth]!, knots[nth + 1]!];
    const long = to[0] - from[0];
    const share = (at - from[0]) / long;
    const rest = 1 - share;
    // A cubic Hermite piece: half way, both values count 0.5, and the slopes add an eighth of
    // `long` times their difference.
    return (
      from[part]! * (1 + 2 * share) * rest * rest +
      to[part]! * share * share * (3 - 2 * share) +
      long * share * rest * (slopes[nth]![part]! * rest - slopes[nth + 1]![part]! * share)
    );
  };
}
