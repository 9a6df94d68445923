import { patch } from '../../../engine/world/patch.ts';
import { toyKind } from '../../../engine/world/toy.ts';
import { LacquerMaterial } from './LacquerMaterial.ts';
import type { SalonShader } from './SalonMaterial.ts';

/** How much of the nail the brush has covered. */
export const wet = { value: 1 };

/** Fresh polish (`map`): it is there where the brush has been, with a round wet rim. */
export class WetMaterial extends LacquerMaterial {
  override onBeforeCompile(shader: SalonShader): void {
    super.onBeforeCompile(shader);
    shader.uniforms.wetShare = wet;
    shader.fragmentShader = patch(shader.fragmentShader, {
      'uniform float coat,': `uniform float wetShare;\n${STROKES}\nuniform float coat,`,
      'float aside = vNail.x - 0.4925;': /* glsl */ `
        float behind = wetShare - brushed( vec2( vNail.x - 0.4932, 0.9158 - vNail.y ) * vec2( 2.522, 2.802 ) );
        if ( behind < 0.0 ) discard;
        float aside = vNail.x - 0.4925;`,
      'outgoingLight *= 1.0 - 0.07': /* glsl */ `
        float rim = step( wetShare, 0.999 ) * ( 1.0 - smoothstep( 0.0, 0.035, behind ) );
        outgoingLight *= 1.0 - 0.16 * rim;
        bright += 0.35 * rim * smoothstep( 0.012, 0.022, behind );
        outgoingLight *= 1.0 - 0.07`,
    });
  }

  override customProgramCacheKey(): string {
    return 'wet';
  }
}

/** The strokes' places beside the nail's middle, and how much of the work each one takes from root to tip. */
const [ACROSS, STROKE, LENGTH] = [[0, -0.34, 0.34], 0.3, 2.424];

/** Where the brush is at a share of the work, in nail widths: across, and from the root towards the tip. */
export function brushAt(share: number): [across: number, along: number] {
  const nth = Math.min(Math.floor(share * ACROSS.length), ACROSS.length - 1);
  return [ACROSS[nth]!, LENGTH * Math.min((share - nth / ACROSS.length) / STROKE, 1)];
}

/** The share of the work at which the brush reaches a place: three strokes from root to tip, in the middle, left, right. */
const STROKES = /* glsl */ `
  float brushed( vec2 at ) {
    float first = 9.0;
    for ( int nth = 0; nth < 3; nth++ ) {
      float middle = nth == 0 ? 0.0 : nth == 1 ? ${ACROSS[1]} : ${ACROSS[2]};
      float off = abs( at.x - middle ) / 0.2;
      float out_ = max( 0.0, off - 1.0 );
      first = min( first, float( nth ) / 3.0 + ${STROKE} * clamp( at.y / ${LENGTH}, 0.0, 1.0 ) + 0.045 * off * off + 3.0 * out_ * out_ );
    }
    return clamp( first, 0.0, 0.99 );
  }`;

toyKind('wet', (look) => new WetMaterial(look));
