import type { Object3D } from 'three';
import { guarded } from '../../guard.ts';
import { getScripts } from '../../script/life.ts';
import { clock, TICK } from '../../time/Clock.ts';
import { Script3D } from '../Script3D.ts';
import { Crowd, goesAbout } from './Crowd.ts';
import { overlap } from './overlap.ts';
import { dropSolid, findCarriers, type Solid, settleSolids, solids, UNSEEN } from './solids.ts';

/** Whoever goes by itself, once a tick. */
export const walkers = new Set<{ step(share: number): void }>();

let stepBodies = (_share: number): void => {};

/** Says how bodies are moved, after the walkers. Only games that throw things about need it. */
export function moveBodies(step: (share: number) => void): void {
  stepBodies = step;
}

clock.every('physics', (delta) => {
  settleSolids();
  findCarriers();
  // Whoever comes while they walk has no place yet, and begins in the next tick.
  for (const walker of [...walkers]) walker.step(delta / TICK);
  stepBodies(delta / TICK);
  meet();
});

/** For each solid the triggers it is in, and for each trigger what is in it. */
const met = new Map<Solid, Set<Solid>>();
const areMet = (one: Solid, other: Solid): boolean => met.get(one)?.has(other) ?? false;

const crowd = new Crowd();

/** Reports who has come into a trigger or left one: first all who left, then all who came. */
function meet(): void {
  crowd.gather();
  const left: [Solid, Solid][] = [];
  const came: [Solid, Solid][] = [];
  for (const one of crowd.moved) {
    for (const other of met.get(one) ?? []) if (!overlap(one, other)) left.push([one, other]);
  }
  crowd.pairs((one, other) => {
    if (!areMet(one, other) && overlap(one, other)) came.push([one, other]);
  });
  const areas = new Set(crowd.moved.filter((solid) => solid.trigger && goesAbout(solid) && isNew(solid)));
  for (const solid of crowd.moved) solids.get(solid)!.seen = solids.get(solid)!.version;
  for (const [one, other] of left) part(one, other);
  for (const [one, other] of came) {
    // What was told before may have taken one of them away. Yet an area that has just been switched on
    // hears of all that it covers, even if its first report switches it off again.
    if (solids.has(one) && solids.has(other)) join(one, other);
    else if (areas.has(one) || areas.has(other)) {
      tell(one, other, 'onTriggerEnter');
      tell(one, other, 'onTriggerExit');
    }
  }
}

const isNew = (solid: Solid): boolean => solids.get(solid)!.seen === UNSEEN;

/** Takes a solid out of the world. Whoever touched it hears at once that it has left. */
export function removeSolid(solid: Solid): void {
  dropSolid(solid);
  forget(solid);
}

/** Ends all meetings of a solid. It is looked at as if it had just come. */
export function forget(solid: Solid): void {
  const known = solids.get(solid);
  if (known) known.seen = UNSEEN;
  for (const other of [...(met.get(solid) ?? [])]) part(solid, other);
}

function join(one: Solid, other: Solid): void {
  for (const [solid, partner] of [
    [one, other],
    [other, one],
  ] as const) {
    const partners = met.get(solid);
    if (partners) partners.add(partner);
    else met.set(solid, new Set([partner]));
  }
  tell(one, other, 'onTriggerEnter');
}

function part(one: Solid, other: Solid): void {
  if (!areMet(one, other)) return;
  for (const [solid, partner] of [
    [one, other],
    [other, one],
  ] as const) {
    const partners = met.get(solid)!;
    partners.delete(partner);
    if (partners.size === 0) met.delete(solid);
  }
  tell(one, other, 'onTriggerExit');
}

/** Tells the scripts of both nodes, and those of the bodies that carry them. */
export function tell(
  one: Solid,
  other: Solid,
  what: 'onTriggerEnter' | 'onTriggerExit' | 'onCollisionEnter',
): void {
  for (const [hearer, partner] of [
    [one, other],
    [other, one],
  ] as const) {
    const { node, carrier } = hearer;
    call(node, partner.node, what);
    if (carrier && carrier.owner !== node) call(carrier.owner, partner.node, what);
  }
}

function call(node: Object3D, partner: Object3D, what: Parameters<typeof tell>[2]): void {
  for (const script of getScripts(node, Script3D)) if (script.enabled) guarded(() => script[what](partner));
}
