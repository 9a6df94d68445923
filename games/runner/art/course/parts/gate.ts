import { CatmullRomCurve3, Vector3 } from 'three';
import { type Ink, mix, shade, smooth } from '../../shape/colors.ts';
import type { Point, Shape } from '../../shape/Shape.ts';
import { ball, box, cone, loft, sheet, tube } from '../../shape/solids.ts';
import { COURSE, PARTY } from '../colors.ts';
import { WIDTH } from '../sizes.ts';
import { chequers } from './paint.ts';

const WHITE = '#ffffff';
const POST = WIDTH / 2 + 0.32;
const PILLOWS = 13;

/** A soft arch over the course, of red and white pillows, at height `y`. */
export function drawArch(shape: Shape, z: number, y: number, height = 2.4): void {
  const bend = 0.62;
  const way = Array.from({ length: 31 }, (_, at) => {
    const angle = Math.PI * (1 - at / 30);
    const x = Math.sign(Math.cos(angle)) * Math.abs(Math.cos(angle)) ** bend * POST;
    return new Vector3(x, Math.sin(angle) ** bend * height - 0.3 + y, z);
  });
  const curve = new CatmullRomCurve3(way, false, 'centripetal');
  for (let nth = 0; nth < PILLOWS; nth++) {
    const points = [0, 1, 2, 3].map((part) => curve.getPointAt((nth + part / 3) / PILLOWS).toArray());
    const size = (share: number) => 0.2 * (0.86 + 0.14 * Math.max(Math.sin(Math.PI * share), 0) ** 0.5);
    tube(shape, points, size, nth % 2 ? WHITE : COURSE.red, { seg: 10, n: 5 });
  }
  for (const side of [-1, 1])
    shape.at([side * POST, y, z], [0, 0, 0], 1, () => {
      loft(
        shape,
        [
          [-0.75, 0.16, 0.16, { c: COURSE.underside }],
          [-0.5, 0.33, 0.33],
          [-0.12, 0.35, 0.35, { c: COURSE.side }],
          [-0.02, 0.31, 0.31],
        ],
        { seg: 14, cap1: 0.05 },
      );
    });
}

/** A board of black and white squares in a yellow frame. */
export function drawBoard(shape: Shape, z: number, y: number): void {
  const [columns, rows, size] = [12, 3, 0.19];
  box(shape, [0, y, z], [columns * size + 0.14, rows * size + 0.14, 0.09], 0.05, COURSE.boost);
  for (const side of [1, -1])
    shape.at([0, y, z + side * 0.047], [side * 90, 0, 0], 1, () => chequers(shape, columns, rows, size));
}

/** Ribbons across the course, through which the winner runs. */
export function drawRibbons(shape: Shape, z: number, y: number): void {
  const [count, steps, height] = [15, 9, 1.95];
  const half = WIDTH / 2 - 0.02;
  for (let nth = 0; nth < count; nth++) {
    const x = (((nth + 0.5) / count) * 2 - 1) * half;
    const ink = PARTY[nth % PARTY.length]!;
    const wide = (half / count) * 0.95;
    const rows = Array.from({ length: steps + 1 }, (_, step): Point[] => {
      const down = step / steps;
      const [up, wave] = [y + height * (1 - down), z + 0.05 * Math.sin(down * 7 + nth * 1.9) * down];
      return [
        [x - wide, up, wave],
        [x, up, wave + 0.035],
        [x + wide, up, wave],
      ];
    });
    sheet(shape, rows, (row, column) => {
      const light = mix(ink, WHITE, column === 1 ? 0.22 : 0.02);
      return mix(light, shade(ink, 0.85), 0.35 + 0.35 * Math.sin((row / steps) * 7 + nth));
    });
  }
}

export function drawPartyBalloons(shape: Shape, at: Point, inks: Ink[] = PARTY, size = 1): void {
  shape.at(at, [0, 0, 0], size, () => {
    inks.forEach((ink, nth) => {
      const angle = nth * 2.2;
      const [x, z] = nth ? [0.26 * Math.cos(angle), 0.2 * Math.sin(angle)] : [0, 0];
      const high = 1 + 0.28 * (nth % 3) + 0.12 * nth;
      tube(
        shape,
        [
          [0, 0, 0],
          [x * 0.4, high * 0.5, z * 0.4],
          [x, high, z],
        ],
        0.008,
        WHITE,
        { seg: 3, n: 4 },
      );
      const shine = (_x: number, up: number) =>
        mix(shade(ink, 0.8), mix(ink, WHITE, 0.12), smooth(-1, 0.7, up));
      ball(shape, [x, high + 0.24, z], [0.2, 0.25, 0.2], shine, { seg: 11, rings: 8 });
      cone(shape, [x, high - 0.03, z], [x, high + 0.03, z], 0.035, 0.01, shade(ink, 0.8), {
        seg: 5,
        capRings: 1,
      });
    });
  });
}

export function drawFlag(shape: Shape, [x, y, z]: Point, ink: Ink, side: number, height = 1.1): void {
  cone(shape, [x, y, z], [x, y + height, z], 0.035, 0.028, WHITE, { seg: 6, capRings: 1 });
  ball(shape, [x, y + height + 0.05, z], 0.06, COURSE.boost, { seg: 7, rings: 5 });
  const edge = (below: 1 | -1) =>
    Array.from({ length: 6 }, (_, at): Point => {
      const share = at / 5;
      const half = 0.17 * (1 - share * 0.88);
      return [x + side * share * 0.55, y + height - 0.2 + below * half, z + 0.05 * Math.sin(share * 5)];
    });
  sheet(shape, [edge(1), edge(-1)], (row) => (row ? shade(ink, 0.9) : mix(ink, WHITE, 0.14)));
}
