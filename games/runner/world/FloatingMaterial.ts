import { patch } from '../../../engine/world/patch.ts';
import { GROUND, ToyMaterial, toyKind } from '../../../engine/world/toy.ts';
import { DRIFT, LEAN, LEAP, MOVES, SWAY } from './floating.ts';

const time = { value: 0 };

/** A number as shaders want it. */
const float = (value: number) => value.toFixed(3);
/** Whether a vertex does this or something that is told by a smaller number. */
const upTo = (move: number) => `color.a < ${float(move + 0.05)}`;

const MOVE = /* glsl */ `
  vec2 beat = uv.x * vec2( 0.7, 0.5 ) + uv.y * vec2( 0.3, 0.9 );
  if ( ${upTo(MOVES.rocks)} ) {
    vec2 lean = ${float(LEAN)} * sin( time * vec2( 1.1, 0.8 ) + beat );
    vec2 out_ = transformed.xz - uv;
    transformed.xz += transformed.y * lean;
    transformed.y += 0.1 * sin( time * 1.4 + beat.x ) - dot( out_, lean );
  } else if ( ${upTo(MOVES.leaps)} ) {
    // Round and round, half of it under water. Those behind one another follow like a row of dolphins.
    float turn = time * 1.5 + uv.x * 0.2 + uv.y * 0.33;
    vec2 middle = vec2( uv.x, ${float(-LEAP.deep)} );
    transformed.xy = middle + mat2( cos( turn ), sin( turn ), -sin( turn ), cos( turn ) ) * ( transformed.xy - middle );
  } else if ( ${upTo(MOVES.hovers)} ) {
    transformed += vec3( ${float(DRIFT)}, 0.6, 0.0 ) * sin( time * 0.35 + beat.xyx );
  } else if ( color.a < ${float(MOVES.sways + SWAY.each * SWAY.most + 0.01)} ) {
    float far = ( color.a - ${float(MOVES.sways)} ) / ${float(SWAY.each)};
    transformed += far * vec3( sin( time * 2.4 + beat.x ), -0.12, 0.35 * sin( time * 1.9 + beat.x ) );
  }`;

/**
 * What toys on the sea are made of. Each vertex knows by its texture coordinates the place at which its
 * toy floats, and by the fourth part of its colour how it moves.
 */
class FloatingMaterial extends ToyMaterial {
  override onBeforeCompile(shader: Parameters<ToyMaterial['onBeforeCompile']>[0]): void {
    super.onBeforeCompile(shader);
    shader.uniforms.time = time;
    shader.vertexShader = `uniform float time;\n${patch(shader.vertexShader, {
      '#include <begin_vertex>': `#include <begin_vertex>${MOVE}`,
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
