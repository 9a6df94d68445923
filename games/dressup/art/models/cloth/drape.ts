import { mix, smooth } from '../../../../../tools/art/shape/colors.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { curve, RAD, type Steps, spline } from '../numbers.ts';
import type { Curve, Fold, Oval, Part, Table } from './Garment.ts';

// Cloth that can be painted. The game finds the column of its picture from the direction in which the surface looks,
// and the row from the height: so every garment is a stack of smooth convex ovals whose columns are directions.

export const COLUMNS = 64;
/** Pixels of a garment's picture, across and down. */
const PICTURE = 512;

/** The size of an oval, and how far it lies to the front. */
interface Size {
  rx: number;
  rz: number;
  z: number;
}

/** Where an oval looks towards an angle. */
export function ringPoint({ rx, rz, z }: Size, angle: number): [x: number, z: number] {
  const [across, ahead] = [Math.sin(angle * RAD), Math.cos(angle * RAD)];
  const reach = Math.hypot(rx * across, rz * ahead);
  return [(rx * rx * across) / reach, (rz * rz * ahead) / reach + z];
}

/** The place in the picture for a direction and a height on the stand, as the game reckons it. */
function pictureAt(garment: Table, angle: number, y: number): [u: number, v: number] {
  const { top, height, type, uvTop, uvRows } = garment;
  const turned = (((angle + 90) % 360) + 360) % 360;
  const row = ((top - y) / height) * uvRows + uvTop;
  if (type === 0) return [turned / 360, row / PICTURE];
  const isBack = turned > 180;
  return [(turned % 180) / 180, (row + (isBack ? uvRows + uvTop : 0)) / PICTURE];
}

/** The size between the given ovals, by height. */
export function profile(rings: readonly Oval[]): (y: number) => Size {
  const upwards = [...rings].reverse();
  const column = (part: 1 | 2 | 3) => upwards.map((ring): [number, number] => [ring[0], ring[part] ?? 0]);
  const [rx, rz, z] = [column(1), column(2), column(3)];
  return (y) => ({ rx: spline(rx, y), rz: spline(rz, y), z: spline(z, y) });
}

const NO_FOLD: Fold = () => 0;

/** The last row of a sheet is its rim: turned in and up by so much, and a little darker. */
const RIM = { inwards: 0.5, up: 0.15, light: 0.8 };
/** Degrees by which the ends of a sheet keep away from the seam: there, the picture of the next one begins. */
const SEAM = 0.001;

/**
 * Adds one sheet of cloth. The plain one is what tools feel: it has no folds, and is as high all round as where the
 * cloth is highest, so that no side takes longer to paint than the others.
 */
export function drape(shape: Shape, garment: Table, part: Part, isPlain = false): void {
  const { rings, hem, levels = 22, shadeAt, columns = COLUMNS } = part;
  const edge = isPlain ? highest(part.edge) : part.edge;
  const fold = (!isPlain && part.fold) || NO_FOLD;
  const radius = profile(rings);
  const halves = garment.type === 1 ? 2 : 1;
  const count = columns / halves;

  /** A point in a direction, so far down from the edge (0) to the hem (1). */
  const pointAt = (angle: number, down: number, isRim: boolean, seam: number) => {
    // The last column has the very place of the first.
    const around = angle === 270 ? -90 : angle;
    const y = edge(around) + (hem(around) - edge(around)) * down;
    const size = radius(y);
    const push = fold(around, y) - (isRim ? RIM.inwards : 0);
    const [x, z] = ringPoint({ rx: size.rx + push, rz: size.rz + push, z: size.z }, around);
    const light = (shadeAt?.(angle, y) ?? 1) * (isRim ? RIM.light : 1) * foldShade(fold, angle, y);
    const uv = pictureAt(garment, angle + seam, y - garment.lift);
    return shape.point(x, y + (isRim ? RIM.up : 0), z, [light, light * 0.985, light], uv);
  };

  shape.skin = part.skin;
  for (let half = 0; half < halves; half++) {
    shape.begin();
    const grid = Array.from({ length: levels + 2 }, (_, row) =>
      Array.from({ length: count + 1 }, (_, column) => {
        const angle = -90 + half * 180 + (column / count) * (360 / halves);
        const seam = column === 0 ? SEAM : column === count ? -SEAM : 0;
        return pointAt(angle, Math.min(1, row / levels), row > levels, seam);
      }),
    );
    shape.join(grid, { open: true, flip: true });
    shape.end();
  }
}

/** A border that lies as high everywhere as another one does somewhere. */
function highest(edge: Curve): Curve {
  const height = Math.max(...Array.from({ length: 181 }, (_, angle) => edge(angle)));
  return () => height;
}

/** Valleys between folds are darker than ridges. */
function foldShade(fold: Fold, angle: number, y: number): number {
  const around = (fold(angle - 9, y) + fold(angle + 9, y)) / 2;
  return 1 + Math.max(-0.2, Math.min(0.04, (fold(angle, y) - around) * 0.16));
}

/** Deep inside, where nobody looks, it lies further from the cloth: it has fewer points, and must not show through. */
const LINING = { ink: '#e7b9bd', deep: '#9a5f78', gap: 0.35, deepGap: 2, levels: 10, columns: 32 };

/** What is seen inside the neck and the hem: the same sheet turned inwards, never painted. */
export function lining(shape: Shape, { rings, edge, hem, fold = NO_FOLD, skin }: Part): void {
  const radius = profile(rings);
  const { ink, deep, gap, deepGap, levels, columns } = LINING;
  shape.skin = skin;
  shape.begin();
  const grid = Array.from({ length: levels + 1 }, (_, row) =>
    Array.from({ length: columns + 1 }, (_, column) => {
      const angle = -90 + (column / columns) * 360;
      const share = row / levels;
      const y = edge(angle) - 0.1 + (hem(angle) + 0.2 - edge(angle)) * share;
      const size = radius(y);
      const depth = smooth(0, 0.3, share) * smooth(1, 0.75, share);
      const push = fold(angle, y) - gap - deepGap * depth;
      const [x, z] = ringPoint({ rx: size.rx + push, rz: size.rz + push, z: size.z }, angle);
      return shape.point(x, y, z, mix(ink, deep, depth));
    }),
  );
  shape.join(grid, { open: true });
  shape.end();
}

/** Gives solids that were added to painted cloth (sleeves, straps) their places in the picture by the same rule. */
export function paintSolids(shape: Shape, garment: Table, firstPoint: number, firstIndex: number): void {
  for (let point = firstPoint; point < shape.points; point++) {
    const angle = Math.atan2(shape.normals[point * 3]!, shape.normals[point * 3 + 2]!) / RAD;
    const [u, v] = pictureAt(garment, angle, shape.positions[point * 3 + 1]! - garment.lift);
    shape.uvs.splice(point * 2, 2, u, v);
  }
  // Triangles across the picture's edge have points of their own; the picture repeats sideways.
  for (let at = firstIndex; at < shape.indices.length; at += 3) {
    const corners = shape.indices.slice(at, at + 3);
    const places = corners.map((corner) => shape.uvs[corner * 2]!);
    if (Math.max(...places) - Math.min(...places) < 0.5) continue;
    corners.forEach((corner, nth) => {
      if (places[nth]! > 0.5) return;
      for (const list of [shape.positions, shape.normals, shape.colors])
        list.push(...list.slice(corner * 3, corner * 3 + 3));
      shape.uvs.push(places[nth]! + 1, shape.uvs[corner * 2 + 1]!);
      if (shape.pulls.length > 0) shape.pulls.push(shape.pulls[corner]!);
      shape.indices[at + nth] = shape.points - 1;
    });
  }
}

/** Heights of a border by direction, from the front (0) to the back (180), the same on both sides. */
export const border =
  (steps: Steps): Curve =>
  (angle) =>
    curve(steps, Math.abs(((((angle + 180) % 360) + 360) % 360) - 180));
