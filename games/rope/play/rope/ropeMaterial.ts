import { MeshDepthMaterial, RepeatWrapping, type Texture } from 'three';
import { patch } from '../../../../engine/world/patch.ts';
import { ToyMaterial } from '../../../../engine/world/toy.ts';

/** How much thicker the rope is for each unit between it and the eye, so that it is never a mere thread. */
const THICKER = 0.0028;
/** How much thicker its shadow is than the tube itself. */
const SHADOW = 0.035;
/** Length of rope (units) in which its picture comes round once. */
const PATTERN = 0.22;
/** Not quite white: in full sun its round shape would be lost. */
const TINT = '#d9d3de';
/** How often the picture comes round on a tube of 399 rings. */
const ROUNDS = 39.8;

/** Candy bands that keep their length however far the rope is out. They come out of the hand with it. */
export class RopeMaterial extends ToyMaterial {
  private readonly rounds = { value: 1 };

  constructor() {
    super({ wrap: 0.5, rim: 0.2, takesShadow: false }, { vertexColors: false, color: TINT });
  }

  /** Says how much rope is out, in units. */
  set length(units: number) {
    this.rounds.value = units / PATTERN / ROUNDS;
  }

  wearPicture(picture: Texture): void {
    picture.wrapS = RepeatWrapping;
    picture.wrapT = RepeatWrapping;
    picture.needsUpdate = true;
    this.map = picture;
    this.needsUpdate = true;
  }

  override onBeforeCompile(shader: Parameters<ToyMaterial['onBeforeCompile']>[0]): void {
    super.onBeforeCompile(shader);
    shader.uniforms.ropeRounds = this.rounds;
    shader.vertexShader = patch(shader.vertexShader, {
      '#include <common>': '#include <common>\nuniform float ropeRounds;',
      '#include <uv_vertex>': `#include <uv_vertex>
        #ifdef USE_MAP
          vMapUv.y = ( ${ROUNDS} - vMapUv.y ) * ropeRounds;
        #endif`,
      '#include <begin_vertex>': `#include <begin_vertex>
        transformed += normalize( normal ) * ( ${THICKER} * -( modelViewMatrix * vec4( position, 1.0 ) ).z );`,
    });
  }

  override customProgramCacheKey(): string {
    return 'rope';
  }
}

/** What casts the rope's shadow. */
export function makeRopeShadow(): MeshDepthMaterial {
  const material = new MeshDepthMaterial();
  material.onBeforeCompile = (shader) => {
    shader.vertexShader = patch(shader.vertexShader, {
      '#include <begin_vertex>': `#include <begin_vertex>\ntransformed += normalize( normal ) * ${SHADOW};`,
    });
  };
  return material;
}
