import { Box3, Matrix4, Mesh, type Object3D, Triangle, Vector3 } from 'three';

/** Cells along the longer side of a surface: few enough to fill quickly, small enough to hold little. */
const CELLS = 48;

/** Triangles, sorted by where they lie on the ground, so that those near a runner are found at once. */
export class TriangleGrid {
  readonly box = new Box3();
  /** Nine numbers for the corners of each triangle. */
  readonly corners: Float32Array;
  /** Three numbers for the direction in which each one faces. */
  private readonly faces: Float32Array;
  private readonly cell: number;
  private readonly columns: number;
  /** Where the triangles of each cell begin in `inCell`. */
  private readonly starts: Uint32Array;
  private readonly inCell: Uint32Array;
  /** The search in which each triangle was seen last: large ones lie in many cells. */
  private readonly seen: Uint32Array;
  private search = 0;

  constructor(node: Object3D, scale: Vector3) {
    this.corners = cornersOf(node, scale);
    const count = this.corners.length / 9;
    this.faces = new Float32Array(count * 3);
    this.seen = new Uint32Array(count);
    for (let at = 0; at < count; at++) {
      this.read(at);
      triangle.getNormal(face).toArray(this.faces, at * 3);
      this.box.expandByPoint(triangle.a).expandByPoint(triangle.b).expandByPoint(triangle.c);
    }
    const size = this.box.getSize(new Vector3());
    this.cell = Math.max(size.x, size.z, 0.1) / CELLS;
    this.columns = Math.floor(size.x / this.cell) + 1;
    const rows = Math.floor(size.z / this.cell) + 1;
    this.starts = new Uint32Array(this.columns * rows + 1);
    this.eachCell((cell) => this.starts[cell + 1]!++);
    for (let at = 1; at < this.starts.length; at++) this.starts[at]! += this.starts[at - 1]!;
    const filled = this.starts.slice();
    this.inCell = new Uint32Array(this.starts.at(-1)!);
    this.eachCell((cell, at) => {
      this.inCell[filled[cell]!++] = at;
    });
  }

  /** Calls for each triangle over a piece of ground. What it gets is only good during the call. */
  near(
    left: number,
    back: number,
    right: number,
    front: number,
    call: (corners: Triangle, face: Vector3) => void,
  ): void {
    this.search++;
    this.cells(left, back, right, front, (cell) => {
      for (let at = this.starts[cell]!; at < this.starts[cell + 1]!; at++) {
        const number = this.inCell[at]!;
        if (this.seen[number] === this.search) continue;
        this.seen[number] = this.search;
        this.read(number);
        call(triangle, face.fromArray(this.faces, number * 3));
      }
    });
  }

  private read(number: number): void {
    const { corners } = this;
    triangle.a.fromArray(corners, number * 9);
    triangle.b.fromArray(corners, number * 9 + 3);
    triangle.c.fromArray(corners, number * 9 + 6);
  }

  private eachCell(call: (cell: number, triangle: number) => void): void {
    for (let at = 0; at < this.seen.length; at++) {
      this.read(at);
      const { a, b, c } = triangle;
      const [left, right] = [Math.min(a.x, b.x, c.x), Math.max(a.x, b.x, c.x)];
      const [back, front] = [Math.min(a.z, b.z, c.z), Math.max(a.z, b.z, c.z)];
      this.cells(left, back, right, front, (cell) => call(cell, at));
    }
  }

  private cells(
    left: number,
    back: number,
    right: number,
    front: number,
    call: (cell: number) => void,
  ): void {
    const { min, max } = this.box;
    if (left > max.x || right < min.x || back > max.z || front < min.z) return;
    const cellOf = (value: number, from: number, to: number) =>
      Math.floor((Math.min(Math.max(value, from), to) - from) / this.cell);
    const lastColumn = cellOf(right, min.x, max.x);
    const lastRow = cellOf(front, min.z, max.z);
    for (let row = cellOf(back, min.z, max.z); row <= lastRow; row++) {
      for (let column = cellOf(left, min.x, max.x); column <= lastColumn; column++)
        call(row * this.columns + column);
    }
  }
}

function cornersOf(node: Object3D, scale: Vector3): Float32Array {
  const all: number[] = [];
  const toNode = new Matrix4();
  const corner = new Vector3();
  node.updateWorldMatrix(true, true);
  node.traverse((mesh) => {
    if (!(mesh instanceof Mesh)) return;
    const { attributes, index } = mesh.geometry;
    toNode.copy(node.matrixWorld).invert().multiply(mesh.matrixWorld);
    const { count } = index ?? attributes.position;
    for (let at = 0; at < count; at++) {
      corner.fromBufferAttribute(attributes.position, index ? index.getX(at) : at);
      all.push(...corner.applyMatrix4(toNode).multiply(scale));
    }
  });
  return Float32Array.from(all);
}

const triangle = new Triangle();
const face = new Vector3();
