import { type BufferGeometry, Float32BufferAttribute } from 'three';
import type { Ink, Rgb } from '../../../../tools/art/shape/colors.ts';
import { INK_NAMES, type InkName, mixInks } from '../../world/inks.ts';
import { LOOKS } from '../../world/looks.ts';
import { SeaShape } from '../world/SeaShape.ts';

const mixed = mixInks(LOOKS[0]!.paint).map((color) => color.toArray() as Rgb);

/** Colours that follow the palette of the race. They must be drawn as they are: a mixture stays what it is. */
export const ink = Object.fromEntries(INK_NAMES.map((name, at) => [name, mixed[at]!])) as Record<
  InkName,
  Rgb
>;

const numbers = new Map<Ink, number>(mixed.map((color, at) => [color, at]));
/** Stands for a colour of its own. */
const NONE = 255;

/** A shape that remembers which of its colours follow the palette. */
export class CourseShape extends SeaShape {
  private readonly inks: number[] = [];

  override point(x: number, y: number, z: number, color: Ink, uv?: [number, number]): number {
    this.inks.push(numbers.get(color) ?? NONE);
    return super.point(x, y, z, color, uv);
  }

  override geometry(options?: Parameters<SeaShape['geometry']>[0]): BufferGeometry {
    const geometry = super.geometry(options);
    const colors = this.inks.flatMap((ink, at) => [...this.colors.slice(at * 3, at * 3 + 3), ink / NONE]);
    return geometry.setAttribute('color', new Float32BufferAttribute(colors, 4));
  }
}
