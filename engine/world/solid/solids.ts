import type { Object3D } from 'three';
import { lookAgain, placeOf } from './places.ts';
import type { Shape } from './Shape.ts';

/** Something in the world that can be touched. */
export interface Solid {
  readonly node: Object3D;
  shape: Shape;
  /** Lets others through and reports them. */
  trigger: boolean;
  /** Goes about and meets others. What only stands there is met. */
  moves: boolean;
  /** What moves it together with others. */
  carrier?: Carrier;
}

/** The body of a node. It takes along all colliders below the node that have no nearer one. */
export interface Carrier {
  /** Moved by its game alone. */
  readonly kinematic: boolean;
}

export const carriers = new Map<Object3D, Carrier>();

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

function settle(solid: Solid, known: { version: number }): void {
  const { node, shape } = solid;
  solid.carrier = carrierOf(node);
  const { matrix, version } = placeOf(node);
  if (version === known.version) return;
  known.version = version;
  shape.place(matrix);
}

function carrierOf(node: Object3D): Carrier | undefined {
  if (carriers.size === 0) return undefined;
  for (let at: Object3D | null = node; at; at = at.parent) {
    const carrier = carriers.get(at);
    if (carrier) return carrier;
  }
  return undefined;
}
