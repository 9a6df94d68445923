import type { Object3D, Vector3 } from 'three';
import { Body } from '../../../../engine/bodies/Body.ts';
import { getScript } from '../../../../engine/script/life.ts';
import { SoundPlayer } from '../../sound/SoundPlayer.ts';
import { flash, shakePicture } from '../effects.ts';
import { unitBehind } from '../roster/trace.ts';
import { placeOf } from '../space.ts';
import { BlastRangeTrigger } from './BlastRangeTrigger.ts';
import { isOwnCover, isRock } from './cover.ts';
import { IGNORED } from './names.ts';
import type { Projectile } from './Projectile.ts';

// What a shot does when it runs into a collider.

/** A missile that comes down further than this from the tank's middle has missed it. */
const MISSILE_REACH = 1.6;

export function meetAsPlayerShot(shot: Projectile, node: Object3D, point: Vector3): void {
  const { level, parentNode } = shot;
  if (IGNORED.has(node.name) || isOwnCover(node) || isPartOf(node, parentNode)) return;
  shakePicture(level);
  // The shell that the camera follows flies on to the last enemy, whatever is in the way.
  if (!shot.isCameraTrack) shot.stopAt(point);
  level.setOffBarrel(node.parent);
  hitUnit(shot, node, point);
  if (!shot.isCameraTrack && shot.attackRangeNode)
    getScript(shot.attackRangeNode, BlastRangeTrigger)?.sweep();
}

/** Credits the first enemy that the shot meets with its whole power. */
function hitUnit(shot: Projectile, node: Object3D, point: Vector3): void {
  if (shot.attackNodeData) return;
  const { level } = shot;
  const unit = unitBehind(level, node);
  if (!unit) return;
  shot.attackNodeData = unit;
  if (shot.isCameraTrack) {
    shot.stopAt(point);
    level.cameraRoatate();
    shot.baozhan();
  }
  level.attackEnemy(unit, shot.power, shot.parentNode, point);
}

export function meetAsEnemyShot(shot: Projectile, node: Object3D, point: Vector3): void {
  if (IGNORED.has(node.name)) return;
  const { level, parentNode } = shot;
  if (isRock(node)) return void strike(shot, point);
  // Loose things and wrecks let enemies' shots through, and so do the parts of whoever fired.
  if (getScript(node, Body) || isPartOf(node, parentNode) || node.parent?.name === 'Bullet_Tank') return;
  if (node !== level.playerHitPos || level.aimState === 0) return void strike(shot, point);
  hitPlayer(shot, point);
}

/** A missile has come down. */
export function landMissile(shot: Projectile): void {
  const { level, owner } = shot;
  const at = placeOf(owner);
  const isNear = at.distanceTo(placeOf(level.playerHitPos)) < MISSILE_REACH;
  strike(shot, at);
  if (isNear && level.aimState === 1) hitPlayer(shot, at);
}

function hitPlayer(shot: Projectile, point: Vector3): void {
  const { level } = shot;
  shot.attackNodeData = level.playerControl;
  level.attackEnemy(level.playerControl, shot.power, shot.parentNode, point);
  shot.stopAt(point);
}

/** The shot ends here, and is seen to. */
function strike(shot: Projectile, point: Vector3): void {
  const isSmall = shot.owner.name === 'ZD4';
  shot.stopAt(point);
  flash(shot.level, isSmall ? 'E5_1' : 'E5', point);
  SoundPlayer.playSound(isSmall ? 'xiaoBingDaQiangBi' : 'paoDanDaQiangBi');
}

function isPartOf(node: Object3D, unit: Object3D): boolean {
  for (let at: Object3D | null = node; at; at = at.parent) if (at === unit) return true;
  return false;
}
