import type { Object3D } from 'three';
import { clock } from '../../time/Clock.ts';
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
  readonly owner: Object3D;
  /** Moved by its game alone. */
  readonly kinematic: boolean;
}

export const carriers = new Map<Object3D, Carrier>();

/** What is known of a solid's place. */
interface Known {
  /** Grows whenever it has moved. */
  version: number;
  /** The version with which it last met others. */
  seen: number;
}

/** It has met nobody yet. */
export const UNSEEN = -1;
/** It has met others as something else than it is now. */
const CHANGED = 0;

/** Everything that can be touched now. */
export const solids = new Map<Solid, Known>();

/** The tick in which all were brought to their places last, and those who came since. */
let settledIn = -1;
const newcomers = new Set<Solid>();

/** Brings all solids to where their nodes are. */
export function settleSolids(): void {
  lookAgain();
  for (const [solid, known] of solids) settle(solid, known);
  settledIn = clock.frame;
  newcomers.clear();
}

/** Does so once a tick. Whoever has come since is placed, whoever has moved since is not. */
export function placeSolids(): void {
  if (settledIn !== clock.frame) settleSolids();
  if (newcomers.size === 0) return;
  lookAgain();
  for (const solid of newcomers) settle(solid, solids.get(solid)!);
  newcomers.clear();
}

export function addSolid(solid: Solid): void {
  solids.set(solid, { version: -1, seen: UNSEEN });
  newcomers.add(solid);
}

/** Gives a solid another shape, where it stands. */
export function reshape(solid: Solid, shape: Shape): void {
  solid.shape = shape;
  solids.set(solid, { version: -1, seen: CHANGED });
  newcomers.add(solid);
}

export function dropSolid(solid: Solid): void {
  solids.delete(solid);
  newcomers.delete(solid);
}

/** Brings one solid to where its node is, after the node was moved. */
export function settleSolid(solid: Solid): void {
  lookAgain();
  settle(solid, solids.get(solid)!);
}

function settle(solid: Solid, known: Known): void {
  const { node, shape } = solid;
  const { matrix, version } = placeOf(node);
  if (version === known.version) return;
  known.version = version;
  shape.place(matrix);
}

/** Finds out who hangs on which body. */
export function findCarriers(): void {
  for (const solid of solids.keys()) solid.carrier = carrierOf(solid.node);
}

function carrierOf(node: Object3D): Carrier | undefined {
  if (carriers.size === 0) return undefined;
  for (let at: Object3D | null = node; at; at = at.parent) {
    const carrier = carriers.get(at);
    if (carrier) return carrier;
  }
  return undefined;
}
