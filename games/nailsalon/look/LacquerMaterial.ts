import type { Texture } from 'three';
import { patch } from '../../../engine/world/patch.ts';
import { toyKind } from '../../../engine/world/toy.ts';
import { CLEAR } from './blank.ts';
import { LAMP, MIRROR } from './glsl.ts';
import { SalonMaterial, type SalonShader } from './SalonMaterial.ts';

/** The polish of all nails of this hand, and how much of it is on: on the nail at work, and on the others. */
export const polish = {
  picture: { value: CLEAR as Texture },
  worn: { value: 0 },
  spread: { value: 0 },
};

/** A light that runs over all nails from the root to the tip: how far it is. Below 0 and above 1 it isn't seen. */
export const gleam = { value: -1 };

/**
 * A nail under a clear coat. Below lies the bare nail or the polish, above it the picture that it wears
 * (`map`), and on top of both two lamps. Their ends follow the nail's length, so that each nail has one clean light.
 */
export class LacquerMaterial extends SalonMaterial {
  constructor(look = {}) {
    super({ wrap: 0.3 }, look);
    this.map ??= CLEAR;
  }

  /** How much of the polish is on this nail. */
  protected get coat(): { value: number } {
    return polish.worn;
  }

  override onBeforeCompile(shader: SalonShader): void {
    super.onBeforeCompile(shader);
    Object.assign(shader.uniforms, { polishPicture: polish.picture, coat: this.coat, gleam });
    shader.vertexShader = patch(shader.vertexShader, {
      'void main() {': 'varying vec2 vNail;\nvoid main() {\n  vNail = uv;',
    });
    shader.fragmentShader = patch(shader.fragmentShader, {
      'uniform float toyWrap': `
        uniform sampler2D polishPicture;
        uniform float coat, gleam;
        varying vec2 vNail;
        ${LAMP}
        uniform float toyWrap`,
      '#include <map_fragment>': UNDERGROUND,
      '#include <opaque_fragment>': GLOSS,
    });
  }

  override customProgramCacheKey(): string {
    return 'lacquer';
  }
}

/** Bare nail with its white tip and its moon, the polish over it, and over that the picture. */
const UNDERGROUND = /* glsl */ `
  float aside = vNail.x - 0.4925;
  vec3 bare = vec3( 1.0, 0.413, 0.352 );
  bare = mix( bare, vec3( 1.0, 0.94, 0.9 ), 0.9 * smoothstep( 0.62, 0.5, vNail.y + 4.5 * aside * aside ) );
  float moon = length( vec2( aside, 0.9 * ( vNail.y - 0.93 ) ) );
  bare = mix( bare, vec3( 1.0, 0.88, 0.84 ), 0.55 * smoothstep( 0.125, 0.105, moon ) );
  float wet = smoothstep( 0.0, 0.06, coat * 1.12 - 0.06 - ( 0.95 - vNail.y ) );
  diffuseColor.rgb *= mix( bare, texture2D( polishPicture, vNail ).rgb, wet );
  #ifdef USE_MAP
    vec4 picture = texture2D( map, vNail );
    diffuseColor.rgb = diffuseColor.rgb * ( 1.0 - picture.a ) + picture.rgb;
  #endif`;

const GLOSS = /* glsl */ `
  ${MIRROR}
  float along = 12.0 * ( vNail.y - 0.36 ) + 0.6 * sky.y;
  float bright = 0.85 * lamp( vec2( 0.75 * sky.x + 1.15, along ), vec2( 0.07, 2.3 ), 0.38 );
  bright += 0.2 * lamp( vec2( sky.x - 1.5, along - 0.8 ), vec2( 0.04, 2.6 ), 0.3 );
  float passing = ( 0.92 - vNail.y - 0.25 * ( vNail.x - 0.5 ) ) / 0.86 - gleam;
  bright += 0.75 * exp( - passing * passing * 160.0 );
  outgoingLight *= 1.0 - 0.07 * clamp( sky.x, -1.0, 1.6 );
  // A white lamp is lost on pale polish, unless that is a little deeper round it.
  float pale = smoothstep( 0.35, 0.85, dot( outgoingLight, vec3( 0.3, 0.4, 0.3 ) ) );
  float around = lamp( vec2( 0.75 * sky.x + 1.15, along ), vec2( 0.3, 2.6 ), 1.3 );
  outgoingLight *= mix( vec3( 1.0 ), 0.4 + 0.46 * outgoingLight, pale * around );
  outgoingLight = mix( outgoingLight, vec3( 1.0 ), saturate( bright + 0.4 * flat_ ) );
  #include <opaque_fragment>`;

/** The hand's own nails: while one is polished, the others follow it. */
class OwnNailMaterial extends LacquerMaterial {
  protected override get coat(): { value: number } {
    return polish.spread;
  }

  override customProgramCacheKey(): string {
    return 'lacquer';
  }
}

toyKind('lacquer', (look) => new LacquerMaterial(look));
toyKind('nail', (look) => new OwnNailMaterial(look));
