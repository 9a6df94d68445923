import {
  Color,
  InstancedBufferAttribute,
  InstancedBufferGeometry,
  Mesh,
  PlaneGeometry,
  ShaderMaterial,
  type Vector3,
} from 'three';
import { returnMaterial, takeMaterial } from './spareMaterials.ts';

/** A spot on the ground: where its middle is, how wide it is, and how dark, from 0 to 1. */
export interface Spot {
  at: Vector3;
  wide: number;
  dark: number;
}

interface Look {
  /** How many there are at most. */
  most: number;
  color: string;
  /** How much longer than wide they are. */
  long?: number;
}

/** How dark the darkest one is. */
const DARKEST = 0.42;

/** Soft dark spots under things that move, in place of shadows. All of them are drawn in one go. */
export class Spots extends Mesh<InstancedBufferGeometry, ShaderMaterial> {
  private readonly places: InstancedBufferAttribute;
  private readonly looks: InstancedBufferAttribute;

  constructor({ most, color, long = 1 }: Look) {
    const geometry = new InstancedBufferGeometry();
    const { index, attributes } = new PlaneGeometry(1, 1).rotateX(-Math.PI / 2);
    geometry.setIndex(index);
    geometry.setAttribute('position', attributes.position!);
    super(geometry, takeMaterial('spots', makeMaterial, { color: new Color(color), stretch: long }));
    this.places = new InstancedBufferAttribute(new Float32Array(most * 3), 3);
    this.looks = new InstancedBufferAttribute(new Float32Array(most * 2), 2);
    geometry.setAttribute('place', this.places);
    geometry.setAttribute('look', this.looks);
    this.name = 'spots';
    this.frustumCulled = false;
    this.renderOrder = 1;
  }

  /** Called when they end. */
  override dispose(): void {
    super.dispose();
    returnMaterial(this.material);
  }

  show(spots: readonly Spot[]): void {
    const { places, looks, geometry } = this;
    geometry.instanceCount = Math.min(spots.length, places.count);
    spots.slice(0, places.count).forEach(({ at, wide, dark }, nth) => {
      places.setXYZ(nth, at.x, at.y, at.z);
      looks.setXY(nth, wide, dark);
    });
    places.needsUpdate = true;
    looks.needsUpdate = true;
  }
}

const makeMaterial = () =>
  new ShaderMaterial({
    uniforms: { color: { value: null }, stretch: { value: 1 }, darkest: { value: DARKEST } },
    vertexShader: VERTEX,
    fragmentShader: FRAGMENT,
    transparent: true,
    depthWrite: false,
  });

const VERTEX = /* glsl */ `
  attribute vec3 place;
  attribute vec2 look;
  uniform float stretch;
  varying vec2 at;
  varying float dark;
  void main() {
    at = position.xz * 2.0;
    dark = look.y;
    vec3 spot = place + vec3( position.x, 0.0, position.z * stretch ) * look.x;
    gl_Position = projectionMatrix * viewMatrix * vec4( spot, 1.0 );
  }`;

const FRAGMENT = /* glsl */ `
  uniform vec3 color;
  uniform float darkest;
  varying vec2 at;
  varying float dark;
  void main() {
    float soft = 1.0 - smoothstep( 0.0, 1.0, length( at ) );
    gl_FragColor = vec4( color, soft * dark * darkest );
    #include <colorspace_fragment>
  }`;
