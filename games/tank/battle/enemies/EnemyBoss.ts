/*
 * Steps the boss through his fight one state at a time. While he is on and the battle runs, each
 * update does one step of luJingUpdate: Pick chooses a node, Go walks there, and a node named
 * NODE.hover leads to Hover, any other straight to Next. Hover has no exit of its own: the retract
 * callback handed to EyeBeams moves him on through Retract and Leave to Next. Once a hit has used
 * up his health, the update only follows the death clip until he can leave.
 */
import type { Object3D } from 'three';
import { addScript, getScript } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { partNamed } from '../find.ts';
import { ENEMIES } from '../rules.ts';
import { placeOf, turnTowards } from '../space.ts';
import { BossEnd } from './boss/BossEnd.ts';
import { BossHead } from './boss/BossHead.ts';
import { BossHealthBar } from './boss/BossHealthBar.ts';
import { EyeBeams } from './boss/EyeBeams.ts';
import { leave } from './shared/death.ts';
import { Enemy, UnitState } from './shared/Enemy.ts';
import { Move, moveOn, NODE, nextLeg, setOut } from './shared/path.ts';

const TURN = 0.05;
/** Share of his last clip after which he is gone. */
const GONE = 0.9;

/** The boss: walks his path, stops, charges his eyes and holds two beams on whatever is before him. */
export class EnemyBoss extends Enemy {
  /** What he looks at while the player hides, and which of them now. */
  lookLuJIng: Object3D[] = [];
  lookNum = 0;
  private animator: Animator | undefined;
  /**
   * Neither this nor jiguang has a value before initData has run, and stop, onDestroy and the path
   * steps use both without a check.
   */
  declare private head: BossHead;
  declare private jiguang: EyeBeams;
  /** From the moment he is there: he may come in the middle of the battle. */
  private bloodUi: BossHealthBar | undefined;

  initData(): void {
    const { level, owner } = this;
    this.enlist(ENEMIES.boss);
    this.lookLuJIng = partNamed(owner.parent, `${owner.name}Look`)?.children ?? [];
    const body = owner.children[0];
    this.animator = body && getScript(body, Animator);
    this.animator?.play('Idle');
    this.head = new BossHead(owner);
    this.jiguang = new EyeBeams(level, owner, this.power, this.retract);
  }

  override onUpdate(): void {
    const { level } = this;
    this.bloodUi ??= new BossHealthBar(level, this.getBloodPosNode());
    this.bloodUi.bloodUpdate();
    // Stands before the tests below, so that the death clip is followed to its end even if
    // kaishiyouxi is no longer set.
    if (this.hp <= 0) return void this.fade();
    if (!this.isOn || !level.kaishiyouxi) return;
    if (this.lujingNodes.length > 0) this.luJingUpdate();
  }

  override onDestroy(): void {
    this.jiguang.end();
    this.head.calm();
  }

  luJingUpdate(): void {
    switch (this.selfMoveState) {
      case Move.Pick: {
        const node = this.lujingNodes[this.moveIndex]!;
        setOut(this, placeOf(node), true);
        this.isTingLiu = node.name === NODE.hover;
        this.selfMoveState = Move.Go;
        break;
      }
      case Move.Go:
        this.walk();
        break;
      case Move.Hover:
        this.fireEyes();
        break;
      case Move.Retract:
        // Until shrink returns true he stays in this state and it is called again at the next
        // update; only then is the head calmed.
        if (!this.jiguang.shrink()) break;
        this.head.calm();
        this.selfMoveState = Move.Leave;
        break;
      case Move.Leave:
        this.selfMoveState = Move.Next;
        break;
      case Move.Next:
        this.selfMoveState = nextLeg(this);
        break;
    }
  }

  hit(power: number): void {
    this.hp -= power;
    if (this.hp > 0) return void this.bloodUi?.bloodNodeShow(this.hp / this.hpMax);
    this.stop();
    timers.clearAll(this);
    // The clip must not start over: fade waits for its progress to reach GONE.
    this.animator?.setLoop('Die', false);
    this.animator?.play('Die');
    this.bloodUi?.end();
    addScript(this.owner, BossEnd, { level: this.level });
  }

  stop(): void {
    this.activeState = UnitState.Out;
    this.jiguang.end();
    this.head.calm();
  }
  override jixu(): void {
    this.activeState = UnitState.On;
  }

  private walk(): void {
    this.head.turn(this.selfMoveTargetPos, true);
    this.animator?.play('Walk');
    if (moveOn(this)) {
      turnTowards(this.owner, this.selfMoveTargetPos, TURN);
      return;
    }
    if (this.isTingLiu) this.animator?.play('Idle');
    this.selfMoveState = this.isTingLiu ? Move.Hover : Move.Next;
  }

  /** At the player while he aims; while he hides, from one place near him to the other. */
  private fireEyes(): void {
    const { level, head, jiguang } = this;
    const isSeen = level.aimState === 1;
    // A hidden player is replaced by one of the look places. If there is no place at this index,
    // the beams fall back to the player's own position.
    const target = (isSeen ? undefined : this.lookLuJIng[this.lookNum]) ?? level.playerHitPos;
    // While the head is still turning, the beams get no update and lookNum stays, so he finishes
    // one place before he takes the next.
    if (!head.turn(placeOf(target), false)) return;
    jiguang.update();
    if (isSeen) return;
    // Swaps between the first two places: 0 gives 1, and 1 gives (1 + 1) % 2 = 0. Further children
    // of the look node are not used.
    this.lookNum = (this.lookNum + 1) % 2;
    jiguang.update();
  }

  private readonly retract = (): void => {
    this.selfMoveState = Move.Retract;
  };

  private fade(): void {
    const { animator } = this;
    if (animator && animator.progress < GONE) return;
    if (animator) animator.speed = 0;
    leave(this.level, this.owner);
  }
}
