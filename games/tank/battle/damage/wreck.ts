import { type Object3D, Vector3 } from 'three';
import { Body } from '../../../../engine/bodies/Body.ts';
import { getScript, getScripts, setActive } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { Collider } from '../../../../engine/world/Collider.ts';
import { copyNode } from '../../../../engine/world/copy.ts';
import { comeOff } from '../../world/Whole.ts';
import { vanishLater } from '../effects.ts';
import { partNamed } from '../find.ts';
import { between, toEitherSide } from '../random.ts';
import { APART, BLOWN } from '../rules.ts';
import { placeOf, towards } from '../space.ts';

/** How wrecks and loose pieces are thrown. Forces act for a tick on pieces of mass 1. */
export interface Throw {
  /** Turns it by up to this much about each axis. */
  torque: number;
  /** Pushes it aside by up to this much. */
  spread: number;
  /** Lifts it by this much or a little more. */
  lift: number;
  /** Where the blow drives it. */
  direction?: Vector3;
  /** It is driven and spread; otherwise a direction leaves nothing to chance. */
  isDirected?: boolean;
  /** How strongly it is driven. */
  drive?: number;
  /** Heavy things fly less far, and tip instead of spinning. */
  mass?: number;
}

/** A lift varies by up to this much. */
const MORE_LIFT = 200;
/** How much of the blow's direction pieces take along: with chance, and without. */
const DRIVE = 50;
const FULL_DRIVE = 100;
/**
 * Radians per second for each unit of torque, whatever the piece's shape: a turret spins through the air as
 * a spring does.
 */
const SPIN = 0.3;
/** Pieces hang below one another, this many levels deep at most. */
const DEEPEST = 5;

/** The loose pieces of a unit, below its "base" or, in helicopters, below "vertolet 1 2". */
export function getNpcChip(unit: Object3D): Object3D[] | undefined {
  const root = partNamed(unit, 'base') ?? partNamed(unit, 'vertolet 1 2');
  return root ? piecesBelow(root, DEEPEST) : undefined;
}

function piecesBelow(node: Object3D, levels: number): Object3D[] {
  if (levels === 0) return [];
  return node.children.flatMap((child) => [
    ...(getScript(child, Body) ? [child] : []),
    ...piecesBelow(child, levels - 1),
  ]);
}

/** Throws pieces into the air. */
export function bombEffect(pieces: readonly Object3D[], thrown: Throw): void {
  const places = pieces.map((piece) => placeOf(piece));
  const middle = places.reduce((sum, place) => sum.add(place), new Vector3()).divideScalar(places.length);
  pieces.forEach((piece, at) => {
    const body = getScript(piece, Body);
    if (!body) return;
    comeOff(piece);
    body.wake();
    body.kinematic = false;
    throwBody(body, thrown);
    if (pieces.length > 1) body.applyForce(towards(middle, places[at]!).setY(0).multiplyScalar(APART));
  });
}

function throwBody(
  body: Body,
  { torque, spread, lift, direction, isDirected, drive, mass = 1 }: Throw,
): void {
  const aside = direction && !isDirected ? 0 : spread;
  force.set(toEitherSide(aside), between(lift, lift + MORE_LIFT), toEitherSide(aside));
  if (direction) {
    const driven = drive ?? (isDirected ? DRIVE : FULL_DRIVE);
    force.add(push.set(direction.x, 0, direction.z).multiplyScalar(driven));
  }
  body.mass = mass;
  body.applyForce(force);
  body.spin.set(toEitherSide(torque), toEitherSide(torque), toEitherSide(torque));
  body.spin.multiplyScalar(SPIN / mass ** 2);
}

/** Lets pieces hit the floor and each other. Until then they pass through everything, or they would jam. */
export function dropEffect(pieces: readonly Object3D[]): void {
  for (const piece of pieces) if (getScript(piece, Body)) makeSolid(piece);
}

function makeSolid(piece: Object3D): void {
  for (const collider of getScripts(piece, Collider)) collider.trigger = false;
  for (const child of piece.children) if (!getScript(child, Body)) makeSolid(child);
}

interface Flight extends Partial<Throw> {
  /** Milliseconds until they hit things, and until they are gone. */
  solidAfter: number;
  goneAfter?: number;
}

/** Throws pieces that lie about for a while and then go. */
export function blowAway(pieces: readonly Object3D[], flight: Flight): void {
  const { solidAfter, goneAfter = 4000, ...thrown } = flight;
  bombEffect(pieces, { ...BLOWN, ...thrown });
  for (const piece of pieces) {
    timers.once(solidAfter, piece, dropEffect, [piece]);
    vanishLater(piece, goneAfter);
  }
}

/** A piece of the boss flies off: a copy of it, since he needs his own for the next hit. */
export function knockOff(ground: Object3D, piece: Object3D, thrown: Partial<Flight> = {}): void {
  comeOff(piece);
  const copy = copyNode(piece);
  ground.attach(copy);
  piece.updateWorldMatrix(true, false);
  piece.matrixWorld.decompose(copy.position, copy.quaternion, copy.scale);
  setActive(piece, false);
  blowAway([copy], { solidAfter: 300, ...thrown });
}

const force = new Vector3();
const push = new Vector3();
