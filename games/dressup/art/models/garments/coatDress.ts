/*
 * Describes a belted coat of one cut part with sleeves, and builds its shawl collar by hand.
 * `trims` calls `lapels`, which walks an inner and an outer line in step through `along`, lays
 * points between them on the body's cloth, and joins these into a sheet for each side.
 */
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ring } from '../../../../../tools/art/shape/solids.ts';
import { border } from '../cloth/drape.ts';
import type { Garment, Part } from '../cloth/Garment.ts';
import { cloth } from '../cloth/ribbon.ts';
import { cut, flat, folds, sleeves } from '../cloth/tailor.ts';
import { band, button, CREAM, cuffs, GOLD, onCloth, pinned } from '../cloth/trims.ts';
import { torsoBones } from '../figure/body.ts';
import { upright } from '../outlines.ts';

/** Coat dress */
export const coatDress: Garment = {
  parts: [
    cut({
      rings: [
        [125.2, 6.4, 6.0, -0.4],
        [124, 8.6, 6.8],
        [122.5, 11.3, 7.9],
        [120.4, 13.3, 9],
        [116, 13.3, 10.2, 0.3],
        [110, 12.6, 10.8, 0.7],
        [103, 11, 9.5],
        [97, 10.3, 8.9],
        [92, 13, 11.3],
        [82, 17, 15],
        [70, 20, 18],
        [54.5, 22.8, 20.6],
      ],
      edge: border([
        [0, 121],
        [40, 123.8],
        [180, 124.5],
      ]),
      hem: flat(54.5),
      fold: folds(7, 94, 58, 1.5),
      levels: 30,
    }),
  ],
  solids(shape) {
    sleeves(shape, [4.0, 4.0, 3.9, 3.9, 4.1, 4.6], 119.2, 95, { out: 0.3 });
  },
  trims(shape, [body]) {
    band(shape, body, 98.8, 95.2, CREAM, { out: 0.5 });
    // The buckle sits at 97, the middle of the belt from 98.8 to 95.2.
    pinned(shape, body, 0, 97, 1.1, () => {
      upright(shape, () => ring(shape, [0, 0, 0], [2.2, 1.9], 0.42, GOLD, { n: 16, seg: 6 }));
    });
    for (const y of [103, 89, 80]) {
      // Two buttons at each height, six in all: 24 to either side at 103, above the belt, and 15
      // at 89 and 80, below it.
      for (const side of [1, -1])
        pinned(shape, body, side * (y > 97 ? 24 : 15), y, 0.3, () => button(shape, 1.3));
    }
    lapels(shape, body);
    cuffs(shape, { x: 15.6, y: 95.4, size: 5.1, height: 2 });
  },
};

// Point on a line of points, t from 0 to 1.
function along(points: [number, number][], t: number): [number, number] {
  // Stops just short of the last point, so that a next one exists even at t = 1: with seven points
  // the place is 5.9999, which reads points 5 and 6.
  const place = Math.min(points.length - 1.0001, t * (points.length - 1));
  const [a, b] = [points[Math.floor(place)], points[Math.floor(place) + 1]];
  return [0, 1].map((k) => a![k]! + (b![k]! - a![k]!) * (place % 1)) as [number, number];
}

// Shawl collar in cream: inner and outer line from the nape down to the first button.
function lapels(shape: Shape, body: Part) {
  const inner: [number, number][] = [
    [180, 124.4],
    [120, 124.4],
    [76, 124.2],
    [48, 122.4],
    [26, 118],
    [11, 113],
    [0, 106.4],
  ];
  // Seven points like the inner line, so equal t pairs the points of both. The lines nearly meet
  // at the front, where the collar runs out to a tip above the first buttons.
  const outer: [number, number][] = [
    [180, 120.8],
    [120, 120.6],
    [88, 119.4],
    [70, 116],
    [52, 112],
    [30, 108.4],
    [3, 105.4],
  ];
  for (const side of [1, -1]) {
    const steps = 30;
    const grid = Array.from({ length: steps + 1 }, (_, i) => {
      const [a0, y0] = along(inner, i / steps);
      const [a1, y1] = along(outer, i / steps);
      // Four points across the collar. The last argument goes from about 0.64 at the inner line
      // through 0.90 and 0.94 to 0.90 at the outer, which gives the collar a rounded section.
      return [0, 0.35, 0.7, 1].map((t) =>
        onCloth(
          body,
          side * (a0 + (a1 - a0) * t),
          y0 + (y1 - y0) * t,
          0.45 + 0.5 * Math.sin(Math.min(1, 0.2 + t) * 2),
        ),
      );
    });
    shape.skin = torsoBones;
    // The other side is a mirror image, which would turn its faces inside out; reversing each row
    // turns them back.
    cloth(shape, side > 0 ? grid : grid.map((row) => [...row].reverse()), () => CREAM);
  }
}
