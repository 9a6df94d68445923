import { Vector3 } from 'three';
import { barrelsLeft, roster } from '../level/roster.ts';
import type { Explosive } from '../prop/Explosive.ts';
import type { GameObject } from '../prop/GameObject.ts';
import { BLAST } from '../rules.ts';

/** How wide somebody is, and how far before or behind him others are swept away as he flies, in units. */
const WIDE = 0.7;
const DEEP = 0.9;
/** With what he brings down he touches barrels that are farther before or behind him, too. */
const TOUCHES = 1.9;
/** So much farther than it reaches a blast strikes friends, who walk on, and barrels, by what it hurls at them. */
const FARTHER = { friend: 0.2, barrel: 0.6 };

/** Drawn from one place to another, somebody would sweep a friend away, or set off a barrel that strikes one. */
export function endangersFriend(from: Vector3, to: Vector3): boolean {
  const way = flat(to.clone().sub(from));
  const far = way.length();
  way.normalize();
  const isInWay = (thing: GameObject, deep: number) => {
    const there = flat(placeOf(thing).sub(from));
    // Whatever stands right beside him counts, too, though he leaves it behind.
    const ahead = there.dot(way);
    return there.cross(way).length() < deep && ahead > -WIDE && ahead < far + WIDE;
  };
  const barrels = barrelsLeft();
  return (
    friendsLeft().some((friend) => isInWay(friend, DEEP)) ||
    barrels.some((barrel) => isInWay(barrel, TOUCHES) && strikesFriend(barrel, barrels))
  );
}

/** By its own blast, or by that of others which it sets off. */
function strikesFriend(barrel: Explosive, barrels: readonly Explosive[]): boolean {
  const isNear = (one: GameObject, other: GameObject, more: number) =>
    placeOf(one).distanceTo(placeOf(other)) < BLAST.distance + more;
  const chain = [barrel];
  for (const each of chain)
    chain.push(...barrels.filter((next) => !chain.includes(next) && isNear(each, next, FARTHER.barrel)));
  return chain.some((each) => friendsLeft().some((friend) => isNear(each, friend, FARTHER.friend)));
}

/** Who is out comes to no more harm: the player has lost her already, and was revived. */
const friendsLeft = () => roster.friends.filter(({ isOut }) => !isOut);
const flat = (way: Vector3) => way.setY(0);
const placeOf = ({ owner }: GameObject) => owner.getWorldPosition(new Vector3());
