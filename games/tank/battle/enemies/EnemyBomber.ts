/*
 * Flies a bomber that has two weapons, of which each shot sets the timer for the next. Hovering
 * swaps the gun's timer for the rockets', and leaving the point swaps them back. The count of
 * rockets launched decides when the hover is over. A deadly hit stops both timers and the hum
 * before the wreck is thrown apart.
 */
import { getScript } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { UserStore } from '../../save/UserStore.ts';
import { getNpcChip } from '../damage/wreck.ts';
import { partNamed } from '../find.ts';
import { between } from '../random.ts';
import { ENEMIES } from '../rules.ts';
import { face, placeOf } from '../space.ts';
import { aboveIt, aimPoint, shoot } from './shared/aim.ts';
import { breakUp, leaveLater } from './shared/death.ts';
import { UnitState } from './shared/Enemy.ts';
import { Flyer, type Manner } from './shared/Flyer.ts';
import { HealthStrip } from './shared/HealthStrip.ts';
import { Hum } from './shared/Hum.ts';
import { Move } from './shared/path.ts';

/** The gun fires up to so many milliseconds later than it could. */
const HESITATION = 350;
const ROCKETS = 4;

/** A bomber: fires its gun on the way, and stops to launch four rockets. */
export class EnemyBomber extends Flyer {
  /** Milliseconds between two shots of the gun, and between two rockets. */
  declare cd: number;
  /**
   * Unlike `cd`, this is not scaled by `cooldownValue`. The first rocket also waits this long, so
   * the fourth leaves 3200 milliseconds into the hover.
   */
  cd2 = 800;
  /** Rockets launched where it hovers. */
  gjNim = 0;
  declare private bloodUi: HealthStrip;
  override readonly hum = new Hum('airFly');
  protected override readonly manner: Manner = { staysLevel: false, skipsStart: true, passing: Move.Leave };

  initData(): void {
    this.enlist(ENEMIES.bomber);
    this.cd = 500 * UserStore.cooldownValue;
    this.bloodUi = new HealthStrip(this.level, this.getBloodPosNode());
  }

  override onUpdate(): void {
    this.bloodUi.bloodUpdate();
    if (this.isOn && this.level.kaishiyouxi) this.luJingUpdate();
  }

  override onDestroy(): void {
    this.hum.stop();
  }

  fire(): void {
    // With a `cooldownValue` of 1 the next shot comes after 500 to 850 milliseconds.
    timers.once(this.cd + between(0, HESITATION), this, this.airNpcFire);
  }
  fire2(): void {
    timers.once(this.cd2, this, this.airNpcFire2);
  }

  /**
   * Exactly zero health counts as dead. `attackEnemy` passes no further hits on after that, so the
   * wreck is made once.
   */
  hit(power: number): void {
    this.hp -= power;
    if (this.hp > 0) return void this.bloodUi.bloodNodeShow(this.hp / this.hpMax);
    const { owner, level } = this;
    this.stop();
    this.bloodUi.end();
    for (const name of ['hongzhaji', 'base']) {
      const node = partNamed(owner, name);
      const animator = node && getScript(node, Animator);
      if (animator) animator.speed = 0;
    }
    breakUp(getNpcChip(owner) ?? []);
    leaveLater(level, owner);
  }

  /**
   * Both timers must be cleared, since either would go on setting itself again.
   */
  stop(): void {
    this.activeState = UnitState.Out;
    timers.clear(this, this.airNpcFire);
    timers.clear(this, this.airNpcFire2);
    this.hum.stop();
  }

  protected override look(): void {
    face(this.owner, placeOf(this.level.playerHitPos));
  }
  protected override setOff(hovers: boolean): void {
    if (!hovers) this.gjNim = 0;
  }
  protected override hover(): void {
    timers.clear(this, this.airNpcFire);
    this.fire2();
  }
  /**
   * Setting the count back gives the next hover its full four rockets.
   */
  protected override hasHovered(): boolean {
    if (this.gjNim < ROCKETS) return false;
    this.gjNim = 0;
    return true;
  }
  protected override leavePoint(): void {
    // With the count back at 0, a rocket timer still running would launch again on the way.
    timers.clear(this, this.airNpcFire2);
    this.fire();
  }

  private airNpcFire(): void {
    this.addZiDan('ZD3', 'ShootPoint (2)');
    this.fire();
  }
  private airNpcFire2(): void {
    if (this.gjNim >= ROCKETS) return;
    this.gjNim++;
    // The count has already gone up, so rockets 1 and 3 leave from `ShootPoint (1)`, 2 and 4 from
    // `ShootPoint`.
    this.addZiDan('ZD2', this.gjNim % 2 === 1 ? 'ShootPoint (1)' : 'ShootPoint');
    this.fire2();
  }
  private addZiDan(model: string, gun: string): void {
    const { level, owner, power } = this;
    const from = partNamed(owner, gun);
    shoot(level, owner, { model, from, power, target: aimPoint(level, aboveIt) });
  }
}
