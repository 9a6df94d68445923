/*
 * Computes a texture once, pixel by pixel, from jittered points on a grid. Red comes from the
 * distances to the two nearest points, green from two crossing waves. Each part must repeat after
 * `SIZE` pixels or `CELLS` cells, or seams would show where the texture is tiled.
 */
import { DataTexture, LinearFilter, LinearMipmapLinearFilter, RepeatWrapping, RGFormat } from 'three';
import { numbers } from '../../../engine/random.ts';

const SIZE = 256;
/** Cells along one side. */
const CELLS = 6;

/**
 * A pattern of round cells that repeats on all sides, for light on water: red holds the lines between the
 * cells, green large soft patches.
 */
export function makeCells(): DataTexture {
  const random = numbers(11);
  const middles = Array.from({ length: CELLS * CELLS }, () => [0.15 + 0.7 * random(), 0.15 + 0.7 * random()]);
  // Wraps round the grid: column -1 reads column 5, and column 6 reads column 0.
  const middleOf = (column: number, row: number) =>
    middles[((row + CELLS) % CELLS) * CELLS + ((column + CELLS) % CELLS)]!;
  const data = new Uint8Array(SIZE * SIZE * 2);
  for (let row = 0; row < SIZE; row++)
    for (let column = 0; column < SIZE; column++) {
      const x = (column / SIZE) * CELLS + waver(column, row, 1);
      const y = (row / SIZE) * CELLS + waver(row, column, 2);
      const at = (row * SIZE + column) * 2;
      // Full up to 0.05 from an edge, none from 0.17 on. Distances of 0.6 and 0.7 differ by 0.1,
      // which gives 159.
      data[at] = 255 * (1 - smooth(0.05, 0.17, toEdge(x, y, middleOf)));
      // The waves add at most 0.5 either way, so the value stays within 0 to 255.
      data[at + 1] = 255 * (0.5 + 0.25 * wave(column + row) + 0.25 * wave(column - 2 * row));
    }
  const texture = new DataTexture(data, SIZE, SIZE, RGFormat);
  texture.wrapS = texture.wrapT = RepeatWrapping;
  texture.magFilter = LinearFilter;
  texture.minFilter = LinearMipmapLinearFilter;
  texture.generateMipmaps = true;
  texture.anisotropy = 4;
  texture.needsUpdate = true;
  return texture;
}

/** How much nearer the nearest middle is than the next. */
function toEdge(x: number, y: number, middleOf: (column: number, row: number) => number[]): number {
  let [nearest, next] = [9, 9];
  const [column, row] = [Math.floor(x), Math.floor(y)];
  for (let i = column - 1; i <= column + 1; i++)
    for (let j = row - 1; j <= row + 1; j++) {
      // Only the lookup wraps; `i` and `j` stay as they are, so distances across the border come
      // out right.
      const [middleX, middleY] = middleOf(i, j) as [number, number];
      const distance = (x - i - middleX) ** 2 + (y - j - middleY) ** 2;
      if (distance < nearest) [nearest, next] = [distance, nearest];
      else if (distance < next) next = distance;
    }
  // Distances are compared as squares, but their roots must be subtracted. It is 0 midway between
  // two middles.
  return Math.sqrt(next) - Math.sqrt(nearest);
}

const wave = (pixels: number) => Math.sin((pixels / SIZE) * Math.PI * 2);
/**
 * `turns` must be whole for this to repeat after `SIZE` pixels across.
 */
const waver = (along: number, across: number, turns: number) =>
  0.1 * Math.sin(((along * 2 + across * turns) * Math.PI * 4) / SIZE + turns);

function smooth(from: number, to: number, value: number): number {
  const share = Math.min(Math.max((value - from) / (to - from), 0), 1);
  return share * share * (3 - 2 * share);
}
