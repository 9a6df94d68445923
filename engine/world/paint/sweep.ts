import { type Area, SIZE } from './PaintedPicture.ts';

/** A place in a picture, in pixels. */
export interface Spot {
  x: number;
  y: number;
}

/** The way of a tool within one tick. One that stands still begins where it ends. */
export interface Way {
  from: Spot;
  to: Spot;
}

/** Changes one pixel: its number in the picture, and the square of its distance from the tool's way. */
type Change = (pixel: number, distance2: number) => void;

/**
 * Brings a round tool along its way, and each pixel nearer than `radius` to it once. Answers the part of the
 * picture that it has passed.
 */
export function sweepDisc({ from, to }: Way, radius: number, within: Area, change: Change): Area {
  const area = reached(from, to, radius, within);
  const [dx, dy] = [to.x - from.x, to.y - from.y];
  const length2 = dx * dx + dy * dy;
  const radius2 = radius * radius;
  for (let y = area.top; y < area.foot; y++)
    for (let x = area.left; x < area.right; x++) {
      const [ax, ay] = [x - from.x, y - from.y];
      const share = length2 && Math.min(Math.max((ax * dx + ay * dy) / length2, 0), 1);
      const [ox, oy] = [ax - dx * share, ay - dy * share];
      const distance2 = ox * ox + oy * oy;
      if (distance2 < radius2) change(y * SIZE + x, distance2);
    }
  return area;
}

/** Brings a square tool along its way, and each pixel under it once: `half` pixels to each side of it. */
export function sweepSquare(
  { from, to }: Way,
  half: number,
  within: Area,
  change: (pixel: number) => void,
): Area {
  const area = reached(from, to, half, within);
  const [dx, dy] = [to.x - from.x, to.y - from.y];
  for (let y = area.top; y < area.foot; y++) {
    // In this row the tool has been from one share of its way to another.
    let [first, last] = [0, 1];
    if (dy !== 0) {
      const [in_, out] = [(y - half - from.y) / dy, (y + half - from.y) / dy];
      first = Math.max(0, Math.min(in_, out));
      last = Math.min(1, Math.max(in_, out));
    }
    const [one, other] = [from.x + dx * first, from.x + dx * last];
    const left = Math.max(area.left, Math.floor(Math.min(one, other) - half));
    const right = Math.min(area.right, Math.ceil(Math.max(one, other) + half));
    for (let x = left; x < right; x++) change(y * SIZE + x);
  }
  return area;
}

/** The box round a way. Its right and lower edges are outside, as those of the tools are. */
function reached(from: Spot, to: Spot, reach: number, within: Area): Area {
  return {
    left: Math.max(within.left, Math.floor(Math.min(from.x, to.x) - reach)),
    top: Math.max(within.top, Math.floor(Math.min(from.y, to.y) - reach)),
    right: Math.min(within.right, Math.ceil(Math.max(from.x, to.x) + reach)),
    foot: Math.min(within.foot, Math.ceil(Math.max(from.y, to.y) + reach)),
  };
}
