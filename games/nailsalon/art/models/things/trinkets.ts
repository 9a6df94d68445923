/*
 * Adds gems, pearls and flowers to a Shape that the caller owns. Gems and flowers are drawn at
 * unit size and scaled by `shape.at`, so their inner numbers are shares of the radius; a pearl is
 * one ball, shaded from below to above.
 */
import { type Ink, mix, shade, smooth } from '../../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball } from '../../../../../tools/art/shape/solids.ts';

// Small things that lie about: gems, pearls, flowers.

const CORNERS = 6;

export function gem(shape: Shape, at: Point, radius: number, ink: Ink, turned = 0): void {
  shape.at(at, [0, turned, 0], radius, () => {
    const ring = (wide: number, high: number) =>
      Array.from({ length: CORNERS }, (_, nth): Point => {
        const angle = (nth / CORNERS) * Math.PI * 2;
        return [wide * Math.cos(angle), high, wide * Math.sin(angle)];
      });
    // Three hexagons, from the widest at the bottom to the flat top. The bottom one gets no face,
    // so the underside stays open.
    const [foot, girdle, table] = [ring(1, 0), ring(0.96, 0.25), ring(0.55, 0.62)];
    shape.begin();
    // Makes new points for each face, so that neighbours keep their own colours, and fans
    // triangles out from the first corner. The later corner comes before the earlier one, which
    // makes the triangles run counter-clockwise seen from outside.
    const face = (corners: Point[], color: Ink) => {
      const points = corners.map((corner) => shape.point(...corner, color));
      for (let nth = 2; nth < points.length; nth++)
        shape.triangle(points[0]!, points[nth]!, points[nth - 1]!);
    };
    for (let nth = 0; nth < CORNERS; nth++) {
      const next = (nth + 1) % CORNERS;
      // Uneven light from facet to facet: the first three values are about 0.78, 0.71 and 0, so
      // their shares of white are 0.43, 0.39 and almost nothing.
      const sparkle = 0.5 + 0.5 * Math.sin(nth * 2.1 + 0.6);
      face([foot[nth]!, foot[next]!, girdle[next]!, girdle[nth]!], shade(ink, 0.75));
      face(
        [girdle[nth]!, girdle[next]!, table[next]!, table[nth]!],
        mix(shade(ink, 0.85), '#ffffff', 0.55 * sparkle),
      );
    }
    face(table, mix(ink, '#ffffff', 0.35));
    shape.end({ flat: true });
  });
}

export function pearl(shape: Shape, at: Point, radius: number, ink: Ink = '#fff4ee'): void {
  ball(shape, at, radius, (_, up) => mix(shade(ink, 0.86), ink, smooth(-0.6, 0.5, up)), {
    seg: 14,
    rings: 9,
  });
}

export function flower(shape: Shape, at: Point, radius: number, ink: Ink, middle: Ink = '#ffd84d'): void {
  shape.at(at, [0, 0, 0], radius, () => {
    for (let petal = 0; petal < 5; petal++) {
      const angle = (petal / 5) * Math.PI * 2;
      // The petal's middle at 0.58 plus its half width of 0.42 makes 1, so `radius` is the reach
      // of the whole flower.
      const place: Point = [0.58 * Math.cos(angle), 0.1, 0.58 * Math.sin(angle)];
      const petalInk = (_: number, up: number) =>
        mix(shade(ink, 0.9), mix(ink, '#ffffff', 0.25), smooth(-0.2, 1, up));
      ball(shape, place, [0.42, 0.17, 0.42], petalInk, { seg: 24, rings: 7 });
    }
    ball(shape, [0, 0.2, 0], [0.27, 0.2, 0.27], middle, { seg: 20, rings: 7 });
  });
}
