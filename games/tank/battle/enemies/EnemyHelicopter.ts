import { getScript } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { UserStore } from '../../save/UserStore.ts';
import { partNamed } from '../find.ts';
import { ENEMIES, HELICOPTER_ROCKET } from '../rules.ts';
import { placeOf, turnTowards } from '../space.ts';
import { Crash } from './copter/Crash.ts';
import { MachineGun } from './copter/MachineGun.ts';
import { RocketSoldier } from './copter/RocketSoldier.ts';
import { Enemy } from './shared/Enemy.ts';
import { HealthStrip } from './shared/HealthStrip.ts';
import { Hum } from './shared/Hum.ts';
import { Move, moveOn, NODE, nextLeg, setOut } from './shared/path.ts';

const TURN = 0.05;
/** Milliseconds that it hovers at a node. */
const HOVERS = 1000;

/** A helicopter with a machine gun on one side and a soldier with rockets on the other. */
export class EnemyHelicopter extends Enemy {
  declare private gun: MachineGun;
  declare private soldier: RocketSoldier;
  declare private bloodUi: HealthStrip;
  private crash: Crash | null = null;
  private readonly hum = new Hum('airFly');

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
    if (level.kaishiyouxi) {
      this.gun.turn();
      this.soldier.turn(this.isTingLiu);
    }
    if (this.lujingNodes.length > 0) this.luJingUpdate();
  }

  override onDestroy(): void {
    this.gun.stop();
    this.soldier.stop();
    this.hum.stop();
  }

  luJingUpdate(): void {
    switch (this.selfMoveState) {
      case Move.Pick: {
        const node = this.lujingNodes[this.moveIndex]!;
        setOut(this, placeOf(node), true);
        this.isTingLiu = node.name === NODE.hover;
        this.soldier.getReady(this.isTingLiu);
        this.hum.start();
        this.selfMoveState = Move.Go;
        break;
      }
      case Move.Go:
        if (moveOn(this)) turnTowards(this.owner, this.selfMoveTargetPos, TURN);
        else if (this.isTingLiu) {
          timers.once(HOVERS, this, this.flyOn);
          this.selfMoveState = Move.Hover;
        } else this.selfMoveState = Move.Next;
        break;
      case Move.Next:
        this.selfMoveState = nextLeg(this);
        if (this.selfMoveState === Move.Done) this.hum.stop();
        break;
    }
  }

  hit(power: number): void {
    this.hp -= power;
    if (this.hp > 0) return void this.bloodUi.bloodNodeShow(this.hp / this.hpMax);
    if (this.crash) return;
    this.stop();
    this.crash = new Crash(this.level, this.owner, () => this.bloodUi.end());
  }

  stop(): void {
    const copter = partNamed(this.owner, 'Copter');
    const animator = copter && getScript(copter, Animator);
    if (animator) animator.speed = 0;
    this.activeState = 10;
    this.gun.stop();
    this.soldier.stop();
    this.hum.stop();
  }

  private flyOn(): void {
    this.selfMoveState = Move.Next;
  }
}
