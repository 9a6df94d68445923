import { type Object3D, Vector3 } from 'three';
import { getScripts } from '../../../../engine/script/life.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { toStagePoint } from '../../../../engine/world/view.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { Copter } from '../../play/air/Copter.ts';
import { Missile } from '../../play/air/Missile.ts';
import { Player } from '../../play/hand/Player.ts';
import { RopeEvent } from '../../play/hook/RopeEvent.ts';
import { Weapon } from '../../play/hook/Weapon.ts';
import { LevelManager } from '../../play/level/LevelManager.ts';
import { roster } from '../../play/level/roster.ts';
import { Man } from '../../play/person/Man.ts';
import type { GameObject } from '../../play/prop/GameObject.ts';
import { BLAST } from '../../play/rules.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';

/** Somebody who plays: called every so many seconds, he does one thing. */
export interface Tester {
  /** Seconds between two things that he does. */
  pace: number;
  act(): void;
}

/** He only looks on. */
export const idle: Tester = { pace: 1, act: () => {} };

/** He taps and swipes anywhere, without looking. */
export const blind: Tester = {
  pace: 0.6,
  act() {
    const { width, height } = stage;
    if (Math.random() < 0.5) tap({ x: Math.random() * width, y: (0.25 + Math.random() * 0.45) * height });
    else swipe(between(-300, 300), between(-300, 300));
  },
};

/** A child: slow, a little off, takes whoever comes first and always pulls. */
export const clumsy: Tester = {
  pace: 1.5,
  act() {
    if (holds()) swipe(0, 250);
    else if (roster.enemies.length > 0) {
      const { x, y } = seen(any(roster.enemies));
      tap({ x: x + between(-30, 30), y: y + between(-30, 30) });
    }
  },
};

/** He sees what comes, uses barrels, and spares friends. */
export const good: Tester = {
  pace: 0.7,
  act() {
    if (holds()) {
      swipe(0, 250);
      return;
    }
    const target = threat() ?? barrel() ?? nearest(roster.enemies.filter(({ isHit }) => !isHit));
    if (target) tap(seen(target));
  },
};

const between = (least: number, most: number) => least + Math.random() * (most - least);
const any = <Item>(list: readonly Item[]): Item => list[Math.floor(Math.random() * list.length)]!;
const tap = (at: { x: number; y: number }) => MesManager.event(ESceneEvent.FiringWeapons, at);
const swipe = (right: number, down: number) =>
  MesManager.event(ESceneEvent.DragWeapons, new Vector3(-right, -down, 10));

const holds = () =>
  getScripts(Player.instance.owner, Weapon).some(({ RopeState }) => RopeState === RopeEvent.Hit_Target);

/** Where somebody aims who wants to hit a thing in its middle. */
function seen(thing: GameObject): { x: number; y: number } {
  const point = placeOf(thing);
  if (!(thing instanceof Copter) && !(thing instanceof Missile)) point.y += 0.8;
  return toStagePoint(GlobalD3Environment.Camera, point);
}

const placeOf = ({ owner }: { owner: Object3D }) => owner.getWorldPosition(new Vector3());

const nearest = <Thing extends GameObject>(things: readonly Thing[]): Thing | undefined =>
  [...things].sort((one, other) => placeOf(one).length() - placeOf(other).length())[0];

/** What will be here soon: rockets and darts first, then whoever comes close. */
function threat(): GameObject | undefined {
  const flying: Missile[] = [];
  LevelManager.level?.node?.traverse((node) => {
    flying.push(...getScripts(node, Missile).filter(({ isHit, timer }) => !isHit && timer > 0));
  });
  return (
    nearest(flying) ??
    nearest(
      roster.enemies.filter(
        (villain) => villain instanceof Man && !villain.isHit && placeOf(villain).length() < 8,
      ),
    )
  );
}

/** A barrel that takes two or more villains along, and no friend. */
function barrel(): GameObject | undefined {
  return roster.barrels.find((one) => {
    if (one.destroyed) return false;
    const near = (other: GameObject) => placeOf(one).distanceTo(placeOf(other)) < BLAST.distance;
    const friends = roster.friends.filter((friend) => !friend.isDispose);
    return roster.enemies.filter(near).length > 1 && !friends.some(near);
  });
}
