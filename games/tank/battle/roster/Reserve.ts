import { type Object3D, Vector3 } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { isActive, setActive } from '../../../../engine/script/life.ts';
import { TICK } from '../../../../engine/time/Clock.ts';
import { tweens } from '../../../../engine/time/Tweens.ts';
import { UserStore } from '../../save/UserStore.ts';
import { SoundPlayer } from '../../sound/SoundPlayer.ts';
import { flash, shakePicture, vanishLater } from '../effects.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { placeOf } from '../space.ts';
import { enemyOn } from './behaviour.ts';
import { wavesFor } from './Wave.ts';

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

/** Whoever comes is seen for about so many milliseconds before the gun is loaded. */
const SEEN_COMING = 700;
/**
 * Milliseconds that they wait for a player who doesn't look up from his scope though nobody is there, and for one who
 * does nothing to the few that are.
 */
const PATIENCE = { nobody: 2500, few: 8000 };

/** Who comes together, and when. */
type Coming = { left: number; units: Object3D[] };

/**
 * Whoever isn't there from the start. Waves come in their order, when the player has left few enough of those before:
 * the quick don't wait before an empty field, and the slow are not overrun. Nobody comes behind his back: they set out
 * while his gun is loaded, when he is weak and sees all of the battlefield. At the end come tanks on parachutes that
 * belong to no wave, so that the last shot is one at a big enemy, with the camera behind the shell.
 */
export class Reserve {
  private coming: Coming[] = [];
  private tanks: Parachutist[] = [];
  /** How many enemies are there, and for how many milliseconds it has been so many. */
  private there = 0;
  private waits = 0;

  constructor(private readonly level: LevelDirector) {}

  /** Keeps them out of the battle until it is their turn. */
  begin(): void {
    const { npcs, owner, activeLevel } = this.level;
    const waves = wavesFor(owner, activeLevel).map(
      ({ left, units }): Coming => ({
        left,
        units: npcs.filter(({ name }) => units.includes(name)),
      }),
    );
    const inWaves = new Set(waves.flatMap(({ units }) => units));
    const last = npcs.filter((unit) => isParachutist(unit) && !inWaves.has(unit));
    this.coming = [...waves, { left: 0, units: last }];
    this.tanks = this.coming.flatMap(({ units }) =>
      units
        .filter(isParachutist)
        .map((unit, nth) => new Parachutist(this.level, unit, HIGH.first + nth * HIGH.next)),
    );
    for (const { units } of this.coming) for (const unit of units) setActive(unit, false);
  }

  update(): void {
    const [next] = this.coming;
    if (next && this.isTimeFor(next)) {
      this.coming.shift();
      this.send(next.units);
    }
    for (const tank of this.tanks) tank.update();
  }

  private isTimeFor({ left }: Coming): boolean {
    const { npcs, player, scope } = this.level;
    const there = npcs.filter(isActive).length;
    this.waits = there === this.there ? this.waits + TICK : 0;
    this.there = there;
    if (there === 0) return scope.isDown || this.waits > PATIENCE.nobody;
    const isLoading = (player?.loadsFor ?? 0) > SEEN_COMING;
    return there <= left && scope.isDown && (isLoading || this.waits > PATIENCE.few);
  }

  private send(units: Object3D[]): void {
    // Who was crushed with his house stays away.
    const alive = units.filter((unit) => this.level.npcs.includes(unit));
    if (alive.some(isParachutist)) SoundPlayer.playSound('airDaoDan');
    for (const unit of alive) setActive(unit, true);
    if (alive.length > 0) this.level.scope.lookAhead();
  }
}

const isParachutist = (unit: Object3D) => childNamed(unit, 'parachute') !== undefined;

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
