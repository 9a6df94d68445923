/*
 * Draws the sea as one large flat square that the vertex shader moves along with the camera, at
 * height 0. The pattern is looked up by place in the world, so it stays put while the square
 * travels. The two colours are held, not copied, so a change to them shows without a call; `time`
 * has to be set for the light to move.
 */
import { type Color, Mesh, PlaneGeometry, ShaderMaterial } from 'three';
import { makeCells } from './cells.ts';

/** Reaches further than anybody sees. */
const SIZE = 800;

interface Colors {
  water: Color;
  /** What it passes into, far out. */
  haze: Color;
}

/**
 * The sea, all round whoever looks: calm, with patches of light in which thin lines sway. It keeps the
 * colours that it is given and changes with them.
 */
export class Sea extends Mesh<PlaneGeometry, ShaderMaterial> {
  constructor({ water, haze }: Colors) {
    super(
      new PlaneGeometry(SIZE, SIZE).rotateX(-Math.PI / 2),
      new ShaderMaterial({
        uniforms: {
          cells: { value: makeCells() },
          water: { value: water },
          haze: { value: haze },
          time: { value: 0 },
        },
        vertexShader: VERTEX,
        fragmentShader: FRAGMENT,
      }),
    );
    this.name = 'water';
    // The shader ignores where the mesh stands, so culling by its bounds would be wrong.
    this.frustumCulled = false;
  }

  /** Seconds. */
  set time(time: number) {
    this.material.uniforms.time!.value = time;
  }
}

/**
 * `position.z` runs along the ground only because the constructor has turned the geometry itself.
 */
const VERTEX = /* glsl */ `
  varying vec2 place;
  varying float far;
  void main() {
    vec3 at = vec3( position.x + cameraPosition.x, 0.0, position.z + cameraPosition.z );
    vec4 seen = viewMatrix * vec4( at, 1.0 );
    place = at.xz;
    far = -seen.z;
    gl_Position = projectionMatrix * seen;
  }`;

/**
 * Green of `cells` says where light lies, red draws the lines in it. Lines show between 9 and 75
 * units away, strongest at 22. From 95 on there is only haze, long before the square ends at 400.
 */
const FRAGMENT = /* glsl */ `
  uniform sampler2D cells;
  uniform vec3 water, haze;
  uniform float time;
  varying vec2 place;
  varying float far;

  void main() {
    vec2 drift = vec2( 0.006, 0.004 ) * time;
    float patches = texture2D( cells, place * 0.013 + drift * 0.7 ).g;
    vec2 sway = vec2( sin( place.y * 0.35 + time * 0.8 ), cos( place.x * 0.31 + time * 0.7 ) ) * 0.012;
    float lines = texture2D( cells, place * 0.052 + sway + drift ).r * 0.3
      + texture2D( cells, place * 0.052 + sway * 1.6 + drift + vec2( 0.0, 0.025 ) ).r * 0.08;
    // Right before the lens lines would be as broad and blurred as their picture is small.
    float near = smoothstep( 9.0, 22.0, far ) * ( 1.0 - smoothstep( 22.0, 75.0, far ) );
    vec3 color = mix( water * ( 0.94 + 0.12 * patches ), vec3( 1.0 ), near * smoothstep( 0.35, 0.8, patches ) * lines );
    gl_FragColor = vec4( mix( color, haze, smoothstep( 16.0, 95.0, far ) ), 1.0 );
    #include <colorspace_fragment>
  }`;
