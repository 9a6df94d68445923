import { Vector3 } from 'three';
import { OBB } from 'three/addons/math/OBB.js';
import { guarded } from '../../guard.ts';
import { getScripts } from '../../script/life.ts';
import { clock, TICK } from '../../time/Clock.ts';
import { Script3D } from '../Script3D.ts';
import { BoxShape } from './BoxShape.ts';
import { CapsuleShape } from './CapsuleShape.ts';
import { MeshShape } from './MeshShape.ts';
import type { Push, Shape } from './Shape.ts';
import { carriers, dropSolid, type Solid, settleSolids, solids } from './solids.ts';

/** Whoever goes by itself, once a tick. */
export const walkers = new Set<{ step(share: number): void }>();

let stepBodies = (_share: number): void => {};

/** Says how bodies are moved, after the walkers. Only games that throw things about need it. */
export function moveBodies(step: (share: number) => void): void {
  stepBodies = step;
}

clock.every('physics', (delta) => {
  if (solids.size === 0 && carriers.size === 0) return;
  settleSolids();
  // Whoever comes while they walk has no place yet, and begins in the next tick.
  for (const walker of [...walkers]) walker.step(delta / TICK);
  stepBodies(delta / TICK);
  meet();
});

/** For each solid that goes about: the triggers it is in, or what is in it when it is one itself. */
const met = new Map<Solid, Set<Solid>>();

/** Reports who has come into a trigger or left one: first all who left, then all who came. */
function meet(): void {
  const meetings: [Solid, Solid][] = [];
  for (const mover of solids.keys()) {
    if (!goesAbout(mover)) continue;
    const before = met.get(mover);
    const now = new Set<Solid>();
    for (const other of solids.keys()) {
      if (other === mover || !(mover.trigger || other.trigger)) continue;
      // Two that move are met once.
      if (goesAbout(other) && met.get(other)?.has(mover)) continue;
      if (mover.shape.bounds.intersectsBox(other.shape.bounds) && overlap(mover, other)) now.add(other);
    }
    for (const other of before ?? []) if (!now.has(other)) part(mover, other);
    for (const other of now) if (!before?.has(other)) meetings.push([mover, other]);
  }
  for (const [mover, other] of meetings) {
    // What was told before may have taken one of them away.
    if (!solids.has(mover) || !solids.has(other) || met.get(other)?.has(mover)) continue;
    if (!met.has(mover)) met.set(mover, new Set());
    met.get(mover)!.add(other);
    tell(mover, other, 'onTriggerEnter');
  }
}

const goesAbout = ({ moves, carrier }: Solid): boolean => moves || carrier !== undefined;

/** Takes a solid out of the world. Whoever touched it hears at once that it has left. */
export function removeSolid(solid: Solid): void {
  dropSolid(solid);
  forget(solid);
}

/** Ends all meetings of a solid. */
export function forget(solid: Solid): void {
  for (const other of [...(met.get(solid) ?? [])]) part(solid, other);
  for (const [mover, others] of [...met]) if (others.has(solid)) part(mover, solid);
}

function part(mover: Solid, other: Solid): void {
  const others = met.get(mover);
  if (!others?.delete(other)) return;
  if (others.size === 0) met.delete(mover);
  tell(mover, other, 'onTriggerExit');
}

export function tell(
  one: Solid,
  other: Solid,
  what: 'onTriggerEnter' | 'onTriggerExit' | 'onCollisionEnter',
): void {
  for (const [hearer, met] of [
    [one.node, other.node],
    [other.node, one.node],
  ] as const) {
    for (const script of getScripts(hearer, Script3D)) if (script.enabled) guarded(() => script[what](met));
  }
}

function overlap({ trigger: isTrigger, shape: one }: Solid, { trigger, shape: other }: Solid): boolean {
  // The triangles of a trigger are only its skin; it takes up the room between them.
  if ((isTrigger && one instanceof MeshShape) || (trigger && other instanceof MeshShape)) return true;
  if (one instanceof CapsuleShape) return holdsPart(other, one);
  if (other instanceof CapsuleShape) return holdsPart(one, other);
  return boxOf(one, boxA).intersectsOBB(boxOf(other, boxB));
}

/** Looks for balls, along a capsule, that touch the other shape. */
function holdsPart(shape: Shape, { core, radius }: CapsuleShape): boolean {
  const steps = Math.ceil(core.distance() / radius);
  for (let step = 0; step <= steps; step++) {
    shape.push(core.at(steps > 0 ? step / steps : 0, ball), radius, push);
    if (push.depth > 0) return true;
  }
  return false;
}

/** Whatever isn't a box counts as the one round it. */
function boxOf(shape: Shape, box: OBB): OBB {
  if (shape instanceof BoxShape) {
    const [x, y, z] = shape.frame.axes;
    box.center.copy(shape.frame.middle);
    box.halfSize.copy(shape.half);
    box.rotation.set(x.x, y.x, z.x, x.y, y.y, z.y, x.z, y.z, z.z);
  } else box.fromBox3(shape.bounds);
  return box;
}

const push: Push = { depth: 0, normal: new Vector3() };
const ball = new Vector3();
const boxA = new OBB();
const boxB = new OBB();
