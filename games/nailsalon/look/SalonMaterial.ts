import { DoubleSide, type MeshLambertMaterialParameters } from 'three';
import { ToyMaterial } from '../../../engine/world/toy.ts';

interface Light {
  /** How far the sun reaches round edges. */
  wrap: number;
  /** Strength of the sky's light on them. */
  rim?: number;
  takesShadow?: true;
}

export type SalonShader = Parameters<ToyMaterial['onBeforeCompile']>[0];

/** What things on the table are made of. Few of them have an underside: both sides throw shadows. */
export class SalonMaterial extends ToyMaterial {
  constructor({ wrap, rim = 0, takesShadow }: Light, look: MeshLambertMaterialParameters = {}) {
    super({ wrap, rim, takesShadow: Boolean(takesShadow) }, look);
    this.shadowSide = DoubleSide;
  }
}
