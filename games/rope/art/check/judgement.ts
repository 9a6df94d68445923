import { Vector3 } from 'three';
import { getScript } from '../../../../engine/script/life.ts';
import { toStagePoint } from '../../../../engine/world/view.ts';
import { Copter } from '../../play/air/Copter.ts';
import { pick } from '../../play/hook/pick.ts';
import { barrelsLeft, roster, type Villain } from '../../play/level/roster.ts';
import { Man } from '../../play/person/Man.ts';
import { GameObject } from '../../play/prop/GameObject.ts';
import { BLAST, SETS_OFF, WALKER } from '../../play/rules.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';
import { middleOf } from '../../scene/middleOf.ts';
import { isInPicture } from './sight.ts';

// How somebody thinks who looks before he taps.

/** A point of the stage. */
export interface Spot {
  x: number;
  y: number;
}

/** Darts and rockets are knocked away when they are so near, in world units. */
const NEAR = 13;
/** A friend is spared when a blast or a flight misses her by so much. */
export const SPARE = 0.4;
/** Whoever stands this near to a barrel touches it when a rope draws him or his neighbours, in units. */
const TOUCHES = 1.9;

export const placeOf = ({ owner }: GameObject) => owner.getWorldPosition(new Vector3());
export const apart = (a: Vector3, b: Vector3) => Math.hypot(a.x - b.x, a.z - b.z);
/** Somebody plays as if these weren't there. */
export const leftAlone = new Set<Villain>();
export const free = () =>
  roster.enemies.filter((each) => !each.isHit && !each.isDispose && !leftAlone.has(each));
/** Those whom a finger can reach: others are still on their way into the picture. */
export const visible = () => free().filter((each) => isInPicture(each));

/** Where a thing is seen, so high above its foot. */
export function inSight(thing: GameObject, height = 0.9): Spot {
  const at = placeOf(thing);
  return toStagePoint(GlobalD3Environment.Camera, at.setY(at.y + height));
}

/** A hook that flies there catches it, and nothing before it. */
const isOpen = (thing: GameObject, height?: number) => pick(inSight(thing, height)).target === thing;

function named(name: string): GameObject[] {
  const all: GameObject[] = [];
  GlobalD3Environment.Scene3D.traverseVisible((node) => {
    const thing = node.name === name && getScript(node, GameObject);
    if (thing && !thing.isDispose && !thing.isHit) all.push(thing);
  });
  return all;
}

/** What to tap next. */
export const bestTarget = (): Spot | undefined => shot() ?? barrel() ?? weight() ?? villain();

function shot(): Spot | undefined {
  const far = (thing: GameObject) => placeOf(thing).length();
  const [next] = [...named('Missile'), ...named('Bullet')].sort((a, b) => far(a) - far(b));
  return next && far(next) < NEAR ? middleOf(next.owner) : undefined;
}

/** The places of a barrel and of all that it sets off. */
function chainOf(first: GameObject): Vector3[] {
  const chain = [placeOf(first)];
  for (const at of chain)
    for (const other of barrelsLeft().map(placeOf))
      if (!chain.some((each) => each.equals(other)) && at.distanceTo(other) < BLAST.distance)
        chain.push(other);
  return chain;
}

/** Whether a barrel, or one that it sets off, strikes a thing. */
const strikes = (barrel: GameObject, thing: GameObject, far: number) =>
  chainOf(barrel).some((at) => apart(placeOf(thing), at) < far);

/** A friend is so near that this barrel must not go off now. */
const isForbidden = (barrel: GameObject) =>
  roster.friends.some((friend) => strikes(barrel, friend, BLAST.distance + SPARE));

/** Whatever comes down there sets off a barrel beside a friend. */
export const endangers = (at: Vector3, reach: number) =>
  barrelsLeft().some((one) => apart(placeOf(one), at) < reach && isForbidden(one));

/** The barrel that takes most villains along, two at least, and no friend. */
function barrel(): Spot | undefined {
  const hitsOf = (one: GameObject) =>
    isForbidden(one) ? 0 : free().filter((each) => strikes(one, each, BLAST.distance - SPARE)).length;
  const [best] = barrelsLeft()
    .filter((one) => isOpen(one, 0.6))
    .map((one) => ({ one, hits: hitsOf(one) }))
    .sort((a, b) => b.hits - a.hits);
  return best && best.hits > 1 ? inSight(best.one, 0.6) : undefined;
}

/** Weights and bricks wait until somebody is below them. */
function weight(): Spot | undefined {
  for (const [name, wide, height] of [
    ['Iron', 0.6, 0.4],
    ['Plank_Plan', 1, 3],
  ] as const)
    for (const thing of named(name)) {
      const at = placeOf(thing);
      const hangs = at.y + height > 1.2;
      const isBelow = (each: Villain) => {
        const under = placeOf(each).sub(at);
        return Math.abs(under.x) < wide && Math.abs(under.z) < 0.6 && under.y < height;
      };
      if (endangers(at, SETS_OFF[name === 'Iron' ? 'weight' : 'brick'])) continue;
      if (hangs && free().some(isBelow) && isOpen(thing, height)) return inSight(thing, height);
    }
  return undefined;
}

/** Whoever will be here first, if a hook can reach him; else whatever hides him. */
function villain(): Spot | undefined {
  const urgency = (each: Villain) => (each instanceof Man ? placeOf(each).length() - WALKER.strikes : 9);
  const isTouchy = (each: Villain) =>
    endangers(placeOf(each), each instanceof Copter ? SETS_OFF.copter : TOUCHES);
  const all = visible()
    .filter((each) => !isTouchy(each))
    .sort((a, b) => urgency(a) - urgency(b));
  for (const each of all)
    for (const height of [0.9, 1.4, 0.4]) if (isOpen(each, height)) return inSight(each, height);
  const hidden = all.find((each) => {
    const { target } = pick(inSight(each));
    return target && !roster.friends.some((friend) => friend === target);
  });
  return hidden && inSight(hidden);
}
