import type { Object3D, Vector3 } from 'three';
import { toStagePoint } from '../../../../engine/world/view.ts';
import { keepWin } from '../../save/gold.ts';
import { SoundPlayer } from '../../sound/SoundPlayer.ts';
import type { Enemy } from '../enemies/shared/Enemy.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { bearingOf } from '../roster/arrows.ts';
import { enemyOn } from '../roster/behaviour.ts';
import { tagOf } from '../roster/trace.ts';
import { placeOf } from '../space.ts';

/** Every point of damage in a battle comes by here. */
export function attackEnemy(
  level: LevelDirector,
  target: Object3D | null,
  power: number,
  attacker: Object3D | null,
  from: Vector3,
): void {
  if (!target) return;
  if (tagOf(target) === 'player') return void hitPlayer(level, power, attacker);
  const enemy = enemyOn(target);
  if (!enemy) return;
  SoundPlayer.vibrate();
  if (enemy.hp <= 0) return;
  enemy.hit(power, from);
  if (enemy.hp > 0) showNumber(level, enemy, power);
  else strikeOff(level, target);
}

function hitPlayer(level: LevelDirector, power: number, attacker: Object3D | null): void {
  const { player, hud } = level;
  // What still flies when the battle is won hurts nobody.
  if (!player || player.selfHealth <= 0 || level.isWin) return;
  player.hit(power);
  level.coverHint.hit();
  if (!attacker || !hud) return;
  hud.hitUi(markFor(bearingOf(level, placeOf(attacker), hud.miaoZhunJing).angle));
  arrowOf(level, attacker)?.jianTou.flare();
}

/** Which of the four marks shows where a hit has come from: upper and lower right, lower and upper left. */
function markFor(angle: number): number {
  const quarter = Math.PI / 2;
  if (angle >= 0) return angle < quarter ? 0 : 1;
  return angle <= -quarter ? 2 : 3;
}

const arrowOf = (level: LevelDirector, unit: Object3D) => level.jianTouData.find(({ node }) => node === unit);

function showNumber(level: LevelDirector, enemy: Enemy, power: number): void {
  const node = enemy.getTextPosNode();
  if (node) level.screens.showHitValueUI(toStagePoint(level.scene.mainCamera, placeOf(node)), power);
}

/** A dead enemy leaves the roster. With the last one the scope goes down, and whoever leaves while he falls has won. */
function strikeOff(level: LevelDirector, unit: Object3D): void {
  const arrow = arrowOf(level, unit);
  arrow?.jianTou.destroy();
  level.jianTouData = level.jianTouData.filter((each) => each !== arrow);
  level.npcs = level.npcs.filter((each) => each !== unit);
  if (level.npcs.length === 0) {
    level.miaoZhunLiKai();
    if ((level.player?.selfHealth ?? 0) > 0) keepWin();
  }
  level.hud?.npcNumUi(level.npcs.length, level.npcNum);
}
