import { DoubleSide } from 'three';
import { patch } from '../../../engine/world/patch.ts';
import { toyKind } from '../../../engine/world/toy.ts';
import { CLEAR, WHITE } from './blank.ts';
import { SalonMaterial, type SalonShader } from './SalonMaterial.ts';

/** The film of a sticker: the same colours as on the nail, but milky. What is cut out of it is not there. */
class FilmMaterial extends SalonMaterial {
  constructor(look = {}) {
    super({ wrap: 0.3 }, { map: WHITE, ...look, side: DoubleSide, alphaTest: 0.5 });
  }

  override onBeforeCompile(shader: SalonShader): void {
    super.onBeforeCompile(shader);
    shader.fragmentShader = patch(shader.fragmentShader, {
      '#include <color_fragment>': 'diffuseColor.rgb = mix( diffuseColor.rgb, vec3( 1.0 ), 0.5 );',
    });
  }

  override customProgramCacheKey(): string {
    return 'film';
  }
}

/** A picture that shows faintly over a nail before it is painted. */
class GuideMaterial extends SalonMaterial {
  constructor(look = {}) {
    super({ wrap: 0.3 }, { ...look, transparent: true, depthWrite: false });
    this.map ??= CLEAR;
  }
}

/**
 * The mat on the table. Its colour is the game's, which is loud: the red of a vertex says how much white is
 * mixed into it, the green how light it is.
 */
class MatMaterial extends SalonMaterial {
  constructor(look = {}) {
    super({ wrap: 0.1, takesShadow: true }, look);
  }

  override onBeforeCompile(shader: SalonShader): void {
    super.onBeforeCompile(shader);
    shader.fragmentShader = patch(shader.fragmentShader, {
      '#include <color_fragment>':
        'diffuseColor.rgb *= vColor.g * mix( diffuse, vec3( 1.0 ), vColor.r ) / max( diffuse, vec3( 1e-3 ) );',
    });
  }

  override customProgramCacheKey(): string {
    return 'mat';
  }
}

toyKind('film', (look) => new FilmMaterial(look));
toyKind('guide', (look) => new GuideMaterial(look));
toyKind('mat', (look) => new MatMaterial(look));
