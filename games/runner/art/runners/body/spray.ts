import { Triangle, Vector3 } from 'three';
import { WHITE } from '../../../../../tools/art/figure/Look.ts';
import { BONE } from '../../../../../tools/art/figure/rig.ts';
import type { Pull, Shape } from '../../../../../tools/art/shape/Shape.ts';

// Sprays are what a player sees of his runner for a whole race. Their paint lies on whatever he has on
// his back: a shirt, a cape, a bag or bottles of air.

/** What is moved by these lies on the back. Hair, tails and wings only hang before it. */
const BACK: readonly number[] = [BONE.hips, BONE.spine, BONE.chest, BONE.cape, BONE.hem];

/** Where the picture is, as it is seen from behind. */
const PICTURE = { size: 10.6, middle: 19.2 };
/** An odd count: no line of the patch falls into the gap between two bottles. */
const CELLS = 7;
/** How far the paint lies on what is below. */
const OFF = 0.3;

interface Hit {
  z: number;
  pull: Pull;
}

/** Draws the patch that wears a sprayed picture. It has no colour of its own. */
export function drawSpray(shape: Shape): void {
  const back = new Back(shape);
  const step = PICTURE.size / CELLS;
  const hits = new Map<string, Pull>();
  const key = (x: number, y: number) => `${x.toFixed(3)} ${y.toFixed(3)}`;
  shape.skin = (x, y) => hits.get(key(x, y))!;
  shape.begin();
  const grid = Array.from({ length: CELLS + 1 }, (_, row) =>
    Array.from({ length: CELLS + 1 }, (_, column) => {
      const [u, v] = [column / CELLS, row / CELLS];
      const [x, y] = [(0.5 - u) * PICTURE.size, PICTURE.middle + (0.5 - v) * PICTURE.size];
      const { z, pull } = back.outermost(x, y, step / 2);
      hits.set(key(x, y), pull);
      return shape.point(x, y, z - OFF, WHITE, [u, v]);
    }),
  );
  shape.join(grid, { open: true, flip: true });
  shape.end();
}

/** What is seen of a runner from behind. */
class Back {
  private readonly faces: { triangle: Triangle; corners: number[] }[] = [];

  constructor(private readonly shape: Shape) {
    const { indices, positions, pulls } = shape;
    for (let at = 0; at < indices.length; at += 3) {
      const corners = indices.slice(at, at + 3);
      const liesThere = corners.every((corner) =>
        pulls[corner]!.every(([bone, share]) => share < 0.1 || BACK.includes(bone)),
      );
      const [a, b, c] = corners.map((corner) => new Vector3().fromArray(positions, corner * 3));
      const triangle = new Triangle(a, b, c);
      if (liesThere && triangle.getNormal(normal).z < 0) this.faces.push({ triangle, corners });
    }
  }

  /** The outermost place near one that is seen there: nothing may come through the paint. */
  outermost(x: number, y: number, near: number): Hit {
    const around = [-near, 0, near].flatMap((dx) => [-near, 0, near].map((dy) => this.hit(x + dx, y + dy)));
    const found = around.filter((each) => each !== undefined);
    // Beside a narrow back the picture ends at its edge.
    if (found.length === 0 && Math.abs(x) > near) return this.outermost(x * 0.9, y, near);
    if (found.length === 0) throw new Error(`This runner has no back at a height of ${y}`);
    return found.reduce((best, each) => (each.z < best.z ? each : best));
  }

  private hit(x: number, y: number): Hit | undefined {
    let best: Hit | undefined;
    for (const { triangle, corners } of this.faces) {
      const shares = sharesAt(triangle, x, y);
      if (!shares || shares.some((share) => share < -1e-6)) continue;
      const z = triangle.a.z * shares[0]! + triangle.b.z * shares[1]! + triangle.c.z * shares[2]!;
      if (!best || z < best.z)
        best = {
          z,
          pull: mixed(
            corners.map((at) => this.shape.pulls[at]!),
            shares,
          ),
        };
    }
    return best;
  }
}

const normal = new Vector3();

/** How near a point is to each corner, seen from behind. */
function sharesAt({ a, b, c }: Triangle, x: number, y: number): number[] | undefined {
  const area = (b.x - a.x) * (c.y - a.y) - (c.x - a.x) * (b.y - a.y);
  if (Math.abs(area) < 1e-9) return undefined;
  const second = ((x - a.x) * (c.y - a.y) - (c.x - a.x) * (y - a.y)) / area;
  const third = ((b.x - a.x) * (y - a.y) - (x - a.x) * (b.y - a.y)) / area;
  return [1 - second - third, second, third];
}

function mixed(pulls: Pull[], shares: number[]): Pull {
  const whole = new Map<number, number>();
  pulls.forEach((pull, at) => {
    for (const [bone, share] of pull) whole.set(bone, (whole.get(bone) ?? 0) + share * shares[at]!);
  });
  return [...whole].filter(([, share]) => share > 0.01);
}
