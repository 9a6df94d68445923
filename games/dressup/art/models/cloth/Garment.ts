import type { Shape, Skin } from '../../../../../tools/art/shape/Shape.ts';

/** Something by the direction on a garment (degrees, 0 to the front), or by direction and height. */
export type Curve = (angle: number) => number;
export type Fold = (angle: number, y: number) => number;

/** An oval ring round the body: height, half width, half depth, and how far it lies to the front. */
export type Oval = readonly [y: number, rx: number, rz: number, z?: number];

/** One sheet of cloth, in centimetres on the body. */
export interface Part {
  /** From top to bottom. */
  rings: Oval[];
  /** Heights of its upper border and its hem. */
  edge: Curve;
  hem: Curve;
  /** Pushes the cloth out or in. */
  fold?: Fold;
  skin?: Skin;
  levels?: number;
  columns?: number;
  shadeAt?: Fold;
}

/** Which part of its picture a garment wears; as the game's table has it, in centimetres on the stand. */
export interface Table {
  top: number;
  height: number;
  type: 0 | 1;
  uvTop: number;
  uvRows: number;
  /** How much lower the stand holds it than the body. */
  lift: number;
}

/** A garment: what is painted, and what never is. */
export interface Garment {
  parts: Part[];
  /** Painted solids: sleeves, straps. */
  solids?: (shape: Shape) => void;
  trims: (shape: Shape, parts: [Part, ...Part[]]) => void;
  /** What is worn with it, where it doesn't cover all. */
  with?: 'trousers' | 'leggings' | 'skirt' | 'tee';
}
