import { BufferAttribute, BufferGeometry, DynamicDrawUsage, Vector3 } from 'three';

/** How far a point gives way to its two neighbours, so that the rope bends softly. */
const SOFTNESS = 0.35;
/** How much of the picture passes from ring to ring. */
const BAND = 0.1;

/** The tube round a row of points. It is built once; each frame only its corners move. */
export class RopeRender {
  mesh: BufferGeometry | null = null;
  /** Sides of the tube. */
  slice = 8;
  radius = 0.01;
  private segPos: readonly Vector3[] = [];
  /** The row with a point more in the middle of each segment. */
  private smoothPos: Vector3[] = [];
  private pos = new Float32Array();
  private normal = new Float32Array();

  createMesh(segPos: readonly Vector3[], slice = 8, radius = 0.01): void {
    Object.assign(this, { segPos, slice, radius });
    this.smoothPos = Array.from({ length: segPos.length * 2 - 1 }, () => new Vector3());
    const corners = this.smoothPos.length * slice;
    this.pos = new Float32Array(corners * 3);
    this.normal = new Float32Array(corners * 3);
    this.mesh = new BufferGeometry();
    this.mesh.setAttribute('position', new BufferAttribute(this.pos, 3).setUsage(DynamicDrawUsage));
    this.mesh.setAttribute('normal', new BufferAttribute(this.normal, 3).setUsage(DynamicDrawUsage));
    this.mesh.setAttribute('uv', new BufferAttribute(this.makeUv(), 2));
    this.mesh.setIndex(new BufferAttribute(this.makeIndex(), 1));
    this.Update();
  }

  /** Follows the points to where they are now. */
  Update(): void {
    if (!this.mesh) return;
    this.UpdateSmoothPos();
    this.updatePosNormal();
    this.mesh.getAttribute('position').needsUpdate = true;
    this.mesh.getAttribute('normal').needsUpdate = true;
  }

  private UpdateSmoothPos(): void {
    const { segPos, smoothPos } = this;
    const last = smoothPos.length - 1;
    for (let at = 0; at < segPos.length - 1; at++) {
      smoothPos[at * 2]!.copy(segPos[at]!);
      smoothPos[at * 2 + 1]!.addVectors(segPos[at]!, segPos[at + 1]!).multiplyScalar(0.5);
    }
    smoothPos[last]!.copy(segPos.at(-1)!);
    for (let at = 2; at < last; at += 2) {
      const point = smoothPos[at]!;
      offset.addVectors(smoothPos[at - 1]!, smoothPos[at + 1]!).addScaledVector(point, -2);
      point.addScaledVector(offset, SOFTNESS);
    }
  }

  private updatePosNormal(): void {
    const { smoothPos, slice, radius, pos, normal } = this;
    const last = smoothPos.length - 1;
    const turn = (2 * Math.PI) / slice;
    for (let ring = 0, at = 0; ring <= last; ring++) {
      const middle = smoothPos[ring]!;
      way.subVectors(smoothPos[Math.min(ring + 1, last)]!, smoothPos[Math.max(ring - 1, 0)]!).normalize();
      // A level line across the rope; where it runs straight up or down, any will do.
      if (way.x === 0 && way.z === 0) across.set(1, 0, 0);
      else across.set(way.z, 0, -way.x).normalize();
      upright.crossVectors(way, across);
      for (let side = 0; side < slice; side++, at += 3) {
        const cos = Math.cos(side * turn) * radius;
        const sin = Math.sin(side * turn) * radius;
        normal[at] = across.x * cos + upright.x * sin;
        normal[at + 1] = across.y * cos + upright.y * sin;
        normal[at + 2] = across.z * cos + upright.z * sin;
        pos[at] = middle.x + normal[at]!;
        pos[at + 1] = middle.y + normal[at + 1]!;
        pos[at + 2] = middle.z + normal[at + 2]!;
      }
    }
  }

  private makeUv(): Float32Array {
    const { slice, smoothPos } = this;
    const corner = (at: number) => [(at % slice) / slice, Math.floor(at / slice) * BAND];
    return new Float32Array(Array.from({ length: smoothPos.length * slice }, (_, at) => corner(at)).flat());
  }

  private makeIndex(): Uint16Array {
    const { slice, smoothPos } = this;
    const index: number[] = [];
    for (let ring = 1; ring < smoothPos.length; ring++) {
      for (let side = 1; side <= slice; side++) {
        const here = ring * slice + side - 1;
        const next = ring * slice + (side % slice);
        index.push(here, here - slice, next - slice, here, next - slice, next);
      }
    }
    return new Uint16Array(index);
  }
}

const offset = new Vector3();
const way = new Vector3();
const across = new Vector3();
const upright = new Vector3();
