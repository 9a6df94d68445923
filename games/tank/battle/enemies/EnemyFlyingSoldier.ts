import type { Object3D } from 'three';
import { getScript } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { UserStore } from '../../save/UserStore.ts';
import { explode } from '../effects.ts';
import { partNamed } from '../find.ts';
import { toEitherSide } from '../random.ts';
import { ENEMIES } from '../rules.ts';
import { face, placeOf, turnTowards } from '../space.ts';
import { aboveIt, aimPoint, shoot } from './shared/aim.ts';
import { leaveLater } from './shared/death.ts';
import { UnitState } from './shared/Enemy.ts';
import { Flyer, type Manner } from './shared/Flyer.ts';
import { Move } from './shared/path.ts';

const TURN = 0.01;
/** Milliseconds that he hovers at a node, and by which his shots come earlier or later. */
const HOVERS = 1000;
const UNEVEN = 150;
const FALLS = 1500;
/** What his jet pack does to him when he is hit: in each step, units on and up, and radians round. */
const WHIRL = { on: 0.1, up: 0.1, round: 0.2 };

/** A soldier with a jet pack, who hovers now and then and fires with both hands. */
export class EnemyFlyingSoldier extends Flyer {
  protected override readonly manner: Manner = { staysLevel: true, skipsStart: false, passing: Move.Next };
  declare cd: number;
  private slefAnimator: Animator | undefined;

  initData(): void {
    this.enlist(ENEMIES.flyingSoldier);
    this.slefAnimator = getScript(this.owner, Animator);
    this.cd = 100 * UserStore.cooldownValue;
  }

  override onUpdate(): void {
    if (this.isOn) this.luJingUpdate();
  }

  fire(): void {
    timers.once(this.cd + toEitherSide(UNEVEN), this, this.airNpcFire);
  }
  fire2(): void {
    timers.once(this.cd + toEitherSide(UNEVEN), this, this.airNpcFire2);
  }

  hit(power: number): void {
    this.hp -= power;
    if (this.hp > 0) return;
    const { owner, level } = this;
    this.stop();
    explode(level, placeOf(owner));
    for (const turn of ['rotateX', 'rotateY', 'rotateZ'] as const) owner[turn](toEitherSide(15));
    timers.frameLoop(2, owner, this.whirl);
    leaveLater(level, owner, FALLS);
  }

  stop(): void {
    this.holdFire();
    if (this.slefAnimator) this.slefAnimator.speed = 0;
    this.activeState = UnitState.Out;
  }

  /** He looks where he flies, and at the player once he has been shot at. */
  protected override look(): void {
    if (this.level.kaishiyouxi) face(this.owner, placeOf(this.level.playerHitPos));
    else turnTowards(this.owner, this.selfMoveTargetPos, TURN);
  }
  protected override setOff(): void {
    this.slefAnimator?.play('Fly');
  }
  protected override hoversAt(node: Object3D): boolean {
    return this.level.kaishiyouxi && super.hoversAt(node);
  }
  protected override hover(): void {
    this.slefAnimator?.play('Fire');
    this.fire();
    timers.once(HOVERS, this, this.flyOn);
  }
  protected override leavePoint(): void {
    this.holdFire();
  }

  private airNpcFire(): void {
    this.addZiDan('ShootPoint 3');
    this.fire2();
  }
  private airNpcFire2(): void {
    this.addZiDan('ShootPoint 2');
    this.fire();
  }
  private addZiDan(gun: string): void {
    const { level, owner, power } = this;
    const from = partNamed(owner, gun);
    shoot(level, owner, { model: 'ZD3', from, power, target: aimPoint(level, aboveIt) });
  }
  private holdFire(): void {
    timers.clear(this, this.airNpcFire);
    timers.clear(this, this.airNpcFire2);
  }

  private readonly whirl = (): void => {
    const { owner } = this;
    owner.translateZ(WHIRL.on);
    owner.rotateY(WHIRL.round);
    owner.translateY(WHIRL.up);
  };
}
