/*
 * Throws the pieces in the owner's child meshes outwards and lets them fall, with the whole flight
 * worked out in the vertex shader. Enabling gathers the meshes and gives them one shared material;
 * after that, show passes on only the seconds. A corner's place follows from that time alone, so a
 * moment can be shown without the ones before it. Disabling hands the material back.
 */
import { Mesh, ShaderMaterial } from 'three';
import { registerScript } from '../../../../engine/script/registry.ts';
import { returnMaterial, takeMaterial } from '../../../../engine/world/spareMaterials.ts';
import { Course } from './Course.ts';

/**
 * Small things that fly apart, turn over and fall: springs, cogs, stars, chips of a wall. They lie in one
 * mesh, and each point of it knows by its texture coordinates which thing it belongs to.
 */
export class Scatter extends Course {
  lasts = 1.6;
  /** Units per second: outwards, and up. */
  speed: [out: number, up: number] = [4, 9];
  /** Height of the ground below the node, on which they come to rest. */
  floor = 0;
  private meshes: Mesh[] = [];
  private material: ShaderMaterial | null = null;

  override onEnable(): void {
    this.meshes = this.owner.children.filter((child): child is Mesh => child instanceof Mesh);
    const { lasts, speed, floor: ground } = this;
    const material = takeMaterial('scatter', makeMaterial, {
      lasts,
      speed,
      ground,
      luck: Math.random() * 100,
    });
    this.material = material;
    for (const mesh of this.meshes) {
      mesh.material = material;
      // Culling goes by the bounds of the unmoved geometry. It knows nothing of what the shader
      // adds, and would drop pieces that are still in view.
      mesh.frustumCulled = false;
    }
    super.onEnable();
  }

  override onDisable(): void {
    if (this.material) returnMaterial(this.material);
    // A show that comes later finds null and writes no time into a material already given back.
    this.material = null;
  }

  override copyFrom({ lasts, speed, floor }: this): void {
    Object.assign(this, { lasts, speed, floor });
  }

  protected show(seconds: number): void {
    for (const mesh of this.meshes) mesh.visible = seconds < this.lasts;
    if (this.material) this.material.uniforms.time!.value = seconds;
  }
}

registerScript('Scatter', Scatter);

const makeMaterial = () =>
  new ShaderMaterial({
    uniforms: {
      time: { value: 0 },
      luck: { value: 0 },
      lasts: { value: 0 },
      speed: { value: null },
      ground: { value: 0 },
    },
    vertexShader: VERTEX,
    fragmentShader: FRAGMENT,
    vertexColors: true,
  });

/**
 * Corners with the same uv.x draw the same chances, and so move as one piece. With 9 upwards,
 * ground 0 and a.z at 0.5, lift is 8.1 and lands is 16.2 / 22, about 0.74 seconds. From then on
 * flies stands still, and place and angle with it, while size still follows time and shrinks to
 * nothing in the last quarter second.
 */
const VERTEX = /* glsl */ `
  uniform float time, luck, lasts, ground;
  uniform vec2 speed;
  varying vec3 ink;

  vec4 chances( float seed ) {
    return fract( sin( seed * vec4( 12.99, 78.23, 39.35, 57.11 ) + luck ) * 43758.5 );
  }
  vec3 turned( vec3 v, vec3 axis, float angle ) {
    return mix( dot( axis, v ) * axis, v, cos( angle ) ) + cross( axis, v ) * sin( angle );
  }

  void main() {
    vec4 a = chances( uv.x * 61.0 + 1.0 ), b = chances( uv.x * 61.0 + 7.0 );
    float round = a.x * 6.2832;
    vec3 way = vec3( cos( round ), 0.0, sin( round ) ) * speed.x * ( 0.4 + 0.8 * a.y );
    float lift = speed.y * ( 0.65 + 0.5 * a.z );
    float fall = 22.0;
    // Where it comes down it stays.
    float lands = ( lift + sqrt( lift * lift + 2.0 * fall * ground ) ) / fall;
    float flies = min( time, lands );
    vec3 place = way * flies + vec3( 0.0, lift * flies - 0.5 * fall * flies * flies, 0.0 );
    vec3 axis = normalize( b.xyz - 0.5 );
    float angle = flies * ( 5.0 + 9.0 * b.w ) + a.w * 6.0;
    float size = smoothstep( 0.0, 0.06, time ) * ( 1.0 - smoothstep( lasts - 0.25, lasts, time ) );
    vec3 face = normalize( normalMatrix * turned( normal, axis, angle ) );
    ink = color.rgb * ( 0.9 + 0.2 * face.y + 0.1 * face.x );
    gl_Position = projectionMatrix * modelViewMatrix * vec4( place + turned( position, axis, angle ) * size, 1.0 );
  }`;

/**
 * A ShaderMaterial's colour is written as it is, so the chunk has to bring it into the output's
 * colour space.
 */
const FRAGMENT = /* glsl */ `
  varying vec3 ink;
  void main() {
    gl_FragColor = vec4( ink, 1.0 );
    #include <colorspace_fragment>
  }`;
