import { MeshoptEncoder } from 'meshoptimizer';

export type Numbers = Float32Array | Uint8Array | Int16Array | Uint16Array | Uint32Array | Int8Array;

/** How glTF names the kinds of numbers. */
const COMPONENT = new Map<object, number>([
  [Int8Array, 5120],
  [Uint8Array, 5121],
  [Int16Array, 5122],
  [Uint16Array, 5123],
  [Uint32Array, 5125],
  [Float32Array, 5126],
]);
const TYPE = { 1: 'SCALAR', 2: 'VEC2', 3: 'VEC3', 4: 'VEC4', 16: 'MAT4' } as const;
type Width = keyof typeof TYPE;

/** How a row of numbers is prepared before it is compressed. The decoder turns it back. */
export type Filter = 'OCTAHEDRAL' | 'QUATERNION' | 'EXPONENTIAL';

interface Column {
  array: Numbers;
  /** Numbers in each row. */
  width: Width;
  normalized?: boolean;
  /** Vertices say how far they reach; times too. */
  bounds?: boolean;
  filter?: Filter;
  /** Bytes as the filter has left them, and how many make a row. */
  filtered?: { bytes: Uint8Array; stride: number };
}

/** Short columns of one kind, which are compressed as one. */
interface Stack {
  parts: Uint8Array[];
  length: number;
  stride: number;
  filter?: Filter;
  accessors: { bufferView?: number }[];
}

/** Collects columns of numbers as compressed pieces of one binary block. */
export class Packer {
  readonly accessors: object[] = [];
  readonly bufferViews: object[] = [];
  private readonly pieces: Uint8Array[] = [];
  private readonly stacks = new Map<string, Stack>();
  private packed = 0;
  private unpacked = 0;

  /** Adds a column of vertices and answers with the number of its accessor. */
  column(column: Column): number {
    const { bytes, stride } = column.filtered ?? padRows(column.array, column.width);
    const bufferView = this.rows(bytes, stride, column.filter);
    // Only views of vertices may say how far apart their rows lie.
    Object.assign(this.bufferViews[bufferView]!, { byteStride: stride });
    return this.access({ bufferView }, column);
  }

  /** Adds a short column, of which there are many: together they are smaller, and read faster. */
  short(column: Column): number {
    const { filter } = column;
    const { bytes, stride } = column.filtered ?? padRows(column.array, column.width);
    const kind = `${stride} ${filter}`;
    const stack = this.stacks.get(kind) ?? { parts: [], length: 0, stride, filter, accessors: [] };
    this.stacks.set(kind, stack);
    const place = { bufferView: 0, byteOffset: stack.length };
    stack.parts.push(bytes);
    stack.length += bytes.length;
    stack.accessors.push(place);
    return this.access(place, column);
  }

  triangles(corners: Uint32Array, vertexCount: number): number {
    const array = vertexCount < 65536 ? new Uint16Array(corners) : corners;
    const stride = array.BYTES_PER_ELEMENT;
    const packed = MeshoptEncoder.encodeGltfBuffer(bytesOf(array), array.length, stride, 'TRIANGLES');
    const view = this.view(packed, { byteStride: stride, count: array.length, mode: 'TRIANGLES' });
    const componentType = COMPONENT.get(array.constructor);
    this.accessors.push({ bufferView: view, componentType, count: array.length, type: 'SCALAR' });
    return this.accessors.length - 1;
  }

  /** Adds a file as it is, such as a picture, and answers with the number of its view. */
  file(bytes: Uint8Array): number {
    this.bufferViews.push({ buffer: 0, byteOffset: this.packed, byteLength: bytes.length });
    this.pieces.push(bytes);
    this.packed += padded(bytes.length);
    return this.bufferViews.length - 1;
  }

  /** The compressed block, and the block it stands for. */
  buffers(): { block: Uint8Array; buffers: object[] } {
    for (const { parts, stride, filter, accessors } of this.stacks.values()) {
      const view = this.rows(join(parts), stride, filter);
      for (const accessor of accessors) accessor.bufferView = view;
    }
    const block = join(this.pieces);
    if (block.length === 0) return { block, buffers: [] };
    return {
      block,
      buffers: [
        { byteLength: this.packed },
        { byteLength: this.unpacked, extensions: { EXT_meshopt_compression: { fallback: true } } },
      ],
    };
  }

  private access(place: object, { array, width, normalized, bounds }: Column): number {
    const accessor = {
      componentType: COMPONENT.get(array.constructor),
      count: array.length / width,
      type: TYPE[width],
      ...(normalized && { normalized }),
      ...(bounds && boundsOf(array, width)),
    };
    this.accessors.push(Object.assign(place, accessor));
    return this.accessors.length - 1;
  }

  private rows(bytes: Uint8Array, stride: number, filter?: Filter): number {
    const count = bytes.length / stride;
    const packed = MeshoptEncoder.encodeGltfBuffer(bytes, count, stride, 'ATTRIBUTES');
    return this.view(packed, { byteStride: stride, count, mode: 'ATTRIBUTES', ...(filter && { filter }) });
  }

  private view(packed: Uint8Array, how: { byteStride: number; count: number; mode: string }): number {
    const byteLength = how.byteStride * how.count;
    this.bufferViews.push({
      buffer: 1,
      byteOffset: this.unpacked,
      byteLength,
      extensions: {
        EXT_meshopt_compression: { buffer: 0, byteOffset: this.packed, byteLength: packed.length, ...how },
      },
    });
    this.pieces.push(packed);
    this.packed += padded(packed.length);
    this.unpacked += padded(byteLength);
    return this.bufferViews.length - 1;
  }
}

/** Puts pieces behind one another, each at a multiple of four bytes. */
function join(pieces: readonly Uint8Array[]): Uint8Array {
  const block = new Uint8Array(pieces.reduce((length, piece) => length + padded(piece.length), 0));
  let at = 0;
  for (const piece of pieces) {
    block.set(piece, at);
    at += padded(piece.length);
  }
  return block;
}

export const padded = (length: number): number => Math.ceil(length / 4) * 4;

export const bytesOf = (array: Numbers): Uint8Array =>
  new Uint8Array(array.buffer, array.byteOffset, array.byteLength);

/** Rows of a compressed column begin at multiples of four bytes. */
function padRows(array: Numbers, width: number): { bytes: Uint8Array; stride: number } {
  const row = width * array.BYTES_PER_ELEMENT;
  const stride = padded(row);
  const bytes = bytesOf(array);
  if (stride === row) return { bytes, stride };
  const rows = new Uint8Array((bytes.length / row) * stride);
  for (let at = 0; at * row < bytes.length; at++)
    rows.set(bytes.subarray(at * row, (at + 1) * row), at * stride);
  return { bytes: rows, stride };
}

function boundsOf(array: Numbers, width: number): { min: number[]; max: number[] } {
  const min = Array<number>(width).fill(Number.POSITIVE_INFINITY);
  const max = Array<number>(width).fill(Number.NEGATIVE_INFINITY);
  for (let at = 0; at < array.length; at++) {
    min[at % width] = Math.min(min[at % width]!, array[at]!);
    max[at % width] = Math.max(max[at % width]!, array[at]!);
  }
  return { min, max };
}
