/*
 * Tints the gloss shader with one fixed point of the shared polish picture, so a whole drop has a
 * single colour that follows `polish.picture`.
 */
import { patch } from '../../../engine/world/patch.ts';
import { toyKind } from '../../../engine/world/toy.ts';
import { GlossMaterial } from './GlossMaterial.ts';
import { polish } from './LacquerMaterial.ts';
import type { SalonShader } from './SalonMaterial.ts';

/** Wet polish on a brush: it has the colour of what the nails get. */
class DropMaterial extends GlossMaterial {
  override onBeforeCompile(shader: SalonShader): void {
    // The parent has to patch first, as it brings in the `shine` line sought below.
    super.onBeforeCompile(shader);
    shader.uniforms.polishPicture = polish.picture;
    shader.fragmentShader = patch(shader.fragmentShader, {
      'uniform float shine;': 'uniform float shine;\nuniform sampler2D polishPicture;',
      '#include <color_fragment>':
        '#include <color_fragment>\ndiffuseColor.rgb *= texture2D( polishPicture, vec2( 0.5, 0.75 ) ).rgb;',
    });
  }

  override customProgramCacheKey(): string {
    return 'drop';
  }
}

toyKind('drop', (look) => new DropMaterial(look));
