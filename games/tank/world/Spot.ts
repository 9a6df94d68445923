import {
  DoubleSide,
  InstancedBufferAttribute,
  InstancedBufferGeometry,
  Mesh,
  type Object3D,
  PlaneGeometry,
  ShaderMaterial,
  Vector3,
} from 'three';
import { registerScript } from '../../../engine/script/registry.ts';
import { Script } from '../../../engine/script/Script.ts';
import { showEffect } from '../../../engine/world/effects.ts';
import { onFrame } from '../../../engine/world/World.ts';

/** Most things that have a spot at a time. */
const MOST = 32;
/** The soft edge makes a spot larger than what stands on it. */
const SOFT = 1.75;
/** Over the ground, so that the two don't flicker. */
const LIFTED = 0.1;
/** How far the sun moves a spot aside for each unit of height, and the height from which on there is none. */
const ASIDE = { x: -0.67, z: 0.55 };
const HIGHEST = 16;

/** A soft dark spot under something that moves. Real shadows are only where the player looks. */
export class Spot extends Script<Object3D> {
  wide = 1;
  long = 1;
  /** Height of the ground. */
  floor = 0;

  override onEnable(): void {
    spots.add(this);
  }
  override onDisable(): void {
    spots.delete(this);
  }
}

registerScript('Spot', Spot);

const spots = new Set<Spot>();

/** All spots are drawn at once. */
class Carpet extends Mesh<InstancedBufferGeometry, ShaderMaterial> {
  /** Place, and how dark. */
  private readonly places = new InstancedBufferAttribute(new Float32Array(MOST * 4), 4);
  /** The way that the thing faces, as long as it is, and how wide it is. */
  private readonly forms = new InstancedBufferAttribute(new Float32Array(MOST * 3), 3);

  constructor() {
    const geometry = new InstancedBufferGeometry();
    const { index, attributes } = new PlaneGeometry(2, 2);
    geometry.setIndex(index);
    geometry.setAttribute('position', attributes.position!);
    super(
      geometry,
      new ShaderMaterial({
        vertexShader: VERTEX,
        fragmentShader: FRAGMENT,
        transparent: true,
        side: DoubleSide,
        depthWrite: false,
      }),
    );
    geometry.setAttribute('place', this.places);
    geometry.setAttribute('form', this.forms);
    this.name = 'spots';
    this.renderOrder = 1;
  }

  follow(): void {
    let count = 0;
    for (const { owner, wide, long, floor } of spots) {
      if (count === MOST) break;
      owner.getWorldPosition(place);
      const high = Math.max(0, place.y - floor);
      if (high > HIGHEST) continue;
      front.setFromMatrixColumn(owner.matrixWorld, 2).setY(0).normalize();
      const dark = 1 - high / HIGHEST;
      this.places.setXYZW(count, place.x + ASIDE.x * high, floor + LIFTED, place.z + ASIDE.z * high, dark);
      this.forms.setXYZ(count, front.x * long, front.z * long, wide / long);
      count++;
    }
    this.places.needsUpdate = true;
    this.forms.needsUpdate = true;
    this.geometry.instanceCount = count;
    this.visible = count > 0;
  }
}

let carpet: Carpet | null = null;

onFrame('shape', () => {
  const [first] = spots;
  if (!first) return;
  carpet ??= new Carpet();
  // Each level is a world of its own, and takes what lies in it along when it ends.
  let top: Object3D = first.owner;
  while (top.parent) top = top.parent;
  if (carpet.parent !== top) {
    carpet = new Carpet();
    showEffect(carpet, first.owner);
  }
  carpet.follow();
});

const place = new Vector3();
const front = new Vector3();

const VERTEX = /* glsl */ `
  attribute vec4 place;
  attribute vec3 form;
  varying vec2 at;
  varying float dark;
  void main() {
    at = position.xy;
    dark = place.w;
    vec2 ahead = form.xy * 0.5 * SOFT, aside = vec2( ahead.y, -ahead.x ) * form.z;
    vec2 corner = ahead * at.y + aside * at.x;
    gl_Position = projectionMatrix * viewMatrix * vec4( place.xyz + vec3( corner.x, 0.0, corner.y ), 1.0 );
  }`.replace('SOFT', SOFT.toFixed(2));

const FRAGMENT = /* glsl */ `
  varying vec2 at;
  varying float dark;
  void main() {
    vec2 out_ = max( abs( at ) - 0.3, 0.0 ) / 0.7;
    float soft = 1.0 - smoothstep( 0.1, 1.0, length( out_ ) );
    gl_FragColor = vec4( 0.024, 0.042, 0.107, soft * dark * 0.4 );
    #include <colorspace_fragment>
  }`;
