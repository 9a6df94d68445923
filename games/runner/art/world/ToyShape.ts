import { type BufferGeometry, Float32BufferAttribute } from 'three';
import type { Ink } from '../../../../tools/art/shape/colors.ts';
import { SeaShape } from './SeaShape.ts';

/** How a toy behaves on the sea, as its material knows it. */
const BEHAVIOUR = { rocks: 0, hovers: 0.5, stands: 1 } as const;

/** Toys of the bay in one mesh. Each vertex knows at which place its toy floats, and how. */
export class ToyShape extends SeaShape {
  /** They are many, and never near. */
  override detail = 0.8;
  private readonly behaviours: number[] = [];
  private place: [x: number, z: number] = [0, 0];
  private behaviour = 1;

  /** Draws a toy at a place on the water, turned by so many degrees. `wide` is its radius there. */
  toy(
    behaviour: keyof typeof BEHAVIOUR,
    { x, z, y = 0, turned = 0, size = 1, wide = 0 }: ToyPlace,
    draw: () => void,
  ): void {
    this.place = [x, z];
    this.behaviour = BEHAVIOUR[behaviour];
    this.at([x, y, z], [0, turned, 0], size, draw);
    if (wide > 0) this.posts.push([x, z, wide * size]);
  }

  override point(x: number, y: number, z: number, ink: Ink): number {
    this.behaviours.push(this.behaviour);
    return super.point(x, y, z, ink, this.place);
  }

  override geometry(): BufferGeometry {
    const colors = this.behaviours.flatMap((behaviour, at) => [
      ...this.colors.slice(at * 3, at * 3 + 3),
      behaviour,
    ]);
    return super.geometry({ uv: true }).setAttribute('color', new Float32BufferAttribute(colors, 4));
  }
}

export interface ToyPlace {
  x: number;
  z: number;
  y?: number;
  turned?: number;
  size?: number;
  wide?: number;
}
