/*
 * Leads a soldier from his path into the fight. While On he walks; the first update that finds
 * kaishiyouxi set makes him Alarmed, and from then on he turns to the player and fires, unless
 * dengdai sends him to the end of his path first. Shots form a chain: fire sets a timer for
 * addZiDan, which shoots and calls fire again. Being hit to death or stopped puts him Out and
 * clears that timer.
 */
import type { Object3D, Vector3 } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { getScript } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { UserStore } from '../../save/UserStore.ts';
import { SoundPlayer } from '../../sound/SoundPlayer.ts';
import { partNamed } from '../find.ts';
import { LevelActionState } from '../level/LevelActionState.ts';
import { between } from '../random.ts';
import { tagOf } from '../roster/trace.ts';
import { ENEMIES } from '../rules.ts';
import { placeOf, towards, turnTowards } from '../space.ts';
import { Hideout } from './infantry/Hideout.ts';
import { aboveIt, aimPoint, shoot } from './shared/aim.ts';
import { breakUp, leaveLater } from './shared/death.ts';
import { Enemy, UnitState } from './shared/Enemy.ts';
import { Move, moveOn, NODE, nextLegOrEnd, setOut } from './shared/path.ts';

/** How much of the way to its wanted turn a soldier goes in a tick, walking and aiming. */
const WALKING_TURN = 0.05;
const AIMING_TURN = 0.1;
/** His shots come up to this much later than he could fire, in milliseconds. */
const HESITATION = 1000;

/** What tells the two kinds of soldiers apart. */
const KINDS = {
  aknpc: {
    model: 'Enemy_AKNpc',
    shell: 'ZD4',
    gap: 1000,
    sounds: ['npcack', 'npcXiaoBingSheJi'],
    flashes: true,
  },
  rpgnpc: { model: 'Enemy_RPGNpc', shell: 'ZD2', gap: 1500, sounds: ['npcdaodan'], flashes: false },
} as const;

/** A soldier with a rifle or a rocket: stands at a window, behind a door or in the open. */
export class EnemyInfantry extends Enemy {
  typeName: keyof typeof KINDS = 'aknpc';
  declare cd: number;
  isFire = true;
  /** He has to go on to the end of his path before he fires. */
  dengdai = false;
  private slefAnimator: Animator | undefined;
  declare private hideout: Hideout;

  initData(): void {
    const { owner, level } = this;
    this.enlist(ENEMIES.infantry);
    // Any other tag, or none, makes him a rifleman.
    this.typeName = tagOf(owner) === 'rpgnpc' ? 'rpgnpc' : 'aknpc';
    const { model, gap } = KINDS[this.typeName];
    const figure = childNamed(owner, model);
    this.slefAnimator = figure && getScript(figure, Animator);
    this.cd = gap * UserStore.hurtValue;
    this.hideout = new Hideout(level, owner);
    this.slefAnimator?.play('Npc_baitou');
  }

  override onUpdate(): void {
    const { level } = this;
    if (this.activeState === UnitState.Out || level.actionState !== LevelActionState.Battle) return;
    if (this.activeState === UnitState.On) {
      // The step comes before the alarm on purpose: it lets pick set dengdai at a waiting node.
      // Alarmed without it, he would never be moved along his path again and would fire from where
      // he stands.
      this.luJingUpdate();
      if (level.kaishiyouxi) this.activeState = UnitState.Alarmed;
    } else if (level.kaishiyouxi) {
      if (this.dengdai) this.luJingUpdate();
      else this.fireTurn();
    }
  }

  luJingUpdate(): void {
    if (this.lujingNodes.length === 0) return;
    switch (this.selfMoveState) {
      case Move.Pick:
        this.pick(this.lujingNodes[this.moveIndex]!);
        break;
      case Move.Go:
        if (moveOn(this)) turnTowards(this.owner, this.selfMoveTargetPos, WALKING_TURN);
        else this.selfMoveState = Move.Next;
        break;
      case Move.Next:
        this.selfMoveState = nextLegOrEnd(this);
        if (this.selfMoveState === Move.Done) this.dengdai = false;
        break;
    }
  }

  fireTurn(): void {
    turnTowards(this.owner, placeOf(this.level.playerHitPos), AIMING_TURN);
    if (!this.isFire) return;
    // Lets the chain be started just once; after that addZiDan keeps it going by itself.
    this.isFire = false;
    // He may have been on his way.
    this.slefAnimator?.play('Npc_baitou');
    this.fire();
  }

  fire(): void {
    this.hideout.windowsXiaoShi();
    // The wait is drawn anew after each shot. A rifleman with a hurtValue of 1 has a cd of 1000,
    // so he waits between 1000 and 2000 ms.
    timers.loop(this.cd + between(0, HESITATION), this, this.addZiDan);
  }

  hit(power: number, from: Vector3): void {
    this.hp -= power;
    if (this.hp > 0) return;
    const { owner, level } = this;
    this.stop();
    this.slefAnimator?.play('Npc_death');
    const direction = towards(from, placeOf(owner));
    // Only the first child is thrown; slice gives an empty list if the owner has no children.
    breakUp(owner.children.slice(0, 1), { spread: 80, lift: 200, direction });
    leaveLater(level, owner);
  }

  stop(): void {
    this.activeState = UnitState.Out;
    timers.clear(this, this.addZiDan);
  }
  override jixu(): void {
    this.activeState = UnitState.On;
    // stop has cleared the pending shot, so fireTurn must be allowed to start the chain once more.
    this.isFire = true;
  }

  private pick(node: Object3D): void {
    const { level } = this;
    setOut(this, placeOf(node), true);
    if (node.name === NODE.wait) {
      this.dengdai = true;
      // Leaves selfMoveState at Pick, so the same node is picked again at each update until the
      // battle begins. Only then does the door go and he sets out.
      if (!level.kaishiyouxi) return;
      this.hideout.doorXiaoShi();
    }
    this.slefAnimator?.play('Npc_yidong');
    this.selfMoveState = Move.Go;
  }

  private addZiDan(): void {
    const { level, owner, power } = this;
    const { shell, sounds, flashes } = KINDS[this.typeName];
    this.slefAnimator?.restart('Fire');
    for (const sound of sounds) SoundPlayer.playSound(sound);
    const from = partNamed(owner, 'FirePoint');
    shoot(level, owner, { model: shell, from, power, flashes, target: aimPoint(level, aboveIt) });
    this.fire();
  }
}
