import type { Object3D } from 'three';
import { lookAgain, placeOf } from './places.ts';
import type { Shape } from './Shape.ts';

/** Something in the world that can be touched. */
export interface Solid {
  readonly node: Object3D;
  readonly shape: Shape;
  /** Lets others through and reports them. */
  trigger: boolean;
  /** Goes about and meets others. What only stands there is met. */
  moves: boolean;
}

/** Everything that can be touched now. */
export const solids = new Map<Solid, { version: number }>();

/** Brings all solids to where their nodes are. */
export function settleSolids(): void {
  lookAgain();
  for (const [solid, known] of solids) settle(solid, known);
}

export function addSolid(solid: Solid): void {
  solids.set(solid, { version: -1 });
}

/** Brings one solid to where its node is, after the node was moved. */
export function settleSolid(solid: Solid): void {
  lookAgain();
  settle(solid, solids.get(solid)!);
}

function settle({ node, shape }: Solid, known: { version: number }): void {
  const { matrix, version } = placeOf(node);
  if (version === known.version) return;
  known.version = version;
  shape.place(matrix);
}
