import { type Ink, shade } from '../../../../../tools/art/shape/colors.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball, box } from '../../../../../tools/art/shape/solids.ts';
import { GOLD, type ThemeName, TOP } from '../inks.ts';
import type { Line, Spot } from '../plan/Spot.ts';
import { THICK, type Wall } from '../plan/walls.ts';

/** Walls are so low that the camera sees over them. */
export const HIGH = 0.95;

/** The inside of a module's back wall: half of its width, and how far it is from the middle. */
export const INSIDE = { half: 2.08, back: 2.07 };
export const SKIRTING = 0.16;

export function drawSkirting(shape: Shape, [x, z]: Spot): void {
  const wide = 2 * INSIDE.half;
  box(shape, [x, 0.09, z - INSIDE.back + 0.02], [wide, 0.18, 0.07], 0, TOP, { steps: 0 });
}

export function drawWall(shape: Shape, [x0, z0, x1, z1]: Line, ink: Ink): void {
  // No two faces lie in one plane where walls meet.
  const thick = x0 === x1 ? THICK - 0.02 : THICK;
  const [x, z, wide, deep] = [
    (x0 + x1) / 2,
    (z0 + z1) / 2,
    Math.abs(x1 - x0) + thick,
    Math.abs(z1 - z0) + thick,
  ];
  box(shape, [x, HIGH / 2, z], [wide, HIGH, deep], 0, (_x, y) => (y < 0 ? shade(ink, 0.88) : ink), {
    steps: 0,
    without: [2, 3],
  });
  box(shape, [x, HIGH + 0.03, z], [wide + 0.07, 0.13, deep + 0.07], 0.06, TOP, { steps: 1, without: [2] });
}

/** By where it stands: the wings lie one behind the other. */
export function themeOf({ line: [x0, z0, x1, z1] }: Wall): ThemeName {
  const z = (z0 + z1) / 2;
  if (z > 8.2 && Math.min(x0, x1) > 7) return 'store';
  if (z > -2.9) return 'lobby';
  if (z > -13.85) return 'zone1';
  return z > -24.85 ? 'zone2' : 'zone3';
}

/** Striped boards before a wing that isn't built yet. */
export function drawHoarding(shape: Shape, [x0, z, x1]: Line): void {
  const [boards, wide] = [6, x1 - x0];
  for (let nth = 0; nth < boards; nth++)
    box(
      shape,
      [x0 + ((nth + 0.5) / boards) * wide, 0.62, z],
      [wide / boards - 0.04, 1.1, 0.16],
      0.05,
      nth % 2 ? TOP : '#ff9a3c',
      { steps: 1 },
    );
  for (const side of [0.14, 0.86]) ball(shape, [x0 + side * wide, 1.3, z], 0.13, GOLD, { seg: 9, rings: 7 });
}
