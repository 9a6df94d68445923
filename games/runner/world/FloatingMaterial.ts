import { patch } from '../../../engine/world/patch.ts';
import { GROUND, ToyMaterial, toyKind } from '../../../engine/world/toy.ts';

const time = { value: 0 };

/**
 * What toys on the sea are made of. Each vertex knows by its texture coordinates the place at which its
 * toy floats, and by the fourth part of its colour how: 0 rocks on the water, a half hovers in the air,
 * and 1 stands fast.
 */
class FloatingMaterial extends ToyMaterial {
  override onBeforeCompile(shader: Parameters<ToyMaterial['onBeforeCompile']>[0]): void {
    super.onBeforeCompile(shader);
    shader.uniforms.time = time;
    shader.vertexShader = `uniform float time;\n${patch(shader.vertexShader, {
      '#include <begin_vertex>': `#include <begin_vertex>
      vec2 beat = uv.x * vec2( 0.7, 0.5 ) + uv.y * vec2( 0.3, 0.9 );
      if ( color.a < 0.25 ) {
        vec2 lean = 0.05 * sin( time * vec2( 1.1, 0.8 ) + beat );
        vec2 out_ = transformed.xz - uv;
        transformed.xz += transformed.y * lean;
        transformed.y += 0.1 * sin( time * 1.4 + beat.x ) - dot( out_, lean );
      } else if ( color.a < 0.75 ) transformed += vec3( 0.8, 0.6, 0.0 ) * sin( time * 0.35 + beat.xyx );`,
    })}`;
  }

  override customProgramCacheKey(): string {
    return 'floating';
  }
}

toyKind('floating', (look) => new FloatingMaterial({ ...GROUND, takesShadow: false }, look));

/** Tells all floating toys the time, in seconds. */
export function letFloat(seconds: number): void {
  time.value = seconds;
}
