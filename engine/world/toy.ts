import {
  Color,
  MeshLambertMaterial,
  type MeshLambertMaterialParameters,
  ShaderChunk,
  type Texture,
} from 'three';
import { patch } from './patch.ts';

/**
 * How toys take the light. `wrap` lets the sun reach round the edge of a shape; `rim` is the strength of
 * the sky's light on edges that face up.
 */
interface Finish {
  wrap: number;
  rim: number;
  /** Shadows of others fall on it. On figures they would spoil the soft shading. */
  takesShadow: boolean;
}

/** Soft all round: for whoever runs about. */
const FIGURE: Finish = { wrap: 0.35, rim: 0.32, takesShadow: false };
/** Clear shapes, on which shadows fall. */
export const GROUND: Finish = { wrap: 0.12, rim: 0.12, takesShadow: true };
/** By what stands behind `toy:` in a material's name; any other word makes a figure's material. */
const FINISHES: Record<string, Finish> = { ground: GROUND };

/** Colour of the sky's light on the edges of all toys. */
export const rimColor = new Color().setRGB(0.75, 0.9, 1);

/**
 * The one material of everything solid: matte, with colours on the vertices, a sun that reaches round
 * edges and a rim of sky light. All of them share one program, however they are set.
 */
export class ToyMaterial extends MeshLambertMaterial {
  takesShadow = FIGURE.takesShadow;
  private readonly light = { toyWrap: { value: FIGURE.wrap }, toyRim: { value: FIGURE.rim } };

  constructor(finish: Finish = FIGURE, look: MeshLambertMaterialParameters = {}) {
    super({ vertexColors: true, ...look });
    this.wear(finish);
  }

  get wrap(): number {
    return this.light.toyWrap.value;
  }
  get rim(): number {
    return this.light.toyRim.value;
  }

  override onBeforeCompile(shader: Parameters<MeshLambertMaterial['onBeforeCompile']>[0]): void {
    Object.assign(shader.uniforms, this.light, { toyRimColor: { value: rimColor } });
    shader.fragmentShader = patch(shader.fragmentShader, FRAGMENT_CHANGES);
  }

  override customProgramCacheKey(): string {
    return 'toy';
  }

  override copy(source: this): this {
    super.copy(source);
    this.wear(source);
    return this;
  }

  private wear({ wrap, rim, takesShadow }: Finish): void {
    this.light.toyWrap.value = wrap;
    this.light.toyRim.value = rim;
    this.takesShadow = takesShadow;
  }
}

/** Makes a material of a game's own kind. `look` is what the model's file says of it. */
type MakeToy = (look: MeshLambertMaterialParameters) => ToyMaterial;

const isToy = (name: string) => /^toy(:|$)/.test(name);
const shared = new Map<string, ToyMaterial>();
const kinds = new Map<string, MakeToy>();

/** Brings a game's own kind of toy material. Models ask for it by the name `toy:` and this word. */
export function toyKind(word: string, make: MakeToy): void {
  kinds.set(word, make);
}

/**
 * The toy material of that name and look, one for all models; nothing when the name is no toy's. With a
 * picture on it, it belongs to its model alone.
 */
export function sharedToy(
  name: string,
  look: MeshLambertMaterialParameters,
  map: Texture | null = null,
): ToyMaterial | undefined {
  if (!isToy(name)) return undefined;
  if (map) return makeToy(name, { ...look, map });
  const key = JSON.stringify([name, look]);
  const material = shared.get(key) ?? makeToy(name, look);
  shared.set(key, material);
  return material;
}

function makeToy(name: string, look: MeshLambertMaterialParameters): ToyMaterial {
  const word = name.slice('toy:'.length);
  const material = kinds.get(word)?.(look) ?? new ToyMaterial(FINISHES[word], look);
  return Object.assign(material, { name });
}

const FRAGMENT_CHANGES = {
  'uniform vec3 emissive;': 'uniform vec3 emissive, toyRimColor;\nuniform float toyWrap, toyRim;',
  '#include <lights_lambert_pars_fragment>': patch(ShaderChunk.lights_lambert_pars_fragment, {
    'saturate( dot( geometryNormal, directLight.direction ) )':
      'saturate( ( dot( geometryNormal, directLight.direction ) + toyWrap ) / ( 1.0 + toyWrap ) )',
  }),
  '#include <opaque_fragment>': `float toyEdge = pow( 1.0 - saturate( dot( normalize( vViewPosition ), normal ) ), 3.0 );
    float toyUp = dot( normal, ( viewMatrix * vec4( 0.0, 1.0, 0.0, 0.0 ) ).xyz );
    outgoingLight += toyRimColor * ( toyEdge * saturate( 0.35 + 0.65 * toyUp ) * toyRim ) * ( 0.35 + diffuseColor.rgb );
    #include <opaque_fragment>`,
};
