import { patch } from '../../../engine/world/patch.ts';
import { toyKind } from '../../../engine/world/toy.ts';
import { SalonMaterial, type SalonShader } from './SalonMaterial.ts';

/**
 * Skin: light reaches round its edges, red farther than blue, which warms every shadow; and it has the
 * broad sheen of a hand that has just been creamed.
 */
export class SkinMaterial extends SalonMaterial {
  constructor(look = {}) {
    super({ wrap: 0.35, rim: 0.5 }, look);
  }

  override onBeforeCompile(shader: SalonShader): void {
    super.onBeforeCompile(shader);
    shader.fragmentShader = patch(shader.fragmentShader, {
      'float dotNL = saturate( ( dot( geometryNormal, directLight.direction ) + toyWrap ) / ( 1.0 + toyWrap ) );':
        'vec3 dotNL = saturate( ( dot( geometryNormal, directLight.direction ) + SKIN_WRAP ) / ( 1.0 + SKIN_WRAP ) );',
      'uniform float toyWrap': '#define SKIN_WRAP vec3( 0.50, 0.26, 0.20 )\nuniform float toyWrap',
      '#include <opaque_fragment>': /* glsl */ `
        vec3 cream = normalize( ( viewMatrix * vec4( -0.35, 0.9, -0.25, 0.0 ) ).xyz );
        float sheen = pow( saturate( dot( normalize( normalize( vViewPosition ) + cream ), normal ) ), 22.0 );
        outgoingLight += ( 0.25 + 0.75 * diffuseColor.rgb ) * ( 0.1 * sheen );
        #include <opaque_fragment>`,
    });
  }

  override customProgramCacheKey(): string {
    return 'skin';
  }
}

toyKind('skin', (look) => new SkinMaterial(look));
