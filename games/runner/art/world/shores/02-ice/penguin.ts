/*
 * Builds a penguin round the origin, with its feet near y = 0, and reuses it in three toys:
 * leaping, hung from balloons and standing on a floe. Each toy opens its place first and then
 * moves the same penguin inside it. The floe is drawn apart from the penguins, so other toys can
 * stand on it too.
 */
import { mix } from '../../../../../../tools/art/shape/colors.ts';
import { ball, cone, ring } from '../../../../../../tools/art/shape/solids.ts';
import type { ToyPlace, ToyShape } from '../../ToyShape.ts';
import { drawEyes } from '../../toys/eyes.ts';
import { lying } from '../../toys/lying.ts';
import { AT_WATER, SHADED, SNOW } from './snow.ts';

const COAT = '#2c4684';
const BEAK = '#ff9a2e';
const BALLOONS = ['#ff5a5f', '#ffcf2e', '#4fc3f7'];

/** A penguin, upright on its feet, who looks along +z. */
export function drawPenguin(shape: ToyShape, { scarf = '' } = {}): void {
  ball(shape, [0, 1.38, 0], [0.95, 1.36, 0.86], COAT, {
    seg: 14,
    rings: 9,
    // An egg: narrower at the head.
    warp: (x, y, z) => [x * (1 - 0.16 * y), y, z * (1 - 0.1 * y)],
  });
  // Reaches z 0.98 while the coat ends near 0.86, so the white shows in front only.
  ball(shape, [0, 1, 0.4], [0.66, 0.86, 0.58], SNOW, { seg: 11, rings: 7 });
  for (const side of [1, -1]) {
    ball(shape, [side * 0.27, 1.98, 0.44], [0.34, 0.38, 0.3], SNOW, { seg: 7, rings: 5 });
    // Turns about the shoulder: the wing hangs 0.55 below it, and 28 degrees move its middle about
    // 0.26 outwards. Side flips both place and angle, which mirrors the wing.
    shape.at([side * 0.92, 1.72, 0], [0, 0, side * 28], 1, () =>
      ball(shape, [0, -0.55, 0], [0.15, 0.68, 0.36], COAT, { seg: 7, rings: 5 }),
    );
    ball(shape, [side * 0.36, 0.08, 0.34], [0.32, 0.13, 0.46], BEAK, { seg: 6, rings: 4 });
  }
  drawEyes(shape, { aside: 0.26, y: 2.02, z: 0.68, size: 0.125 });
  cone(shape, [0, 1.74, 0.66], [0, 1.68, 1.08], 0.17, 0.03, BEAK, { seg: 7, capRings: 1 });
  if (scarf) ring(shape, [0, 1.42, 0.04], [0.84, 0.8], [0.2, 0.18], scarf, { n: 16, seg: 6 });
}

/** One of a row that leaps out of the water. */
export function drawLeapingPenguin(shape: ToyShape, place: ToyPlace): void {
  // Lowered by 1.3 before it is laid down, so that it turns about its middle, near 1.38, and not
  // about its feet.
  shape.toy('leaps', place, () =>
    lying(shape, 62, () => shape.at([0, -1.3, 0], [0, 0, 0], 1, () => drawPenguin(shape))),
  );
}

/** How far under its place a penguin hangs; its balloons are over it. */
const HANGS = 2.8;

/** Who can't fly hangs from balloons. */
export function drawFlyingPenguin(shape: ToyShape, { y = 0, ...place }: ToyPlace): void {
  // The toy starts below the place asked for: y 12.4 puts the feet at 9.6 and the balloons above
  // 12.4. The 2.8 is not scaled by size.
  shape.toy('hovers', { ...place, y: y - HANGS }, () => {
    drawPenguin(shape);
    BALLOONS.forEach((color, nth) => {
      // Gives x -1.25, 0 and 1.25; the middle balloon is 0.75 higher and 0.5 further back.
      const [x, y, z] = [(nth - 1) * 1.25, 5.2 + (nth % 2) * 0.75, (nth % 2) * -0.5];
      ball(shape, [x, y, z], [0.86, 1.02, 0.86], color, { seg: 12, rings: 8 });
      // The string starts inside the head and ends 0.95 under the balloon's middle, within its
      // half height of 1.02, so neither end hangs loose.
      cone(shape, [0.9 * (nth - 1) * 0.4, 2.3, 0], [x, y - 0.95, z], 0.035, 0.035, SNOW, {
        seg: 4,
        capRings: 1,
      });
    });
  });
}

/** Two friends on a floe. */
export function drawFloeWithPenguins(shape: ToyShape, place: ToyPlace): void {
  shape.toy('rocks', { ...place, wide: 2.7 }, () => {
    drawFloe(shape, 3);
    // The floe's top is at 0.12 + 0.42 = 0.54, so feet at 0.5 sink in a little. The two are turned
    // slightly towards each other.
    shape.at([0.95, 0.5, 0.2], [0, -12, 0], 1, () => drawPenguin(shape));
    shape.at([-0.98, 0.5, -0.1], [0, 14, 0], 0.86, () => drawPenguin(shape, { scarf: '#ff5a5f' }));
  });
}

/** A flat piece of ice with snow on it. */
export function drawFloe(shape: ToyShape, radius: number): void {
  // Makes the outline uneven, by 12 percent at most. It depends on the direction alone, so points
  // above one another move alike.
  const out = (x: number, z: number) => {
    const angle = Math.atan2(z, x);
    return 1 + 0.07 * Math.sin(angle * 3) + 0.05 * Math.sin(angle * 5 + 1);
  };
  ball(
    shape,
    [0, 0.12, 0],
    [radius, 0.42, radius * 0.9],
    (_x, up) => (up > 0.12 ? SNOW : mix(AT_WATER, SHADED, up + 1)),
    { seg: 18, rings: 8, p: 3, warp: (x, y, z) => [x * out(x, z), y, z * out(x, z)] },
  );
}
