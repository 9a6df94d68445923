import { MeshoptEncoder } from 'meshoptimizer';
import type { BufferAttribute, BufferGeometry, InterleavedBufferAttribute } from 'three';
import { bytesOf, type Numbers, type Packer } from './Packer.ts';
import { thin } from './thin.ts';

type Attribute = BufferAttribute | InterleavedBufferAttribute;

/** Steps between the middle of a mesh and its edge: 20 units of floor are exact to half a millimetre. */
const STEPS = 2 ** 15;
/** Figures are small, and skin that bends hides more. Who is seen from near asks for finer steps in `userData.steps`. */
const FIGURE_STEPS = 2 ** 12;

/** What a geometry may say in its `userData`. */
interface Wishes {
  steps?: number;
  /** Who is never near needs fewer triangles: his surface may move by this share of his size. */
  thin?: number;
}

const WHOLE = { start: 0, count: Number.POSITIVE_INFINITY };

interface Column {
  name: string;
  /** All numbers are multiples of it, and it is a power of two. */
  step?: number;
  array: Numbers;
  width: 2 | 3 | 4;
  normalized?: boolean;
}

/**
 * Writes a geometry, or one group of its triangles, as a glTF primitive: vertices that are alike become
 * one, and numbers get small.
 */
export function packGeometry(geometry: BufferGeometry, packer: Packer, group = WHOLE): object {
  const columns = columnsOf(geometry);
  const count = geometry.attributes.position!.count;
  const corners = geometry.index
    ? Uint32Array.from(geometry.index.array)
    : Uint32Array.from({ length: count }, (_, at) => at);
  const wanted = corners.subarray(group.start, Math.min(group.start + group.count, corners.length));
  const { thin } = geometry.userData as Wishes;
  const { order, triangles } = arrange(columns, count, wanted, thin);
  const attributes = columns.map((column): [string, number] => [column.name, pack(column, order, packer)]);
  return {
    attributes: Object.fromEntries(attributes),
    indices: packer.triangles(triangles, order.length),
  };
}

function columnsOf(geometry: BufferGeometry): Column[] {
  const { steps: wanted } = geometry.userData as Wishes;
  const { position, normal, uv, uv1, color, skinIndex, skinWeight } = geometry.attributes;
  if (!position) throw new Error(`The mesh "${geometry.name}" has no positions`);
  const steps = wanted ?? (skinIndex ? FIGURE_STEPS : STEPS);
  const columns: Column[] = [{ name: 'POSITION', ...snapped(position, 3, steps) }];
  if (normal) columns.push({ name: 'NORMAL', array: floats(normal, 3), width: 3 });
  if (uv) columns.push({ name: 'TEXCOORD_0', ...snapped(uv, 2, FIGURE_STEPS) });
  if (uv1) columns.push({ name: 'TEXCOORD_1', ...snapped(uv1, 2, FIGURE_STEPS) });
  if (color) columns.push({ name: 'COLOR_0', array: colors(color), width: 4, normalized: true });
  if (skinIndex && skinWeight) {
    columns.push({ name: 'JOINTS_0', array: Uint8Array.from(floats(skinIndex, 4)), width: 4 });
    columns.push({ name: 'WEIGHTS_0', array: weights(skinWeight), width: 4, normalized: true });
  }
  return columns;
}

function pack({ name, array, width, normalized, step }: Column, order: Uint32Array, packer: Packer): number {
  const rows = new (array.constructor as Float32ArrayConstructor)(order.length * width) as Numbers;
  order.forEach((from, to) => {
    rows.set(array.subarray(from * width, (from + 1) * width), to * width);
  });
  if (name === 'NORMAL') return packNormals(rows, packer);
  if (!step) return packer.column({ array: rows, width, normalized });
  const filtered = { bytes: countSteps(rows, step), stride: width * 4 };
  return packer.column({ array: rows, width, bounds: name === 'POSITION', filter: 'EXPONENTIAL', filtered });
}

function packNormals(normals: Numbers, packer: Packer): number {
  const count = normals.length / 3;
  const wide = new Float32Array(count * 4);
  for (let at = 0; at < count; at++) wide.set(normals.subarray(at * 3, at * 3 + 3), at * 4);
  const filtered = { bytes: MeshoptEncoder.encodeFilterOct(wide, count, 4, 8), stride: 4 };
  const array = new Int8Array(count * 3);
  return packer.column({ array, width: 3, normalized: true, filter: 'OCTAHEDRAL', filtered });
}

/** Rounds to steps that compression keeps exactly: edges that meet still do. */
function snapped<Width extends 2 | 3>(attribute: Attribute, width: Width, steps: number) {
  const array = floats(attribute, width);
  const reach = array.reduce((most, value) => Math.max(most, Math.abs(value)), 1e-6);
  const step = 2 ** Math.ceil(Math.log2(reach)) / steps;
  return { array: array.map((value) => Math.round(value / step) * step), width, step };
}

/** Writes each number as the decoder wants it: a whole number of steps, and the step's power of two. */
function countSteps(numbers: Numbers, step: number): Uint8Array {
  const power = Math.log2(step) << 24;
  return bytesOf(Uint32Array.from(numbers, (number) => power | (Math.round(number / step) & 0xffffff)));
}

function floats(attribute: Attribute, width: number): Float32Array {
  const array = new Float32Array(attribute.count * width);
  for (let at = 0; at < array.length; at++)
    array[at] = attribute.getComponent(Math.floor(at / width), at % width);
  return array;
}

function colors(attribute: Attribute): Uint8Array {
  const array = new Uint8Array(attribute.count * 4);
  for (let at = 0; at < array.length; at++) {
    const part = at % 4;
    const value = part < attribute.itemSize ? attribute.getComponent(Math.floor(at / 4), part) : 1;
    array[at] = Math.round(Math.min(Math.max(value, 0), 1) * 255);
  }
  return array;
}

/** Four shares of each vertex that make exactly one whole. */
function weights(attribute: Attribute): Uint8Array {
  const array = new Uint8Array(attribute.count * 4);
  for (let at = 0; at < attribute.count; at++) {
    const shares = [0, 1, 2, 3].map((part) => Math.max(attribute.getComponent(at, part), 0));
    const sum = shares.reduce((all, share) => all + share, 0) || 1;
    const bytes = shares.map((share) => Math.round((share / sum) * 255));
    const rest = 255 - bytes.reduce((all, byte) => all + byte, 0);
    bytes[bytes.indexOf(Math.max(...bytes))]! += rest;
    array.set(bytes, at * 4);
  }
  return array;
}

/** Finds vertices that are alike, and the order that draws and compresses best. */
function arrange(columns: Column[], count: number, corners: Uint32Array, share = 0) {
  const known = new Map<string, number>();
  const first: number[] = [];
  const welded = new Uint32Array(count);
  const used = new Set(corners);
  for (let at = 0; at < count; at++) {
    if (!used.has(at)) continue;
    const key = columns.map(({ array, width }) => array.subarray(at * width, (at + 1) * width).join()).join();
    let vertex = known.get(key);
    if (vertex === undefined) {
      vertex = first.length;
      known.set(key, vertex);
      first.push(at);
    }
    welded[at] = vertex;
  }
  const all = corners.map((corner) => welded[corner]!).filter(keepTriangle);
  const triangles = share > 0 ? thin(all, columns, first, share) : all;
  const [remap, length] = MeshoptEncoder.reorderMesh(triangles, true, true);
  const order = new Uint32Array(length);
  remap.forEach((to, from) => {
    if (to < length) order[to] = first[from]!;
  });
  return { order, triangles };
}

/** A triangle with two corners in one place shows nothing. */
function keepTriangle(_: number, at: number, corners: Uint32Array): boolean {
  const [a, b, c] = corners.subarray(at - (at % 3), at - (at % 3) + 3);
  return a !== b && b !== c && a !== c;
}
