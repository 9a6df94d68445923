import { type Object3D, Vector3 } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { isActive, setActive } from '../../../../engine/script/life.ts';
import { tweens } from '../../../../engine/time/Tweens.ts';
import { UserStore } from '../../save/UserStore.ts';
import { SoundPlayer } from '../../sound/SoundPlayer.ts';
import { flash, shakePicture, vanishLater } from '../effects.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { placeOf } from '../space.ts';
import { enemyOn } from './behaviour.ts';

/** So high above his place he is seen first, in units. */
const HIGH = 24;
/** Units that he sinks in a tick: over the ground, and how much more for each unit of height. */
const SINKS = { low: 0.08, more: 0.009 };
/** He swings so far to each side at first, in radians, and so much of a swing in each unit of height. */
const SWINGS = { far: 0.16, pace: 0.5 };
/** His parachute is gone after so many milliseconds, and so many units further up. */
const FLIES_OFF = { ms: 900, high: 7 };
/** Dust flies from so far in front of him and to each side when he lands, and so large. */
const DUST = { ahead: 1.2, aside: 1.7, size: 1.7 };
/** He lands heavily: so flat and so wide, and himself again after so many milliseconds. */
const SQUASHED = { high: 0.72, wide: 1.14, ms: 420 };

/**
 * The tank that ends a battle. It hangs on a parachute and comes when nobody else is left, so that the last
 * shot is one at a big enemy, with the camera behind the shell.
 */
export class Parachutist {
  private unit: Object3D | undefined;
  private chute: Object3D | undefined;
  private ground = 0;
  private high = HIGH;

  constructor(private readonly level: LevelDirector) {}

  /** Keeps him out of the battle until it is his turn. */
  begin(): void {
    this.unit = this.level.npcs.find((unit) => childNamed(unit, 'parachute'));
    if (!this.unit) return;
    this.chute = childNamed(this.unit, 'parachute');
    this.ground = this.unit.position.y;
    enemyOn(this.unit)?.stop();
    setActive(this.unit, false);
  }

  update(): void {
    const { level, unit } = this;
    if (!unit || !this.chute) return;
    if (!isActive(unit)) {
      if (level.npcs.length === 1 && level.npcs[0] === unit) this.jump(unit);
    } else if (!level.npcs.includes(unit)) this.letGo();
    // Like all tanks he holds still for the last shot.
    else if (!UserStore.isCameraTrack) this.sink(unit);
  }

  private jump(unit: Object3D): void {
    SoundPlayer.playSound('airDaoDan');
    setActive(unit, true);
    this.sink(unit);
  }

  private sink(unit: Object3D): void {
    this.high -= (SINKS.low + SINKS.more * this.high) * UserStore.frameOffsetValue;
    if (this.high <= 0) return void this.land(unit);
    unit.position.y = this.ground + this.high;
    unit.rotation.z = Math.sin(this.high * SWINGS.pace) * SWINGS.far * Math.min((this.high * 3) / HIGH, 1);
  }

  private land(unit: Object3D): void {
    const { level } = this;
    unit.position.y = this.ground;
    unit.rotation.z = 0;
    this.letGo();
    unit.scale.set(SQUASHED.wide, SQUASHED.high, SQUASHED.wide);
    tweens.to(unit.scale, { x: 1, y: 1, z: 1 }, SQUASHED.ms, { ease: 'backOut' });
    const { x, y, z } = placeOf(unit);
    for (const side of [-DUST.aside, 0, DUST.aside])
      flash(level, 'E5', new Vector3(x + side, y, z - DUST.ahead)).scale.setScalar(DUST.size);
    shakePicture(level);
    SoundPlayer.playSound('paoDanDaQiangBi');
    enemyOn(unit)?.jixu?.();
  }

  /** The parachute flies on without him. */
  private letGo(): void {
    const { chute, level } = this;
    this.chute = undefined;
    if (!chute) return;
    level.owner.attach(chute);
    tweens.to(chute.position, { y: chute.position.y + FLIES_OFF.high }, FLIES_OFF.ms, { ease: 'quadIn' });
    vanishLater(chute, FLIES_OFF.ms);
  }
}
