/*
 * Gives the flight that Flyer runs the manners of a drone: it faces the player, opens fire when it
 * hovers and ceases when it leaves the point. Each gun has its own chain of timers, in which a
 * shot arms the next one, while a further timer ends the hover through flyOn. The path is stepped
 * only while the drone is on and kaishiyouxi is set. A deadly hit stops guns and hum, freezes the
 * animation, breaks the drone up and leaves the rest to leaveLater.
 */
import { getScript } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { UserStore } from '../../save/UserStore.ts';
import { getNpcChip } from '../damage/wreck.ts';
import { partNamed } from '../find.ts';
import { toEitherSide } from '../random.ts';
import { ENEMIES } from '../rules.ts';
import { face, placeOf } from '../space.ts';
import { aboveIt, aimPoint, shoot } from './shared/aim.ts';
import { breakUp, leaveLater } from './shared/death.ts';
import { UnitState } from './shared/Enemy.ts';
import { Flyer, type Manner } from './shared/Flyer.ts';
import { HealthStrip } from './shared/HealthStrip.ts';
import { Hum } from './shared/Hum.ts';
import { Move } from './shared/path.ts';

/** Milliseconds by which a shot comes earlier or later. */
const UNEVEN = 150;

/** A drone: flies about once it has been woken, stops in the air, and fires from both guns. */
export class EnemyDrone extends Flyer {
  /** Milliseconds between two shots of a gun, and those that it hovers. */
  declare onecd: number;
  cd = 2000;
  isFire = true;
  declare private bloodUi: HealthStrip;
  override readonly hum = new Hum('uavFly');
  protected override readonly manner: Manner = { staysLevel: false, skipsStart: true, passing: Move.Leave };

  initData(): void {
    this.enlist(ENEMIES.drone);
    this.onecd = 200 * UserStore.cooldownValue;
    this.bloodUi = new HealthStrip(this.level, this.getBloodPosNode(), true);
  }

  override onUpdate(): void {
    this.bloodUi.bloodUpdate();
    if (this.isOn && this.level.kaishiyouxi) this.luJingUpdate();
  }

  override onDestroy(): void {
    this.hum.stop();
  }

  fire(): void {
    // Draws a new delay for every shot, so the two guns drift apart. With a cooldownValue of 1 the
    // wait is 200 ms, give or take up to 150, thus between 50 and 350.
    timers.once(this.onecd + toEitherSide(UNEVEN), this, this.airNpcFire);
  }
  fire2(): void {
    timers.once(this.onecd + toEitherSide(UNEVEN), this, this.airNpcFire2);
  }

  hit(power: number): void {
    this.hp -= power;
    if (this.hp > 0) return void this.bloodUi.bloodNodeShow(this.hp / this.hpMax);
    const { owner, level } = this;
    this.stop();
    const animator = getScript(owner, Animator);
    if (animator) animator.speed = 0;
    breakUp(getNpcChip(owner) ?? []);
    this.bloodUi.end();
    leaveLater(level, owner);
  }

  stop(): void {
    this.activeState = UnitState.Out;
    this.holdFire();
    this.hum.stop();
  }

  protected override look(): void {
    face(this.owner, placeOf(this.level.playerHitPos));
  }
  protected override hover(): void {
    this.isFire = true;
    this.fire();
    this.fire2();
    timers.once(this.cd, this, this.flyOn);
  }
  protected override leavePoint(): void {
    this.holdFire();
  }

  private airNpcFire(): void {
    if (this.addZiDan('ShootPoint (1) 1')) this.fire();
  }
  private airNpcFire2(): void {
    if (this.addZiDan('ShootPoint 1')) this.fire2();
  }
  private addZiDan(gun: string): boolean {
    const { level, owner, power } = this;
    // False tells the caller not to arm another shot, which ends the chain of that gun; hover has
    // to start it again.
    if (!this.isFire) return false;
    const from = partNamed(owner, gun);
    shoot(level, owner, { model: 'ZD4', from, power, target: aimPoint(level, aboveIt) });
    return true;
  }
  private holdFire(): void {
    // The flag keeps a shot from being fired or armed anew, and the two clears remove those
    // already waiting.
    this.isFire = false;
    timers.clear(this, this.airNpcFire);
    timers.clear(this, this.airNpcFire2);
  }
}
