import type { Object3D, Vector3 } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { getScript, setActive } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { SoundPlayer } from '../../sound/SoundPlayer.ts';
import { flash } from '../effects.ts';
import { PLAYER } from '../rules.ts';
import { launch } from '../shells/launch.ts';
import { frontOf, placeOf } from '../space.ts';
import type { PlayerTank } from './PlayerTank.ts';

/** The muzzle itself is below the lens. So far before it, its fire can be seen. */
const FLASH_AHEAD = 5;

/** Fires the gun of the player's skin once, and what follows of a burst or a salvo. */
export function fireGun(tank: PlayerTank, target: Vector3, isCameraTrack: boolean): void {
  const { gun } = tank;
  if (!gun) return;
  const { level } = tank;
  tank.sanlianjishu++;
  tank.power = gun.power;
  if (gun.fires === 'single' || tank.sanlianjishu === 1) tank.ziDanNum--;
  SoundPlayer.playSound('tankack');
  SoundPlayer.vibrate();
  const muzzle = muzzleOf(tank, gun.fires === 'salvo', isCameraTrack);
  const shell = launch(level, tank.owner, {
    model: gun.shell,
    from: muzzle.node,
    facing: muzzle.direction ? placeOf(muzzle.direction) : target,
    target,
    power: gun.power,
    isCameraTrack,
  });
  flash(level, 'E4_1', placeOf(shell).addScaledVector(frontOf(shell), FLASH_AHEAD));
  if (isCameraTrack) level.cameraTrack(shell);
  const glow = childNamed(shell, 'E2');
  if (gun.shell === 'ZD1' && glow) setActive(glow, false);
  if (gun.fires !== 'single') goOn(tank, target, gun.fires, isCameraTrack);
  getScript(level.scene.cameraRoot, Animator)?.restart('Lajin');
}

/** What comes after a shot of a burst or a salvo: the next one, or a rest for the gun. */
function goOn(tank: PlayerTank, target: Vector3, fires: 'burst' | 'salvo', isCameraTrack: boolean): void {
  // The last shot of a battle is a single one, and nothing comes after it.
  if (isCameraTrack) {
    tank.sanlianjishu = 0;
    return;
  }
  if (tank.sanlianjishu >= PLAYER.rounds) {
    tank.attackCDState = 1;
    timers.once(tank.attackCD, tank, endRest, tank);
  } else if (fires === 'salvo') fireGun(tank, target, false);
  else timers.once(PLAYER.burstGapMs, tank, fireAgain, tank, target);
}

function fireAgain(tank: PlayerTank, target: Vector3): void {
  tank.addZiDan(target, false);
}

function endRest(tank: PlayerTank): void {
  tank.attackCDState = 0;
  tank.sanlianjishu = 0;
}

/** Where a shell leaves. Rockets have muzzles of their own, each with a direction. */
function muzzleOf(
  tank: PlayerTank,
  isRocket: boolean,
  isCameraTrack: boolean,
): { node: Object3D; direction?: Object3D } {
  const { scene } = tank.level;
  if (isCameraTrack) return { node: childNamed(scene.mainCameraTranslate, 'fiinalPos') ?? scene.fireNode };
  const node = isRocket && childNamed(scene.daoDanfireRootNode, `firePos${tank.sanlianjishu}`);
  return node ? { node, direction: node.children[0] } : { node: scene.fireNode };
}
