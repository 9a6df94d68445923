import { patch } from '../../../engine/world/patch.ts';
import { toyKind } from '../../../engine/world/toy.ts';
import { WHITE } from './blank.ts';
import { LAMP, MIRROR } from './glsl.ts';
import { SalonMaterial, type SalonShader } from './SalonMaterial.ts';

/** Bottles, tools and gems: colours under a clear coat, in which one lamp of the salon is seen. */
export class GlossMaterial extends SalonMaterial {
  private readonly shine: { value: number };

  constructor(look = {}, strength = 0.5) {
    super({ wrap: 0.25 }, look);
    this.shine = { value: strength };
  }

  override onBeforeCompile(shader: SalonShader): void {
    super.onBeforeCompile(shader);
    shader.uniforms.shine = this.shine;
    shader.fragmentShader = patch(shader.fragmentShader, {
      'uniform float toyWrap': `uniform float shine;\n${LAMP}\nuniform float toyWrap`,
      '#include <opaque_fragment>': /* glsl */ `
        ${MIRROR}
        float bright = shine * lamp( sky + vec2( 0.7, 0.15 ), vec2( 0.16, 0.6 ), 0.3 );
        outgoingLight = mix( outgoingLight, vec3( 1.0 ), saturate( bright + 0.22 * flat_ ) );
        #include <opaque_fragment>`,
    });
  }

  override customProgramCacheKey(): string {
    return 'gloss';
  }

  override copy(source: this): this {
    super.copy(source);
    this.shine.value = source.shine.value;
    return this;
  }
}

toyKind('gloss', (look) => new GlossMaterial(look));
// The glass of the polish bottles takes the polish's tint, their labels and the tools' boards take pictures.
// Jewellery and old polish shine less than a nail.
toyKind('satin', (look) => new GlossMaterial(look, 0.2));
toyKind('glass', (look) => new GlossMaterial(look));
toyKind('label', (look) => new GlossMaterial({ map: WHITE, ...look }));
toyKind('card', (look) => new GlossMaterial({ map: WHITE, ...look }, 0.12));
toyKind('file', (look) => new GlossMaterial({ map: WHITE, ...look }, 0.12));
