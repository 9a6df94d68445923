/*
 * Holds particles as instances of one square and leaves their motion to the shaders. A birth
 * writes place, time, velocity, life and colour once into a ring of slots; after that only the
 * uniforms change from frame to frame. The vertex shader works out each particle's age from `now`
 * and moves, sizes and fades it accordingly, while the fragment shader gives it its shape. Birth
 * times and the `now` uniform must therefore come from the same running count of seconds.
 */
import {
  AdditiveBlending,
  type Color,
  DoubleSide,
  InstancedBufferAttribute,
  InstancedBufferGeometry,
  NormalBlending,
  PlaneGeometry,
  ShaderMaterial,
  Vector2,
  Vector3,
} from 'three';
import type { ParticleExtras } from './extras.ts';
import { takeMaterial } from './spareMaterials.ts';

/** Particles as they were born. Where they are by now, the graphics card works out. */
export class Swarm extends InstancedBufferGeometry {
  /** When the last one will be gone. */
  lastEnd = 0;

  /**
   * The slot that the next birth writes to. It runs round the ring, so it also points at the
   * oldest one once all are filled.
   */
  private next = 0;
  /** Place and time of birth. */
  private readonly births: InstancedBufferAttribute;
  /** Speed and length of life. */
  private readonly ways: InstancedBufferAttribute;
  /** Colour, and a number by which each one differs. */
  private readonly tints: InstancedBufferAttribute;

  /**
   * `most` must be at least 1, as the ring wraps by a remainder. It should cover all that can be
   * in the air together, or living ones are overwritten.
   */
  constructor(most: number) {
    super();
    // Corners run from −1 to 1, so the shaders can use them both as offsets times a radius and as
    // distances from the middle.
    const { index, attributes } = new PlaneGeometry(2, 2);
    this.setIndex(index);
    this.setAttribute('position', attributes.position!);
    // The names are those of the shader's attributes, and their order must match the fields on the
    // left.
    [this.births, this.ways, this.tints] = ['birth', 'way', 'tint'].map((name) => {
      const attribute = new InstancedBufferAttribute(new Float32Array(most * 4), 4);
      this.setAttribute(name, attribute);
      return attribute;
    }) as [InstancedBufferAttribute, InstancedBufferAttribute, InstancedBufferAttribute];
    // All slots are drawn from the start. An empty one has a life of 0, so the vertex shader
    // counts it as over.
    this.instanceCount = most;
  }

  /** A new one takes the place of the oldest. */
  bear(place: Vector3, way: Vector3, now: number, life: number, { r, g, b }: Color): void {
    const at = this.next;
    this.next = (at + 1) % this.instanceCount;
    this.births.setXYZW(at, place.x, place.y, place.z, now);
    this.ways.setXYZW(at, way.x, way.y, way.z, life);
    this.tints.setXYZW(at, r, g, b, Math.random());
    for (const attribute of [this.births, this.ways, this.tints]) attribute.needsUpdate = true;
    // A later one may end sooner: born at 1 with a life of 3 and then at 2 with a life of 1, the
    // end stays at 4.
    this.lastEnd = Math.max(this.lastEnd, now + life);
  }
}

/** Give it back with `returnMaterial`. */
export function swarmMaterial(settings: ParticleExtras): ShaderMaterial {
  const { look, glow, size, alpha } = settings;
  // The key holds what is fixed when a material is made, its look and its blending. Size and alpha
  // are uniforms, so they may differ under the same key.
  return takeMaterial(`${glow ? 'glowing ' : ''}${look}`, () => makeMaterial(settings), {
    now: 0,
    size: new Vector2(...size),
    alpha: new Vector2(...alpha),
  });
}

function makeMaterial({ look, glow }: ParticleExtras): ShaderMaterial {
  // The look becomes a define, 'dot' giving DOT, which picks the branches in both shaders.
  return new ShaderMaterial({
    defines: { [look.toUpperCase()]: '' },
    uniforms: {
      now: { value: 0 },
      pull: { value: new Vector3() },
      size: { value: null },
      alpha: { value: null },
    },
    vertexShader: VERTEX,
    fragmentShader: FRAGMENT,
    transparent: true,
    side: DoubleSide,
    // Paper hides what is behind it; the others are soft at their edges.
    depthWrite: look === 'strip',
    blending: glow ? AdditiveBlending : NormalBlending,
  });
}

/**
 * Place follows from age alone, so no step depends on the frame before: with an upward speed of 1
 * and a pull of −2, a particle is back at its starting height after 1 second. Those unborn or over
 * have all corners put on one point outside the view, which leaves nothing to fill. A streak
 * reaches 0.04 seconds of travel to either side of its place, so at speed 10 it is 0.8 long.
 */
const VERTEX = /* glsl */ `
  attribute vec4 birth, way, tint;
  uniform float now;
  uniform vec3 pull;
  uniform vec2 size, alpha;
  varying vec2 vAt;
  varying vec4 vTint;

  void main() {
    float age = now - birth.w;
    float share = age / max( way.w, 1e-3 );
    if ( age < 0.0 || share >= 1.0 ) {
      gl_Position = vec4( 2.0, 2.0, 2.0, 1.0 );
      return;
    }
    float radius = mix( size.x, size.y, share ) * 0.5;
    vec3 place = birth.xyz + way.xyz * age + pull * ( 0.5 * age * age );
    vec2 corner = position.xy;
    vAt = corner;
    vTint = vec4( tint.rgb, mix( alpha.x, alpha.y, share ) );

    #if defined( STRIP )
      // Before the lens it would hide what is celebrated: it never looks larger than this share of half the picture.
      float away = -( modelViewMatrix * vec4( place, 1.0 ) ).z;
      radius = min( radius, 0.025 * away / projectionMatrix[ 1 ][ 1 ] );
      // Each turns about an axis of its own, and shows the light on its sides.
      float turn = ( 4.0 + 6.0 * tint.w ) * age + tint.w * 40.0;
      vec3 axis = normalize( vec3( sin( tint.w * 91.0 ), cos( tint.w * 57.0 ), sin( tint.w * 33.0 ) ) );
      vec3 flat_ = vec3( corner.x, corner.y * 1.7, 0.3 * ( 1.0 - corner.y * corner.y ) ) * radius;
      vec3 face = vec3( 0.0, 0.0, 1.0 );
      float c = cos( turn ), s = sin( turn );
      place += flat_ * c + cross( axis, flat_ ) * s + axis * dot( axis, flat_ ) * ( 1.0 - c );
      face = face * c + cross( axis, face ) * s + axis * dot( axis, face ) * ( 1.0 - c );
      vTint.rgb *= 0.72 + 0.34 * abs( face.y * 0.8 + face.x * 0.6 );
      vec4 seen = modelViewMatrix * vec4( place, 1.0 );
    #elif defined( STREAK )
      vec4 seen = modelViewMatrix * vec4( place, 1.0 );
      vec3 along = ( modelViewMatrix * vec4( way.xyz + pull * age, 0.0 ) ).xyz;
      vec3 aside = cross( along, seen.xyz );
      seen.xyz += along * ( corner.y * STREAK_TIME ) + aside * ( corner.x * radius / max( length( aside ), 1e-5 ) );
    #else
      #if defined( STAR )
        radius *= sin( share * 3.1416 );
      #endif
      vec4 seen = modelViewMatrix * vec4( place, 1.0 );
      seen.xy += corner * radius;
    #endif
    gl_Position = projectionMatrix * seen;
  }`.replace('STREAK_TIME', '0.04');

/**
 * A strip has no branch here and keeps its alpha over the whole square. Discarding what can hardly
 * be seen also keeps a faded strip from writing depth and hiding things behind it.
 */
const FRAGMENT = /* glsl */ `
  varying vec2 vAt;
  varying vec4 vTint;

  void main() {
    vec3 color = vTint.rgb;
    float shown = vTint.a;
    #if defined( BALL )
      float far = length( vAt );
      float soft = fwidth( far );
      // Lit from above, a little darker and warmer below.
      color *= mix( vec3( 0.82, 0.75, 0.72 ), vec3( 1.0 ), smoothstep( -0.8, 0.3, vAt.y ) );
      shown *= 1.0 - smoothstep( 1.0 - soft * 1.5, 1.0, far );
    #elif defined( DOT )
      shown *= 1.0 - smoothstep( 0.35, 1.0, length( vAt ) );
    #elif defined( STAR )
      vec2 ray = sqrt( abs( vAt ) );
      shown *= smoothstep( 1.0, 0.82, ray.x + ray.y ) + 0.5 * smoothstep( 0.45, 0.0, length( vAt ) );
    #elif defined( STREAK )
      shown *= ( 1.0 - abs( vAt.x ) ) * ( 1.0 - vAt.y * vAt.y );
    #endif
    if ( shown < 0.004 ) discard;
    gl_FragColor = vec4( color, shown );
    #include <colorspace_fragment>
  }`;
