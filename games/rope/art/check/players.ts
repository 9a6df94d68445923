import { Vector3 } from 'three';
import { chance } from '../../../../engine/random.ts';
import { getScripts } from '../../../../engine/script/life.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { Player } from '../../play/hand/Player.ts';
import { RopeEvent } from '../../play/hook/RopeEvent.ts';
import { Weapon } from '../../play/hook/Weapon.ts';
import { roster } from '../../play/level/roster.ts';
import type { GameObject } from '../../play/prop/GameObject.ts';
import { bestTarget, inSight, leftAlone, type Spot, visible } from './judgement.ts';
import { shareInSight } from './sight.ts';
import { bestThrow } from './throws.ts';

/** Somebody who plays: called every so many seconds, he does one thing. */
export interface Tester {
  /** Seconds between two things that he does. The first comes after half of them. */
  pace: number;
  act(): void;
  /** He has got the magnet for this level. */
  hasMagnet?: boolean;
}

/** How often a child misses his moment. */
const DREAMS = 0.15;

/** Whoever shows less of himself is overlooked. */
const SEES = 0.3;

/** He only looks on. */
export const idle: Tester = { pace: 1, act: () => {} };

/** He taps and swipes anywhere, without looking. */
export const blind: Tester = {
  pace: 0.45,
  act() {
    const { width, height } = stage;
    const angle = chance.next() * Math.PI * 2;
    if (held()) swipe(Math.cos(angle) * 260, Math.sin(angle) * 260);
    else tap({ x: between(0.15, 0.85) * width, y: between(0.31, 0.65) * height });
  },
};

/**
 * A child: slow, a little off, dreams now and then, takes whoever is nearest, or what hides him when nobody shows
 * himself, and always pulls.
 */
export const clumsy: Tester = {
  pace: 1,
  act() {
    if (chance.next() < DREAMS) return;
    const near = visible().sort((one, other) => distance(one) - distance(other));
    const next = near.find((each) => shareInSight(each) > SEES) ?? near[0];
    if (held()) swipe(0, 250);
    else if (next) {
      const { x, y } = inSight(next);
      tap({ x: x + between(-30, 30), y: y + between(-30, 30) });
    }
  },
};

/** He looks first: uses barrels, weights and traps, throws villains at villains, and spares friends. */
export const good: Tester = {
  pace: 0.5,
  act() {
    const thing = held();
    const target = thing ? undefined : bestTarget();
    const way = thing && bestThrow(thing);
    if (target) tap(target);
    else if (way) swipe(...way);
  },
};

/** The same for somebody who has played for weeks, and for one who takes his time. */
export const quick: Tester = { ...good, pace: 0.3 };
export const calm: Tester = { ...good, pace: 1 };

/** He knows one gesture, and makes it again and again: a tap at one height of the road, and one swipe. */
export function stubborn(across: number, [right, down]: readonly [right: number, down: number]): Tester {
  let taps = false;
  return {
    pace: 0.45,
    act() {
      taps = !taps;
      if (taps) tap({ x: across * stage.width, y: 0.47 * stage.height });
      else swipe(right, down);
    },
  };
}

/** He begins with a tap on a villain, counted from 0, so many seconds after the start. Then he only looks on. */
export function curious(villain: number, seconds: number): Tester {
  let hasTapped = false;
  return {
    pace: 2 * seconds,
    act() {
      const other = roster.enemies[villain];
      if (!hasTapped && other) tap(inSight(other));
      hasTapped = true;
    },
  };
}

/** Seconds for which he spares one of them. */
const MERCY = 60;

/** A good player who leaves one villain alone for a minute. */
export function merciful(): Tester {
  let acts = 0;
  leftAlone.clear();
  return {
    pace: good.pace,
    act() {
      const [spared] = roster.enemies;
      if (acts++ === 0 && spared) leftAlone.add(spared);
      if (acts * good.pace > MERCY) leftAlone.clear();
      good.act();
    },
  };
}

const distance = ({ owner }: GameObject) => owner.getWorldPosition(new Vector3()).length();
const between = (least: number, most: number) => least + chance.next() * (most - least);
const tap = (at: Spot) => MesManager.event(ESceneEvent.FiringWeapons, at);
const swipe = (right: number, down: number) =>
  MesManager.event(ESceneEvent.DragWeapons, new Vector3(-right, -down, 10));

/** What hangs on a hook. */
const held = (): GameObject | undefined =>
  getScripts(Player.instance.owner, Weapon).find(({ RopeState }) => RopeState === RopeEvent.Hit_Target)
    ?.EnemyTarget ?? undefined;
