import { patch } from '../patch.ts';
import { ToyMaterial, toyKind } from '../toy.ts';

/**
 * The material of cloth and whatever else is painted on. It reads its picture four times round each point
 * and takes the mean: on the screen, a pixel of the picture is two to four times as large as one of the
 * phone, and hard edges of patterns would show as steps.
 */
export class PaintedToy extends ToyMaterial {
  override onBeforeCompile(shader: Parameters<ToyMaterial['onBeforeCompile']>[0]): void {
    super.onBeforeCompile(shader);
    shader.fragmentShader = patch(shader.fragmentShader, { '#include <map_fragment>': SOFT_READ });
  }

  override customProgramCacheKey(): string {
    return 'toy:painted';
  }
}

/** Places in pixels of the picture. */
const SOFT_READ = `
#ifdef USE_MAP
  vec2 paintPixel = 1.0 / vec2( textureSize( map, 0 ) );
  diffuseColor *= 0.25 * (
    texture2D( map, vMapUv + paintPixel * vec2( 0.3, 0.8 ) ) +
    texture2D( map, vMapUv + paintPixel * vec2( -0.3, -0.8 ) ) +
    texture2D( map, vMapUv + paintPixel * vec2( 0.8, -0.3 ) ) +
    texture2D( map, vMapUv + paintPixel * vec2( -0.8, 0.3 ) ) );
#endif`;

/** Models ask for it by the name `toy:painted`. */
export const usePaintedToys = () =>
  toyKind('painted', (look) => new PaintedToy({ wrap: 0.35, rim: 0.36, takesShadow: false }, look));
