import type { Ink } from '../../../../tools/art/shape/colors.ts';
import { type Outline, star } from '../../../../tools/art/shape/outlines.ts';
import type { Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball, cone, ring, slab } from '../../../../tools/art/shape/solids.ts';

// Flat and bright shapes of a moment. They shine by themselves.

export const [HOT, YELLOW, ORANGE, DUST] = ['#fffbe6', '#ffe14d', '#ff9a2e', '#fff0d2'];
const [PINK, PALE_PINK] = ['#ff5ac8', '#ff9adf'];

interface Burst {
  radius: number;
  rays: number;
  /** How far in the star goes between its rays. */
  inner: number;
  inks: [edge: Ink, heart: Ink];
}

/** A star that faces the player, with every other ray a little longer. */
export function drawBurst(shape: Shape, { radius, rays, inner, inks }: Burst): void {
  const outline = (size: number): Outline =>
    star(rays, inner).map(([x, y], at) => {
      const long = size * radius * (at % 4 === 0 ? 1.25 : 1);
      return [x * long, y * long];
    });
  shape.at([0, 0, 0], [-90, 0, 0], 1, () => {
    for (const [nth, ink] of inks.entries())
      slab(shape, outline(nth ? 0.62 : 1), [
        [0, nth * 0.06, ink],
        [0.001, nth * 0.06 + 0.001, ink],
      ]);
  });
}

/** Spikes and a tongue of fire out of a gun that points forward. */
export function drawMuzzleFlash(shape: Shape): void {
  for (let spike = 0; spike < 6; spike++) {
    const round = (spike / 6) * Math.PI * 2;
    const tip: Point = [0.62 * Math.cos(round), 0.62 * Math.sin(round), 0.3];
    cone(shape, [0, 0, 0], tip, 0.17, 0.02, ORANGE, { seg: 7, capRings: 1 });
  }
  cone(shape, [0, 0, 0], [0, 0, 1.25], 0.26, 0.03, YELLOW, { seg: 9, capRings: 2 });
  ball(shape, [0, 0, 0.12], 0.27, HOT, { seg: 10, rings: 7 });
}

/** A beam one unit long; the battle draws it out. */
export function drawBeam(shape: Shape): void {
  const tube = (radius: number, ink: Ink, long: number) => {
    shape.begin();
    const rings = [0, long].map((z) =>
      Array.from({ length: 10 }, (_, at) => {
        const round = (at / 10) * Math.PI * 2;
        return shape.point(radius * Math.cos(round), radius * Math.sin(round), z, ink);
      }),
    );
    shape.join(rings, { flip: true });
    shape.end();
  };
  tube(0.1, '#ffffff', 1);
  tube(0.2, PINK, 1);
}

/** Where a beam ends: rings on the floor, and a hot ball. */
export function drawBeamEnd(shape: Shape): void {
  ring(shape, [0, 0.05, 0], 1.25, [0.12, 0.07], PALE_PINK, { n: 26, seg: 6 });
  ring(shape, [0, 0.09, 0], 0.8, [0.12, 0.07], PINK, { n: 26, seg: 6 });
  ball(shape, [0, 0.1, 0], [0.45, 0.4, 0.45], '#ffffff', { seg: 12, rings: 8 });
}
