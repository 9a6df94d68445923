import { MathUtils } from 'three';
import { type Ink, mix, smooth } from '../../../../tools/art/shape/colors.ts';
import type { Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import { ball } from '../../../../tools/art/shape/solids.ts';

export interface SkyInks {
  top: Ink;
  /** 11 degrees above the horizon. */
  middle: Ink;
  horizon: Ink;
}

const RADIUS = 300;
/** Degrees at which the dome has a ring: most of what is seen lies low. */
const RINGS = [-4, 0, 1.5, 3, 5, 7, 9, 11, 14, 18, 22, 27, 34, 60, 90];
const SIDES = 16;

/** The inside of a dome round everything. */
export function drawSky(shape: Shape, { top, middle, horizon }: SkyInks): void {
  shape.begin();
  const circles = RINGS.map((height) => {
    const ink = mix(mix(horizon, middle, smooth(0, 11, height)), top, smooth(9, 34, height));
    const up = MathUtils.degToRad(height);
    return Array.from({ length: SIDES }, (_, side) => {
      const angle = (side / SIDES) * Math.PI * 2;
      const out = Math.cos(up) * RADIUS;
      return shape.point(Math.cos(angle) * out, Math.sin(up) * RADIUS, Math.sin(angle) * out, ink);
    });
  });
  shape.join(circles);
  shape.end();
}

/** A cloud of soft balls, flat below. */
export function drawCloud(
  shape: Shape,
  [x, y, z]: Point,
  size: number,
  low: Ink = '#cfe0fb',
  puffs = 5,
): void {
  for (let puff = 0; puff < puffs; puff++) {
    const along = (puff / (puffs - 1) - 0.5) * 2;
    const radius = size * (1 - 0.5 * Math.abs(along)) * (0.85 + 0.25 * Math.sin(puff * 2.4 + x));
    ball(
      shape,
      [x + along * size * 1.7, y + radius * 0.42, z],
      [radius * 1.12, radius * 0.95, radius],
      (_x, up) => mix(low, '#ffffff', smooth(-0.7, 0.4, up)),
      { seg: 12, rings: 7, warp: (px, py, pz) => [px, py < 0 ? py * 0.4 : py, pz] },
    );
  }
}
