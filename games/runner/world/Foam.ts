/*
 * Draws foam as one instanced mesh: a single flat square is repeated for each post, and the
 * shaders put it on the water and paint three rings into it. `lay` fills the instance buffer and
 * sets how many squares are drawn. Between those calls only `time` has to change to keep the rings
 * moving.
 */
import {
  type Color,
  InstancedBufferAttribute,
  InstancedBufferGeometry,
  Mesh,
  PlaneGeometry,
  ShaderMaterial,
} from 'three';
import type { Post } from './posts.ts';

/** More than stand in the water at once. */
const MOST = 96;

/** Rings of foam round everything that stands or floats in the sea. They breathe. */
export class Foam extends Mesh<InstancedBufferGeometry, ShaderMaterial> {
  private readonly posts = new InstancedBufferAttribute(new Float32Array(MOST * 3), 3);

  constructor(haze: Color) {
    const geometry = new InstancedBufferGeometry();
    const { index, attributes } = new PlaneGeometry(2, 2);
    geometry.setIndex(index);
    geometry.setAttribute('position', attributes.position!);
    // Without this, a new instanced geometry sets no limit of its own; so nothing is drawn before
    // the first `lay`.
    geometry.instanceCount = 0;
    super(
      geometry,
      new ShaderMaterial({
        uniforms: {
          time: { value: 0 },
          haze: { value: haze },
        },
        vertexShader: VERTEX,
        fragmentShader: FRAGMENT,
        transparent: true,
        depthWrite: false,
      }),
    );
    // Class fields are set only once `super` has returned, so the buffer can't join the geometry
    // earlier.
    geometry.setAttribute('post', this.posts);
    this.name = 'foam';
    // Bounds come from one small square at the origin, while the shader puts the squares
    // elsewhere.
    this.frustumCulled = false;
    this.renderOrder = 1;
  }

  set time(time: number) {
    this.material.uniforms.time!.value = time;
  }

  /** Lays rings round these posts, in place of those before. */
  lay(posts: Post[]): void {
    posts.slice(0, MOST).forEach(({ x, z, radius }, at) => {
      this.posts.setXYZ(at, x, z, radius);
    });
    this.posts.needsUpdate = true;
    // Entries past this count may hold old posts, but aren't drawn. Of 100 posts, the last four
    // get no ring.
    this.geometry.instanceCount = Math.min(posts.length, MOST);
  }
}

/**
 * `post` is x, z and radius, so `post.y` is a z. Subtracting `at.y` keeps the square's front
 * upwards; adding it would get it culled.
 */
const VERTEX = /* glsl */ `
  attribute vec3 post;
  uniform float time;
  varying vec2 at;
  varying float far, turn;
  void main() {
    turn = post.x * 1.7 + post.y * 0.9;
    at = position.xy;
    float size = post.z * 3.1 * ( 1.0 + 0.08 * sin( time * 2.1 + turn ) );
    vec4 seen = viewMatrix * vec4( post.x + at.x * size, 0.05, post.y - at.y * size, 1.0 );
    far = -seen.z;
    gl_Position = projectionMatrix * seen;
  }`;

/**
 * `times` must be whole, or the ring breaks where `angle` jumps from pi to -pi. For a radius of 1,
 * the main ring spans about 1.03 to 1.51 before it wobbles, just outside the post.
 */
const FRAGMENT = /* glsl */ `
  uniform float time;
  uniform vec3 haze;
  varying vec2 at;
  varying float far, turn;

  /** One wobbling ring: its radius, half its width, how often it wobbles. */
  float ring( float radius, float wide, float times, float angle, float away, float soft ) {
    float wobble = 1.0 + 0.035 * sin( angle * times + turn ) + 0.02 * sin( angle * ( times + 4.0 ) - turn * 2.0 + time * 0.4 );
    return 1.0 - smoothstep( wide - soft, wide + soft, abs( away - radius * wobble ) );
  }

  void main() {
    float away = length( at );
    float angle = atan( at.y, at.x );
    float soft = max( fwidth( away ), 0.004 );
    float white = max( max( ring( 0.41, 0.078, 5.0, angle, away, soft ), 0.75 * ring( 0.66, 0.031, 6.0, angle, away, soft ) ),
      0.4 * ring( 0.875, 0.016, 7.0, angle, away, soft ) );
    if ( white < 0.01 ) discard;
    gl_FragColor = vec4( mix( vec3( 1.0 ), haze, smoothstep( 22.0, 190.0, far ) ), white );
    #include <colorspace_fragment>
  }`;
