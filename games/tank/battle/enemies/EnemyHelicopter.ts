/*
 * Combines the flight run by Flyer with two weapons that live in classes of their own. Each update
 * refreshes the health strip, turns gun and soldier if the battle is on, and then takes a step of
 * the path. setOff tells the soldier beforehand whether the coming node is one to hover at, and
 * hover sets a timer that leads to the next leg. When health runs out, stop silences everything
 * and a Crash takes over.
 */
import { getScript } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { UserStore } from '../../save/UserStore.ts';
import { partNamed } from '../find.ts';
import { ENEMIES, HELICOPTER_ROCKET } from '../rules.ts';
import { turnTowards } from '../space.ts';
import { Crash } from './copter/Crash.ts';
import { MachineGun } from './copter/MachineGun.ts';
import { RocketSoldier } from './copter/RocketSoldier.ts';
import { UnitState } from './shared/Enemy.ts';
import { Flyer, type Manner } from './shared/Flyer.ts';
import { HealthStrip } from './shared/HealthStrip.ts';
import { Hum } from './shared/Hum.ts';
import { Move } from './shared/path.ts';

const TURN = 0.05;
/** Milliseconds that it hovers at a node. */
const HOVERS = 1000;

/** A helicopter with a machine gun on one side and a soldier with rockets on the other. */
export class EnemyHelicopter extends Flyer {
  declare private gun: MachineGun;
  declare private soldier: RocketSoldier;
  declare private bloodUi: HealthStrip;
  private crash: Crash | null = null;
  override readonly hum = new Hum('airFly');
  protected override readonly manner: Manner = { staysLevel: true, skipsStart: false, passing: Move.Next };

  initData(): void {
    const { level, owner } = this;
    this.enlist(ENEMIES.helicopter);
    this.gun = new MachineGun(level, owner, this.power, 300 * UserStore.hurtValue);
    this.soldier = new RocketSoldier(level, owner, HELICOPTER_ROCKET * UserStore.hurtValue);
    this.bloodUi = new HealthStrip(level, this.getBloodPosNode(), true);
  }

  override onUpdate(): void {
    const { level } = this;
    this.bloodUi.bloodUpdate();
    if (!this.isOn) return;
    // Only the weapons wait for the battle; the path below is flown before it as well.
    if (level.kaishiyouxi) {
      this.gun.turn();
      this.soldier.turn(this.isTingLiu);
    }
    this.luJingUpdate();
  }

  override onDestroy(): void {
    this.gun.stop();
    this.soldier.stop();
    this.hum.stop();
  }

  hit(power: number): void {
    this.hp -= power;
    if (this.hp > 0) return void this.bloodUi.bloodNodeShow(this.hp / this.hpMax);
    // Health stays at or below zero after the deadly hit, so later hits get this far too. The
    // stored Crash keeps them from starting a second one.
    if (this.crash) return;
    this.stop();
    // The strip is not ended here but by the callback, at the moment that Crash chooses; until
    // then onUpdate goes on refreshing it.
    this.crash = new Crash(this.level, this.owner, () => this.bloodUi.end());
  }

  stop(): void {
    // The animator is looked for on the part named Copter, not on the owner; if either is missing,
    // the rest of the stop still takes place.
    const copter = partNamed(this.owner, 'Copter');
    const animator = copter && getScript(copter, Animator);
    if (animator) animator.speed = 0;
    this.activeState = UnitState.Out;
    this.gun.stop();
    this.soldier.stop();
    this.hum.stop();
  }

  protected override look(): void {
    turnTowards(this.owner, this.selfMoveTargetPos, TURN);
  }
  protected override setOff(hovers: boolean): void {
    this.soldier.getReady(hovers);
  }
  protected override hover(): void {
    timers.once(HOVERS, this, this.flyOn);
  }
  protected override flyOn(): void {
    this.selfMoveState = Move.Next;
  }
}
