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

/** So high above his place the first one is seen, in units, and each next one so much higher. */
const HIGH = { first: 24, next: 14 };
/** Units that a tank sinks in a tick: over the ground, and how much more for each unit of height. */
const SINKS = { low: 0.08, more: 0.009 };
/** It swings so far to each side at first, in radians, and so much of a swing in each unit of height. */
const SWINGS = { far: 0.16, pace: 0.5, calmBelow: 8 };
/** Its parachute is gone after so many milliseconds, and so many units further up. */
const FLIES_OFF = { ms: 900, high: 7 };
/** Dust flies from so far in front of it and to each side when it lands, and so large. */
const DUST = { ahead: 1.2, aside: 1.7, size: 1.7 };
/** It lands heavily: so flat and so wide, and itself again after so many milliseconds. */
const SQUASHED = { high: 0.72, wide: 1.14, ms: 420 };

/**
 * The tanks that end a battle. They hang on parachutes and come when nobody else is left, so that nobody waits before
 * an empty field, and the last shot is one at a big enemy, with the camera behind the shell.
 */
export class Reserve {
  private tanks: Parachutist[] = [];

  constructor(private readonly level: LevelDirector) {}

  /** Keeps them out of the battle until it is their turn. */
  begin(): void {
    this.tanks = this.level.npcs
      .filter((unit) => childNamed(unit, 'parachute'))
      .map((unit, nth) => new Parachutist(this.level, unit, HIGH.first + nth * HIGH.next));
  }

  update(): void {
    if (!this.level.npcs.some(isActive)) this.send();
    for (const tank of this.tanks) tank.update();
  }

  private send(): void {
    const left = this.tanks.filter(({ isAlive }) => isAlive);
    if (left.length > 0) SoundPlayer.playSound('airDaoDan');
    for (const { unit } of left) setActive(unit, true);
  }
}

/** A tank on its way down. */
class Parachutist {
  private chute = childNamed<Object3D>(this.unit, 'parachute');
  private readonly ground = this.unit.position.y;

  constructor(
    private readonly level: LevelDirector,
    readonly unit: Object3D,
    private high: number,
  ) {
    enemyOn(unit)?.stop();
    setActive(unit, false);
  }

  get isAlive(): boolean {
    return this.level.npcs.includes(this.unit);
  }

  update(): void {
    if (!this.chute || !isActive(this.unit)) return;
    if (!this.isAlive) this.letGo();
    // Like all tanks it holds still for the last shot.
    else if (!UserStore.isCameraTrack) this.sink();
  }

  private sink(): void {
    const { unit, ground } = this;
    this.high -= (SINKS.low + SINKS.more * this.high) * UserStore.frameOffsetValue;
    if (this.high <= 0) return void this.land();
    unit.position.y = ground + this.high;
    const swings = SWINGS.far * Math.min(this.high / SWINGS.calmBelow, 1);
    unit.rotation.z = Math.sin(this.high * SWINGS.pace) * swings;
  }

  private land(): void {
    const { level, unit } = this;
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

  /** The parachute flies on without it. */
  private letGo(): void {
    const { chute, level } = this;
    this.chute = undefined;
    if (!chute) return;
    level.owner.attach(chute);
    tweens.to(chute.position, { y: chute.position.y + FLIES_OFF.high }, FLIES_OFF.ms, { ease: 'quadIn' });
    vanishLater(chute, FLIES_OFF.ms);
  }
}
