import {
  InstancedBufferAttribute,
  InstancedBufferGeometry,
  Mesh,
  type Object3D,
  PlaneGeometry,
  ShaderMaterial,
} from 'three';
import { getScript } from '../../../engine/script/life.ts';
import { Walker } from '../../../engine/world/Walker.ts';

const MOST = 6;
/** Over the floor, so that the two don't flicker. */
const LIFTED = 0.02;
/** How high a runner jumps until his blob is gone. */
const GONE = 0.7;

/** A soft dark spot under each runner, where he touches the ground. It fades as he leaves it. */
export class Blobs extends Mesh<InstancedBufferGeometry, ShaderMaterial> {
  /** Place, and how dark. */
  private readonly spots = new InstancedBufferAttribute(new Float32Array(MOST * 4), 4);
  /** Where each runner stood last. */
  private readonly grounds = new WeakMap<Object3D, number>();

  constructor() {
    const geometry = new InstancedBufferGeometry();
    const { index, attributes } = new PlaneGeometry(2, 2).rotateX(-Math.PI / 2);
    geometry.setIndex(index);
    geometry.setAttribute('position', attributes.position!);
    super(
      geometry,
      new ShaderMaterial({
        vertexShader: VERTEX,
        fragmentShader: FRAGMENT,
        transparent: true,
        depthWrite: false,
      }),
    );
    geometry.setAttribute('spot', this.spots);
    this.name = 'blobs';
    this.frustumCulled = false;
    this.renderOrder = 1;
  }

  follow(runners: Object3D[]): void {
    runners.slice(0, MOST).forEach((runner, at) => {
      const { x, y, z } = runner.position;
      const stands = getScript(runner, Walker)?.grounded ?? true;
      if (stands) this.grounds.set(runner, y);
      const ground = this.grounds.get(runner) ?? y;
      const near = 1 - Math.abs(y - ground) / GONE;
      this.spots.setXYZW(at, x, ground + LIFTED, z, Math.max(near, 0));
    });
    this.spots.needsUpdate = true;
    this.geometry.instanceCount = Math.min(runners.length, MOST);
  }
}

const VERTEX = /* glsl */ `
  attribute vec4 spot;
  varying vec2 at;
  varying float dark;
  void main() {
    at = position.xz;
    dark = spot.w;
    float size = 0.17 * ( 1.35 - 0.35 * spot.w );
    vec3 place = spot.xyz + vec3( at.x, 0.0, at.y * 1.15 ) * size;
    gl_Position = projectionMatrix * viewMatrix * vec4( place, 1.0 );
  }`;

const FRAGMENT = /* glsl */ `
  varying vec2 at;
  varying float dark;
  void main() {
    float soft = 1.0 - smoothstep( 0.0, 1.0, length( at ) );
    gl_FragColor = vec4( 0.195, 0.069, 0.042, soft * dark * 0.42 );
    #include <colorspace_fragment>
  }`;
