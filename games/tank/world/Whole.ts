import { BufferAttribute, BufferGeometry, Matrix3, type Matrix4, Mesh, type Object3D, Vector3 } from 'three';
import { childNamed } from '../../../engine/script/find.ts';
import { getScript, isActive, setActive } from '../../../engine/script/life.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { Script } from '../../../engine/script/Script.ts';

interface Range {
  start: number;
  count: number;
}

/**
 * A house or a hull of many pieces. As long as they are together, they are drawn as one mesh; a piece that
 * leaves is drawn by itself.
 */
export class Whole extends Script<Object3D> {
  /** Names of children that move by themselves, such as a turret. */
  besides: string[] = [];
  private mesh: Mesh | null = null;
  /** Where each piece lies among the triangles. */
  private readonly ranges = new Map<Object3D, Range>();

  override onAwake(): void {
    const pieces = this.owner.children.filter(({ name }) => !this.besides.includes(name));
    const looks = pieces.flatMap((piece) =>
      meshesBelow(piece).map((mesh) => ({ piece, mesh, place: placeIn(this.owner, mesh) })),
    );
    const [first] = looks;
    if (!first) return;
    const { geometry, ranges } = join(looks);
    looks.forEach(({ piece, mesh }, at) => {
      mesh.visible = false;
      this.ranges.set(piece, ranges[at]!);
    });
    this.mesh = new Mesh(geometry, first.mesh.material);
    // The battle leaves out what bears this name when it lists the pieces of a house.
    this.mesh.name = 'Base';
    this.mesh.receiveShadow = first.mesh.receiveShadow;
    this.owner.add(this.mesh);
  }

  /** A copy makes a mesh of its own. */
  override copyFrom({ besides }: this): void {
    this.besides = besides;
  }

  /** A piece leaves. With the first one, springs and cogs fall out. */
  release(piece: Object3D): void {
    const bits = childNamed(this.owner, 'bits');
    if (bits && !isActive(bits)) setActive(bits, true);
    const range = this.ranges.get(piece);
    const index = this.mesh?.geometry.index;
    if (!range || !index) return;
    this.ranges.delete(piece);
    for (const mesh of meshesBelow(piece)) mesh.visible = true;
    // Triangles with all corners in one place show nothing.
    index.array.fill(0, range.start, range.start + range.count);
    index.addUpdateRange(range.start, range.count);
    index.needsUpdate = true;
  }
}

registerScript('Whole', Whole);

/** Lets a piece that is thrown away leave the thing that it was a part of. */
export function comeOff(piece: Object3D): void {
  if (piece.parent) getScript(piece.parent, Whole)?.release(piece);
}

interface Look {
  mesh: Mesh;
  /** How it lies in the whole. */
  place: Matrix4;
}

function meshesBelow(node: Object3D): Mesh[] {
  const found: Mesh[] = [];
  node.traverse((each) => {
    if (each instanceof Mesh) found.push(each);
  });
  return found;
}

function placeIn(whole: Object3D, node: Object3D): Matrix4 {
  whole.updateWorldMatrix(true, false);
  node.updateWorldMatrix(true, false);
  return whole.matrixWorld.clone().invert().multiply(node.matrixWorld);
}

function join(looks: Look[]): { geometry: BufferGeometry; ranges: Range[] } {
  const sum = (count: (mesh: Mesh) => number) => looks.reduce((all, { mesh }) => all + count(mesh), 0);
  const points = sum(({ geometry }) => geometry.attributes.position!.count);
  const positions = new BufferAttribute(new Float32Array(points * 3), 3);
  const normals = new BufferAttribute(new Int8Array(points * 3), 3, true);
  const colors = new BufferAttribute(new Uint8Array(points * 4), 4, true);
  const corners = new Uint32Array(sum(({ geometry }) => geometry.index!.count));
  const ranges: Range[] = [];
  let [point, corner] = [0, 0];
  for (const { mesh, place } of looks) {
    const { index, attributes } = mesh.geometry;
    const [position, normal, color] = [attributes.position!, attributes.normal!, attributes.color!];
    turned.getNormalMatrix(place);
    for (let at = 0; at < position.count; at++) {
      spot.fromBufferAttribute(position, at).applyMatrix4(place);
      positions.setXYZ(point + at, spot.x, spot.y, spot.z);
      spot.fromBufferAttribute(normal, at).applyNormalMatrix(turned);
      normals.setXYZ(point + at, spot.x, spot.y, spot.z);
      colors.setXYZW(point + at, color.getX(at), color.getY(at), color.getZ(at), 1);
    }
    for (let at = 0; at < index!.count; at++) corners[corner + at] = point + index!.getX(at);
    ranges.push({ start: corner, count: index!.count });
    point += position.count;
    corner += index!.count;
  }
  const geometry = new BufferGeometry();
  geometry.setAttribute('position', positions);
  geometry.setAttribute('normal', normals);
  geometry.setAttribute('color', colors);
  geometry.setIndex(new BufferAttribute(corners, 1));
  return { geometry, ranges };
}

const spot = new Vector3();
const turned = new Matrix3();
