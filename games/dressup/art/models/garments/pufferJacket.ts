import { ring, tube } from '../../../../../tools/art/shape/solids.ts';
import { profile } from '../cloth/drape.ts';
import type { Garment, Oval } from '../cloth/Garment.ts';
import { cut, flat, sleeves } from '../cloth/tailor.ts';
import { CREAM, cuffs, GOLD, onCloth, piping } from '../cloth/trims.ts';
import { torsoBones } from '../figure/body.ts';

/** Puffer jacket */
export const pufferJacket: Garment = {
  with: 'leggings',
  parts: [
    cut({
      rings: quilted(
        [
          [124.6, 8.2, 7.2, -0.3],
          [121.5, 13.2, 9.4],
          [116, 15.6, 12],
          [108, 16.4, 13.8, 0.4],
          [98, 16.6, 14],
          [88, 16.2, 13.6],
          [80.5, 14.6, 12.2],
        ],
        6.4,
        1.5,
      ),
      edge: flat(124.6),
      hem: flat(80.5),
      levels: 52,
      shadeAt: (_angle, y) =>
        1 - 0.2 * Math.exp(-((((y - 80.5) % 6.4) / 6.4 - (y > 84 ? 0 : 9)) ** 2) / 0.012),
    }),
  ],
  solids(shape) {
    const quilts = [4.6, 5.9, 6.1, 4.9, 6.0, 6.1, 4.9, 5.9, 6.0, 4.7, 5.5, 5.5, 4.2];
    sleeves(shape, quilts, 119, 86, { out: 1.6, tilt: 1.5 });
  },
  trims(shape, [body]) {
    shape.skin = torsoBones;
    ring(shape, [0, 125.4, -0.4], [7.6, 7.2], [2.3, 2.5], CREAM, { n: 30, seg: 9 });
    ring(shape, [0, 129, -0.4], [7.0, 6.6], [2.0, 2.2], CREAM, { n: 30, seg: 9 });
    const zip = Array.from({ length: 28 }, (_, i) => onCloth(body, 0, 124.4 - i * 1.6, 0.5));
    tube(shape, zip, [0.8, 0.4], GOLD, { seg: 6, n: 54 });
    piping(shape, body, 'hem', 0.9, CREAM);
    cuffs(shape, { x: 19.2, y: 85.4, lean: 9, size: 4.2, height: 1.6 });
  },
};

// Rings swelling between quilting seams every `step` centimetres.
function quilted(rings: Oval[], step: number, depth: number): Oval[] {
  const radius = profile(rings);
  const [top, bottom] = [rings[0]![0], rings.at(-1)![0]];
  return Array.from({ length: Math.round((top - bottom) / 0.8) + 1 }, (_, i): Oval => {
    const y = Math.max(bottom, top - i * 0.8);
    const swell = depth * (Math.abs(Math.sin(((y - bottom) / step) * Math.PI)) ** 0.6 - 0.75);
    const { rx, rz, z } = radius(y);
    return [y, rx + swell, rz + swell, z];
  });
}
