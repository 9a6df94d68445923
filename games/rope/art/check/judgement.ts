import { Vector3 } from 'three';
import { getScript } from '../../../../engine/script/life.ts';
import { toStagePoint } from '../../../../engine/world/view.ts';
import { pick } from '../../play/hook/pick.ts';
import { barrelsLeft, roster, type Villain } from '../../play/level/roster.ts';
import { Man } from '../../play/person/Man.ts';
import { GameObject } from '../../play/prop/GameObject.ts';
import { BLAST, THROW, WALKER } from '../../play/rules.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';
import { middleOf } from '../../scene/middleOf.ts';
import { isInPicture } from './sight.ts';

// How somebody thinks who looks before he taps.

/** A point of the stage. */
export interface Spot {
  x: number;
  y: number;
}
type Swipe = [right: number, down: number];

/** Darts and rockets are knocked away when they are so near, in world units. */
const NEAR = 13;
/** A friend is spared when a blast or a flight misses her by so much. */
const SPARE = 0.4;
/** And when whoever is pulled passes her this far to the side. */
const PASSES = 1.3;
/** Whoever hangs this near to her brushes her, whatever the way he is thrown. */
const BRUSHES = 0.7;

const placeOf = ({ owner }: GameObject) => owner.getWorldPosition(new Vector3());
const apart = (a: Vector3, b: Vector3) => Math.hypot(a.x - b.x, a.z - b.z);
/** Somebody plays as if these weren't there. */
export const leftAlone = new Set<Villain>();
const free = () => roster.enemies.filter((each) => !each.isHit && !each.isDispose && !leftAlone.has(each));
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

/** The barrel that takes most villains along, two at least, and no friend. */
function barrel(): Spot | undefined {
  const hitsOf = (one: GameObject) => {
    const chain = chainOf(one);
    const strikes = (thing: GameObject, far: number) => chain.some((at) => apart(placeOf(thing), at) < far);
    if (roster.friends.some((friend) => strikes(friend, BLAST.distance + SPARE))) return 0;
    return free().filter((each) => strikes(each, BLAST.distance - SPARE)).length;
  };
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
      if (hangs && free().some(isBelow) && isOpen(thing, height)) return inSight(thing, height);
    }
  return undefined;
}

/** Whoever will be here first, if a hook can reach him; else whatever hides him. */
function villain(): Spot | undefined {
  const urgency = (each: Villain) => (each instanceof Man ? placeOf(each).length() - WALKER.strikes : 9);
  const all = visible().sort((a, b) => urgency(a) - urgency(b));
  for (const each of all)
    for (const height of [0.9, 1.4, 0.4]) if (isOpen(each, height)) return inSight(each, height);
  const hidden = all.find((each) => {
    const { target } = pick(inSight(each));
    return target && !roster.friends.some((friend) => friend === target);
  });
  return hidden && inSight(hidden);
}

/** All who hang on the same rope: they fly together, and spread on their way. */
const boundWith = (thing: GameObject): GameObject[] => [
  thing,
  ...roster.enemies.filter((other) => other !== thing && other.isHit && other.hook === thing.hook),
];

/** Throws at whoever stands aside, or pulls; never where a friend is. He rather holds on. */
export function bestThrow(thing: GameObject): Swipe | undefined {
  const gang = boundWith(thing).map(placeOf);
  const isInWay = (friend: Vector3) =>
    gang.some((from) => friend.z < from.z + 0.5 && Math.abs(friend.x - from.x) < PASSES);
  const pulled: [score: number, way: Swipe] = [roster.friends.map(placeOf).some(isInWay) ? -1 : 1, [0, 260]];
  const [best] = [pulled, aside(thing, 1), aside(thing, -1)].sort(([a], [b]) => b - a);
  return best && best[0] >= 0 ? best[1] : undefined;
}

/** On the screen, +x is left. */
function aside(thing: GameObject, side: 1 | -1): [score: number, way: Swipe] {
  const from = placeOf(thing);
  const isOnWay = (other: GameObject) => {
    const { x, z } = placeOf(other).sub(from);
    return x * side > THROW.steersNear && x * side < 4.5 && Math.abs(z) < THROW.steersDeep;
  };
  const hits = free().filter((other) => other !== thing && isOnWay(other)).length;
  const barrels = barrelsLeft().filter(isOnWay);
  const gang = boundWith(thing).map(placeOf);
  const strikesFriend = roster.friends.map(placeOf).some((friend) => {
    const isNearBarrel = barrels.some((one) => apart(friend, placeOf(one)) < BLAST.distance + SPARE);
    const isHit = gang.some(({ x, z }) => {
      const ahead = (friend.x - x) * side;
      return ahead > -BRUSHES && ahead < 5 && Math.abs(friend.z - z) < 1.6;
    });
    return isNearBarrel || isHit;
  });
  const score = strikesFriend ? -1 : hits + barrels.length > 0 ? 2 + hits + barrels.length : 0;
  return [score, [-side * 300, 20]];
}
