/*
 * Draws an explosion as one instanced mesh, whose spheres are placed, sized and coloured in the
 * shaders. Switching the node on joins the shared geometry with a material from the spare ones;
 * Course then calls show with the seconds passed, which sets the time and the height. Switching it
 * off removes the mesh and hands the material back. The random traits are drawn once, when the
 * module loads, so each fireball has the same pattern.
 */
import {
  Color,
  InstancedBufferAttribute,
  InstancedBufferGeometry,
  Mesh,
  ShaderMaterial,
  SphereGeometry,
  Vector3,
} from 'three';
import { registerScript } from '../../../../engine/script/registry.ts';
import { returnMaterial, takeMaterial } from '../../../../engine/world/spareMaterials.ts';
import { Course } from './Course.ts';

/** How many balls it is made of, and how far their places go round the middle from one to the next. */
const BALLS = 62;
const GOLDEN_ANGLE = 2.39996;
/** Puffs of dust that it drives outwards along the ground. */
const DUST = 15;

/** Fire from its heart to its edge, and the smoke that it becomes: its dark and its light side. */
const FIRE = ['#fffbe6', '#ffe86a', '#ffb02e', '#ff6a3c', '#d8436a', '#7d4a94'];
const SMOKE = ['#6a4a8c', '#efe6f4'];
const PUFF = ['#e8cdb8', '#fffaf2'];

const colors = (inks: string[]) => inks.map((ink) => new Color(ink));

/**
 * The big bang: balls of fire with one hot heart, which cool to smoke from the outside in. A ball's colour
 * follows its distance from the middle as the player sees it, so the cracks between them glow.
 */
export class Fireball extends Course {
  /**
   * The shaders have their times written out for this one second: the last balls shrink to nothing
   * at time 1, so another length needs other steps there.
   */
  readonly lasts = 1;
  private ball: Mesh<InstancedBufferGeometry, ShaderMaterial> | null = null;

  override onEnable(): void {
    this.ball = new Mesh(shape, takeMaterial('fireball', makeMaterial));
    // The geometry's bounds are those of a single unit sphere, while the shader moves the
    // instances beyond it, so culling by them could drop a fireball that is still in view.
    this.ball.frustumCulled = false;
    this.owner.add(this.ball);
    // Comes last because Course calls show(0) at once: without a mesh that would return early, and
    // a reused material would keep its old time until the next tick.
    super.onEnable();
  }

  override onDisable(): void {
    this.ball?.removeFromParent();
    if (this.ball) returnMaterial(this.ball.material);
    this.ball = null;
  }

  protected show(seconds: number): void {
    if (!this.ball) return;
    const { time, above } = this.ball.material.uniforms;
    // Course shows one step at or beyond the end, so this does turn false.
    this.ball.visible = seconds < this.lasts;
    time!.value = seconds;
    // The shader adds this before the model matrix scales it, so the world height is divided
    // first: 3 units up at scale 2 gives 1.5. The ground counts as height 0.
    above!.value = this.owner.getWorldPosition(place).y / this.owner.scale.y;
  }
}

registerScript('Fireball', Fireball);

const place = new Vector3();

/** In place of a trait, which is below 1. */
const IS_DUST = 2;

/** All fireballs are of one shape. */
const shape = makeShape();

function makeShape(): InstancedBufferGeometry {
  const geometry = new InstancedBufferGeometry();
  const { index, attributes } = new SphereGeometry(1, 12, 8);
  geometry.setIndex(index);
  geometry.setAttribute('position', attributes.position!);
  const outs: number[] = [];
  const traits: number[] = [];
  for (let nth = 0; nth < BALLS; nth++) {
    // More of them above than below.
    const up = 1 - ((nth + 0.5) / BALLS) * 1.6;
    // up runs from about 0.99 to -0.59, which puts 39 of the 62 balls above the middle; aside
    // completes it to a direction of length 1.
    const aside = Math.sqrt(Math.max(0, 1 - up * up));
    outs.push(aside * Math.cos(nth * GOLDEN_ANGLE), up, aside * Math.sin(nth * GOLDEN_ANGLE));
    traits.push(Math.random(), Math.random(), Math.random());
  }
  for (let nth = 0; nth < DUST; nth++) {
    const round = ((nth + 0.4 * Math.random()) / DUST) * Math.PI * 2;
    outs.push(Math.cos(round), 0, Math.sin(round));
    traits.push(IS_DUST, Math.random(), Math.random());
  }
  geometry.setAttribute('out_', new InstancedBufferAttribute(new Float32Array(outs), 3));
  geometry.setAttribute('trait', new InstancedBufferAttribute(new Float32Array(traits), 3));
  geometry.instanceCount = BALLS + DUST;
  return geometry;
}

const makeMaterial = () =>
  new ShaderMaterial({
    uniforms: {
      time: { value: 0 },
      above: { value: 0 },
      fire: { value: colors(FIRE) },
      smoke: { value: colors(SMOKE) },
      puff: { value: colors(PUFF) },
    },
    vertexShader: VERTEX,
    fragmentShader: FRAGMENT,
  });

/**
 * Dust belongs to the ground: low is 1 up to a height of 1.6 and 0 from 3.2 on, where the puffs
 * get radius 0.
 */
const VERTEX = /* glsl */ `
  attribute vec3 out_, trait;
  uniform float time, above;
  varying float heat, up, lum, cooled, dust;

  void main() {
    float grown = 0.35 + 0.65 * smoothstep( 0.0, 0.3, time );
    cooled = smoothstep( 0.3, 0.85, time );
    float reach = 2.1 * grown + 0.5 * cooled;
    float rise = 0.3 * grown + 1.5 * cooled;
    float far = reach * ( 0.6 + 0.34 * trait.y );
    float gone = smoothstep( 0.7 + 0.2 * trait.z, 1.0, time );
    float radius = reach * ( 0.17 + 0.17 * trait.x * trait.x ) * ( 1.0 - 0.2 * cooled ) * ( 1.0 - gone );
    // Near the ground it sits there until it is smoke.
    float low = 1.0 - smoothstep( 1.6, 3.2, above );
    rise = mix( rise, 0.5 * reach - above + 1.3 * cooled, low );
    vec3 middle = vec3( 0.0, rise, 0.0 );
    vec3 place = out_ * far * vec3( 1.0, 0.92, 1.0 ) + middle;
    place.y = max( place.y, radius * 0.5 - above );
    dust = step( 1.5, trait.x );
    if ( dust > 0.5 ) {
      radius = 0.5 * ( 0.75 + 0.5 * trait.y ) * low * grown * ( 1.0 - smoothstep( 0.5, 0.75 + 0.2 * trait.z, time ) );
      place = out_ * ( reach * 1.05 + 0.5 * smoothstep( 0.0, 0.9, time ) + 0.3 * trait.z );
      place.y = radius * 0.7 - above;
    }

    vec4 seen = modelViewMatrix * vec4( place + position * radius, 1.0 );
    vec4 heart = modelViewMatrix * vec4( middle, 1.0 );
    float size = length( modelViewMatrix[ 0 ].xyz );
    vec2 off = ( seen.xy - heart.xy ) / ( reach * size ) * vec2( 1.0, 1.1 );
    float tip = dot( position, out_ );
    // In its first moment it is white all over.
    float young = 0.5 * ( 1.0 - smoothstep( 0.0, 0.12, time ) );
    heat = 0.12 + 0.62 * pow( length( off ), 1.3 ) + 0.2 * tip + 0.06 * position.y + 0.6 * cooled - young;
    up = position.y;
    lum = 0.94 + 0.14 * trait.z;
    gl_Position = projectionMatrix * seen;
  }`;

/**
 * A higher heat means a cooler colour: about 0.12 in the middle shows the first of FIRE, 0.74 at
 * the edge a mix of the third and fourth. Cooling adds 0.6, which takes the edge past 1.25, where
 * smoke covers 85 percent.
 */
const FRAGMENT = /* glsl */ `
  uniform vec3 fire[ 6 ], smoke[ 2 ], puff[ 2 ];
  varying float heat, up, lum, cooled, dust;

  void main() {
    vec3 color = fire[ 0 ];
    color = mix( color, fire[ 1 ], smoothstep( 0.2, 0.42, heat ) );
    color = mix( color, fire[ 2 ], smoothstep( 0.42, 0.62, heat ) );
    color = mix( color, fire[ 3 ], smoothstep( 0.62, 0.8, heat ) );
    color = mix( color, fire[ 4 ], smoothstep( 0.8, 0.93, heat ) );
    color = mix( color, fire[ 5 ], smoothstep( 0.93, 1.08, heat ) );
    vec3 ashes = mix( smoke[ 0 ], smoke[ 1 ], smoothstep( -0.9, 0.8, up ) );
    color = mix( color, ashes, 0.85 * smoothstep( 0.85, 1.25, heat ) );
    color = mix( color, mix( puff[ 0 ], puff[ 1 ], smoothstep( -0.9, 0.5, up ) ), dust );
    gl_FragColor = vec4( color * lum, 1.0 );
    #include <colorspace_fragment>
  }`;
