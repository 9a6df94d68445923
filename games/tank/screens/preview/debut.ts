import { type Object3D, Vector3 } from 'three';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { childNamed } from '../../../../engine/script/find.ts';
import { endLife } from '../../../../engine/script/life.ts';
import { screenTimers } from '../../../../engine/time/Timers.ts';
import { screenTweens } from '../../../../engine/time/Tweens.ts';
import { copyNode } from '../../../../engine/world/copy.ts';
import { GUNS, type Gun, PLAYER } from '../../battle/rules.ts';
import { SceneHub } from '../../scene/SceneHub.ts';
import { SoundPlayer } from '../../sound/SoundPlayer.ts';

// How a tank that was just bought shows itself: it drops onto the stand and fires its own gun.

/** From how far above it drops, in pixels of its picture, and in how many milliseconds. */
const DROP = { high: 600, ms: 300 };
/** How flat it lands, and how long it bounces on its springs. */
const LANDING = { wide: 1.12, flat: 0.78, ms: 600 };
/** Milliseconds from the landing to the first shot. */
const TO_SHOT = 520;

/** Where shells leave the turret: one muzzle, or a rocket's place on each side. */
const MUZZLE = new Vector3(0, 1.78, 2.6);
const RACK = [-0.68, 0, 0.68].map((x) => new Vector3(x, 2.25, 1.5));
/** How far a shell flies, out of the picture, and how long that takes. */
const FLIGHT = { far: 16, ms: 420 };
/** How the gun jumps back and comes forward again, and how far the hull nods, in radians. */
const RECOIL = { back: 0.5, backMs: 50, homeMs: 250, nod: 0.07 };
/** Milliseconds that a muzzle's fire lasts. */
const FIRE = 900;

/** The tank comes down with its picture. `landed` is called when it stands. */
export function showOff(tank: Object3D, picture: Node2D, landed: () => void): void {
  screenTweens.stop(picture);
  picture.shiftY = -DROP.high;
  screenTweens.to<Node2D>(picture, { shiftY: 0 }, DROP.ms, {
    ease: 'quadIn',
    done: () => {
      const { wide, flat, ms } = LANDING;
      tank.scale.set(wide, flat, wide);
      screenTweens.to(tank.scale, { x: 1, y: 1, z: 1 }, ms, { ease: 'elasticOut' });
      landed();
    },
  });
  const gun = GUNS[tank.name];
  if (gun) screenTimers.once(DROP.ms + TO_SHOT, tank, fire, tank, gun, 1);
}

function fire(tank: Object3D, gun: Gun, round: number): void {
  const turret = childNamed(tank, 'V_Base_Turret') ?? tank;
  for (const muzzle of gun.fires === 'salvo' ? RACK : [MUZZLE]) sendShell(turret, gun, muzzle);
  SoundPlayer.playSound('tankack');
  SoundPlayer.vibrate();
  jumpBack(turret.position, 'z', -RECOIL.back);
  jumpBack(tank.rotation, 'x', -RECOIL.nod);
  if (gun.fires === 'burst' && round < PLAYER.rounds)
    screenTimers.once(PLAYER.burstGapMs, tank, fire, tank, gun, round + 1);
}

function sendShell(turret: Object3D, gun: Gun, muzzle: Vector3): void {
  const flash = fromLibrary('E4_1', turret, muzzle);
  screenTimers.once(FIRE, flash, endLife as (node: Object3D) => void, flash);
  const shell = fromLibrary(gun.shell, turret, muzzle);
  screenTweens.to(shell.position, { z: muzzle.z + FLIGHT.far }, FLIGHT.ms, { done: () => endLife(shell) });
}

function fromLibrary(name: string, turret: Object3D, muzzle: Vector3): Object3D {
  const copy = copyNode(childNamed(SceneHub.models, name)!);
  copy.position.copy(muzzle);
  turret.add(copy);
  return copy;
}

/** Moves one number quickly, and back home slowly. */
function jumpBack<Axis extends 'x' | 'z'>(of: Record<Axis, number>, axis: Axis, by: number): void {
  const to = (value: number) => ({ [axis]: value }) as object;
  screenTweens.stop(of);
  screenTweens.to(of, to(by), RECOIL.backMs, {
    done: () => screenTweens.to(of, to(0), RECOIL.homeMs, { ease: 'quadOut' }),
  });
}
