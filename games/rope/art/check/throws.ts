import { Vector3 } from 'three';
import { Copter } from '../../play/air/Copter.ts';
import { barrelsLeft, roster } from '../../play/level/roster.ts';
import type { GameObject } from '../../play/prop/GameObject.ts';
import { BLAST, SETS_OFF, THROW } from '../../play/rules.ts';
import { apart, endangers, free, placeOf, SPARE } from './judgement.ts';

// Where somebody who looks first throws what hangs on his hook.

type Swipe = [right: number, down: number];

/** A friend is spared when whoever is pulled passes her this far to the side. */
const PASSES = 1.3;
/** Whoever hangs this near to her brushes her, whatever the way he is thrown. */
const BRUSHES = 0.7;
/** Where a copter bursts, seen from where it hung: pulled down, or flung to the side. */
const BURSTS = { pulled: -1, aside: [2.7, -3.7] } as const;

/** All who hang on the same rope: they fly together, and spread on their way. */
const boundWith = (thing: GameObject): GameObject[] => [
  thing,
  ...roster.enemies.filter((other) => other !== thing && other.isHit && other.hook === thing.hook),
];

/** Throws at whoever stands aside, or pulls; never where a friend is. He rather holds on. */
export function bestThrow(thing: GameObject): Swipe | undefined {
  if (thing instanceof Copter) return bringsDown(thing);
  const gang = boundWith(thing).map(placeOf);
  const isInWay = (friend: Vector3) =>
    gang.some((from) => friend.z < from.z + 0.5 && Math.abs(friend.x - from.x) < PASSES);
  const pulled: [score: number, way: Swipe] = [roster.friends.map(placeOf).some(isInWay) ? -1 : 1, [0, 260]];
  const [best] = [pulled, aside(thing, 1), aside(thing, -1)].sort(([a], [b]) => b - a);
  return best && best[0] >= 0 ? best[1] : undefined;
}

/** It takes villains along, and whatever barrel is left; never a friend. */
function bringsDown(copter: Copter): Swipe | undefined {
  const from = placeOf(copter);
  const [aside, nearer] = BURSTS.aside;
  const ways: [at: Vector3, way: Swipe][] = [
    [from.clone().setZ(from.z + BURSTS.pulled), [0, 260]],
    [new Vector3(from.x + aside, 0, from.z + nearer), [-300, 20]],
    [new Vector3(from.x - aside, 0, from.z + nearer), [300, 20]],
  ];
  const isNear = (at: Vector3, far: number) => (other: GameObject) => apart(placeOf(other), at) < far;
  const [best] = ways
    .filter(
      ([at]) => !roster.friends.some(isNear(at, BLAST.distance + SPARE)) && !endangers(at, SETS_OFF.copter),
    )
    .map(([at, way]) => ({ way, hits: free().filter(isNear(at, BLAST.distance - SPARE)).length }))
    .sort((one, other) => other.hits - one.hits);
  return best?.way;
}

/** On the screen, +x is left. */
function aside(thing: GameObject, side: 1 | -1): [score: number, way: Swipe] {
  const way: Swipe = [-side * 300, 20];
  const from = placeOf(thing);
  const isOnWay = (other: GameObject) => {
    const { x, z } = placeOf(other).sub(from);
    return x * side > THROW.steersNear && x * side < 4.5 && Math.abs(z) < THROW.steersDeep;
  };
  const others = free().filter((other) => other !== thing && isOnWay(other));
  const barrels = barrelsLeft().filter(isOnWay);
  // He bends his way to the first of them.
  const [first] = [...others, ...barrels]
    .map((other) => placeOf(other).sub(from))
    .sort((a, b) => (a.x - b.x) * side);
  const bends = first ? first.z / Math.abs(first.x) : 0;
  const gang = boundWith(thing).map(placeOf);
  const strikesFriend = roster.friends.map(placeOf).some((friend) => {
    const isNearBarrel = barrels.some((one) => apart(friend, placeOf(one)) < BLAST.distance + SPARE);
    const isHit = gang.some(({ x, z }) => {
      const ahead = (friend.x - x) * side;
      return ahead > -BRUSHES && ahead < 5 && Math.abs(friend.z - z - bends * Math.max(0, ahead)) < 1.6;
    });
    return isNearBarrel || isHit;
  });
  if (strikesFriend) return [-1, way];
  const hits = others.length + barrels.length;
  return [hits > 0 ? 2 + hits : 0, way];
}
