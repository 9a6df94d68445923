import { BufferAttribute, BufferGeometry, Color, DoubleSide, ShaderMaterial, Vector3 } from 'three';

interface RibbonLook {
  width: number;
  colors: readonly Color[];
  alpha: number;
  fades: number;
}

/** Most points of a ribbon. */
const MOST = 96;
/** Share of its length in which it grows to its full width. */
const TIP = 0.12;

/** A band along a row of points, which always shows its flat side. */
export class Ribbon extends BufferGeometry {
  static readonly MOST = MOST;
  static readonly material = makeMaterial();

  private readonly places: Float32Array;
  private readonly ways: Float32Array;
  /** How far to the side each corner lies: in world units, and as a share of half the width. */
  private readonly sides: Float32Array;
  private readonly tints: Float32Array;

  /** Several stripes lie side by side, each in a colour of its own. */
  constructor(private readonly stripes = 1) {
    super();
    const column = (name: string, width: number) => {
      const numbers = new Float32Array(MOST * 2 * stripes * width);
      this.setAttribute(name, new BufferAttribute(numbers, width));
      return numbers;
    };
    this.places = column('position', 3);
    this.ways = column('way', 3);
    this.sides = column('side', 2);
    this.tints = column('tint', 4);
    const corners: number[] = [];
    const row = 2 * stripes;
    for (let at = 0; at < (MOST - 1) * row; at += 2)
      corners.push(at, at + 1, at + row, at + row, at + 1, at + row + 1);
    this.setIndex(corners);
    this.setDrawRange(0, 0);
  }

  /** Lays the ribbon through the points, newest first. */
  draw(points: readonly Vector3[], { width, colors, alpha, fades }: RibbonLook): void {
    const { stripes, places, ways, sides, tints } = this;
    const row = 2 * stripes;
    this.setDrawRange(0, Math.max(points.length - 1, 0) * 3 * row);
    let length = 0;
    for (let at = 1; at < points.length; at++) length += points[at]!.distanceTo(points[at - 1]!);
    let gone = 0;
    for (let at = 0; at < points.length; at++) {
      const point = points[at]!;
      if (at > 0) gone += point.distanceTo(points[at - 1]!);
      const share = length > 0 ? gone / length : 0;
      way.subVectors(points[Math.max(at - 1, 0)]!, points[at + 1] ?? point).normalize();
      const half = (width / 2) * Math.min(share / TIP + 0.4, 1) * Math.sqrt(1 - share);
      const seen = alpha * Math.min((1 - share) / Math.max(fades, 1e-3), 1);
      if (stripes === 1) blend(colors, share);
      for (let nth = 0; nth < row; nth++) {
        const corner = at * row + nth;
        const stripe = nth >> 1;
        const side = 1 - (2 * (stripe + (nth % 2))) / stripes;
        if (stripes > 1) tint.copy(colors[stripe]!);
        put(places, corner * 3, point.x, point.y, point.z);
        put(ways, corner * 3, way.x, way.y, way.z);
        sides[corner * 2] = side * half;
        sides[corner * 2 + 1] = side;
        put(tints, corner * 4, tint.r, tint.g, tint.b);
        tints[corner * 4 + 3] = seen;
      }
    }
    this.upload(points.length * row);
  }

  /** Sends only the corners that are drawn to the graphics card. */
  private upload(corners: number): void {
    for (const attribute of Object.values(this.attributes) as BufferAttribute[]) {
      attribute.clearUpdateRanges();
      attribute.addUpdateRange(0, corners * attribute.itemSize);
      attribute.needsUpdate = true;
    }
  }
}

/** The library's `toArray` takes arrays of all kinds, which makes it many times as slow here. */
function put(numbers: Float32Array, at: number, one: number, two: number, three: number): void {
  numbers[at] = one;
  numbers[at + 1] = two;
  numbers[at + 2] = three;
}

/** Mixes the colour that the ribbon has after this share of its length. */
function blend(colors: readonly Color[], share: number): void {
  const at = share * (colors.length - 1);
  tint.lerpColors(colors[Math.floor(at)]!, colors[Math.ceil(at)]!, at % 1);
}

function makeMaterial(): ShaderMaterial {
  return new ShaderMaterial({
    transparent: true,
    depthWrite: false,
    side: DoubleSide,
    vertexShader: /* glsl */ `
      attribute vec3 way;
      attribute vec2 side;
      attribute vec4 tint;
      varying vec4 vTint;
      varying float vEdge;
      void main() {
        vec4 seen = viewMatrix * vec4( position, 1.0 );
        vec3 aside = cross( mat3( viewMatrix ) * way, seen.xyz );
        seen.xyz += aside * ( side.x / max( length( aside ), 1e-5 ) );
        vTint = tint;
        vEdge = side.y;
        gl_Position = projectionMatrix * seen;
      }`,
    fragmentShader: /* glsl */ `
      varying vec4 vTint;
      varying float vEdge;
      void main() {
        gl_FragColor = vec4( vTint.rgb, vTint.a * ( 1.0 - smoothstep( 0.7, 1.0, abs( vEdge ) ) ) );
        #include <colorspace_fragment>
      }`,
  });
}

const way = new Vector3();
const tint = new Color();
