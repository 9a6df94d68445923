import type { Object3D } from 'three';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { box } from '../../../../../tools/art/shape/solids.ts';
import { drawWall, HIGH, themeOf } from '../house/walls.ts';
import { THEMES, TOP } from '../inks.ts';
import { block, once } from '../Model.ts';
import type { Furniture } from '../plan/furniture.ts';
import type { Line } from '../plan/Spot.ts';
import { BOARD_THICK, BOARDS, THICK, WALLS } from '../plan/walls.ts';
import { clipped } from './moves.ts';
import { FURNITURE, group, solid, solidLine, WALL } from './places.ts';

/** People keep so much farther from walls than from furniture. */
const NEARER = 0.2;
const THINNEST = 0.1;

/**
 * The walls that a place needs. Where two places need the same wall, each has it. They come out of the floor
 * when it is built.
 */
export function makeWalls(place: string): Object3D[] {
  const walls = WALLS.filter(({ of }) => of.includes(place));
  const boards = BOARDS.filter(({ of }) => of.includes(place));
  const looks = once(
    'look',
    (shape) => {
      for (const wall of walls) drawWall(shape, wall.line, THEMES[themeOf(wall)].wall);
      for (const { line } of boards) drawBoard(shape, line);
    },
    {
      core: (shape) => {
        for (const { line } of walls) drawCore(shape, line);
      },
    },
  );
  return [
    ...walls.map(({ line }) => solidLine(WALL, line, THICK)),
    ...boards.map(({ line }) => solidLine(WALL, line, BOARD_THICK)),
    clipped(group('rising', group('walls', looks)), ['Rise'], place === 'house' ? undefined : 'Rise'),
  ];
}

/** A wall's shadow. */
function drawCore(shape: Shape, [x0, z0, x1, z1]: Line): void {
  const thin = THICK - 0.06;
  block(Math.abs(x1 - x0) + thin, HIGH, Math.abs(z1 - z0) + thin, (x0 + x1) / 2, (z0 + z1) / 2)(shape);
}

/** Between two cubicles. */
function drawBoard(shape: Shape, [x, z0, , z1]: Line): void {
  const [z, deep] = [(z0 + z1) / 2, Math.abs(z1 - z0)];
  box(shape, [x, 0.5, z], [0.09, 0.98, deep], 0.04, THEMES.bath.wall, { steps: 1 });
  box(shape, [x, 1.01, z], [0.13, 0.08, deep + 0.04], 0.03, TOP, { steps: 1 });
}

/** What the player walks round. */
export const makeObstacles = (furniture: readonly Furniture[]): Object3D[] =>
  furniture.map(([, [x, z, wide, deep]]) =>
    solid(FURNITURE, [x, z, Math.max(wide - 2 * NEARER, THINNEST), Math.max(deep - 2 * NEARER, THINNEST)]),
  );
