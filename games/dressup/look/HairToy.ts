import { patch } from '../../../engine/world/patch.ts';
import { ToyMaterial } from '../../../engine/world/toy.ts';

/** Hair that shines: a band of light lies round it, and moves over the locks when she does. */
export class HairToy extends ToyMaterial {
  override onBeforeCompile(shader: Parameters<ToyMaterial['onBeforeCompile']>[0]): void {
    super.onBeforeCompile(shader);
    shader.fragmentShader = patch(shader.fragmentShader, { '#include <opaque_fragment>': SHINE });
  }

  override customProgramCacheKey(): string {
    return 'toy:hair';
  }
}

/** The band lies where the hair faces up by so much (1 is straight up), and is so wide. */
const SHINE = `
  float hairBand = ( dot( normal, normalize( ( viewMatrix * vec4( 0.0, 1.0, 0.0, 0.0 ) ).xyz ) ) - 0.5 ) / 0.13;
  float hairShine = exp( - hairBand * hairBand ) * saturate( normal.z * 1.6 );
  outgoingLight += hairShine * ( diffuseColor.rgb * 1.3 + 0.07 );
  #include <opaque_fragment>`;
