import { type Object3D, Vector3 } from 'three';
import { chance } from '../../../../engine/random.ts';
import { childNamed } from '../../../../engine/script/find.ts';
import { addScript, getScript, setActive } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { Walker } from '../../../../engine/world/Walker.ts';
import { UserStore } from '../../save/UserStore.ts';
import { SoundPlayer } from '../../sound/SoundPlayer.ts';
import { getNpcChip } from '../damage/wreck.ts';
import { partNamed } from '../find.ts';
import { between } from '../random.ts';
import { ENEMIES } from '../rules.ts';
import { face, frontOf, placeOf, towards, turnTowards } from '../space.ts';
import { CarPathTrigger } from './CarPathTrigger.ts';
import { leanOnSlope } from './car/leanOnSlope.ts';
import { aboveIt, aimPoint, shoot } from './shared/aim.ts';
import { breakUp, leaveLater } from './shared/death.ts';
import { Enemy, UnitState } from './shared/Enemy.ts';
import { Move, NODE, nextLeg, setOut } from './shared/path.ts';

const TURN = 0.08;
/** The gunner fires up to so many milliseconds later than he could; after half of his shots two quick ones follow. */
const HESITATION = 200;
const QUICK = 200;
const PAIR = 2;
/** The second car holds its fire but for this part of its path. */
const SHY = { name: 'qichebing_1', from: 3, to: 8 };
/** The car as a walker: as long and wide as it is, standing on its wheels. */
const FRAME = { box: new Vector3(1.2, 1, 2.64), offset: new Vector3(-0.04, 0.52, 0.09) };

/** A car with a driver and a gunner. It drives through the volumes of its path, one after the other. */
export class EnemyCarSquad extends Enemy {
  declare cd: number;
  /** The gunner fires; he may look at the player. */
  isFire1 = false;
  isFireOk = false;
  /** It has come to its end. */
  tingzhi = false;
  /** Quick shots that are left. */
  shuangLianJi = 0;
  nowNode: Object3D | null = null;
  chips: Object3D[] | null = null;
  declare private selfCharacter: Walker;
  private base: Object3D | undefined;
  private gunner: Object3D | undefined;
  private riders: Object3D[] = [];
  private effects: Object3D[] = [];

  initData(): void {
    const { owner } = this;
    this.enlist(ENEMIES.car);
    const find = (name: string) => partNamed(owner, name);
    this.selfCharacter = addScript(owner, Walker, FRAME);
    addScript(owner, CarPathTrigger, { car: this });
    this.cd = 700 * UserStore.hurtValue;
    this.base = childNamed(owner, 'base');
    this.gunner = find('Enemy_AKNpc');
    this.riders = [find('Enemy_Npc') ?? [], this.gunner ?? []].flat();
    this.play('Sit', 'Fire');
    const effects = [find('E1_0') ?? [], find('E1_1') ?? []].flat();
    this.effects = effects.length === 2 ? effects : [];
    this.showEffects(false);
  }

  override onUpdate(): void {
    // It would roll on for ever, and a player who goes on after a defeat would look for it in vain.
    if (!this.isOn || !this.level.kaishiyouxi) return void this.selfCharacter.walk.set(0, 0, 0);
    if (this.lujingNodes.length > 0) this.luJingUpdate();
    if (this.base) leanOnSlope(this.owner, this.base);
    if (this.isFireOk) this.fireTurn();
  }

  luJingUpdate(): void {
    switch (this.selfMoveState) {
      case Move.Pick:
        this.nowNode = this.lujingNodes[this.moveIndex]!;
        setOut(this, placeOf(this.nowNode), true);
        if (this.nowNode.name !== NODE.start) this.isFireOk = true;
        this.selfMoveState = Move.Go;
        break;
      case Move.Go:
        this.drive();
        break;
      case Move.Next:
        if (this.owner.name === SHY.name) this.mindPlace();
        this.selfMoveState = nextLeg(this, true);
        if (this.selfMoveState === Move.Done) this.driveToEnd();
        break;
    }
  }

  /** The car drives into a volume. */
  luJIngPanDuan(met: Object3D): void {
    if (this.tingzhi) return;
    if (met.name === NODE.end) {
      this.selfMoveState = Move.Done;
      this.showEffects(false);
      this.selfCharacter.walk.set(0, 0, 0);
      this.tingzhi = true;
    } else if (met === this.nowNode) {
      this.selfMoveState = Move.Next;
      if (this.owner.name !== SHY.name) this.openFire();
    }
  }

  hit(power: number, from: Vector3): void {
    this.hp -= power;
    if (this.hp > 0 || this.chips) return;
    const { owner, level } = this;
    this.showEffects(false);
    this.stop();
    this.activeState = UnitState.Out;
    this.selfCharacter.destroy();
    this.play('Npc_death', 'Npc_death');
    this.chips = [...new Set([...(getNpcChip(owner) ?? []), ...this.riders])];
    breakUp(this.chips, { direction: towards(from, placeOf(owner)), isDirected: true });
    leaveLater(level, owner);
  }

  stop(): void {
    timers.clear(this, this.addZiDan);
  }

  /** The last volume halts it: it must not miss that one. */
  private driveToEnd(): void {
    this.nowNode = this.lujingNodes[this.moveIndex]!;
    setOut(this, placeOf(this.nowNode), true);
    this.selfMoveState = Move.Go;
  }

  private drive(): void {
    const { owner, selfMoveDirect: way } = this;
    this.showEffects(true);
    turnTowards(owner, placeOf(owner).add(way), TURN);
    this.selfCharacter.walk.copy(frontOf(owner)).setY(0).setLength(this.selfMoveSpeed);
  }

  private mindPlace(): void {
    if (this.moveIndex === SHY.from) this.openFire();
    if (this.moveIndex !== SHY.to) return;
    this.stop();
    this.isFire1 = false;
  }

  private openFire(): void {
    if (this.isFire1) return;
    this.isFire1 = true;
    this.fire();
  }

  private fireTurn(): void {
    if (this.isFire1 && this.gunner) face(this.gunner, placeOf(this.level.playerHitPos));
  }

  private fire(): void {
    const isQuick = this.shuangLianJi > 0;
    if (!isQuick && chance.next() > 0.5) this.shuangLianJi = PAIR;
    timers.once(isQuick ? QUICK : this.cd + between(0, HESITATION), this, this.addZiDan);
  }

  private addZiDan(): void {
    if (!this.isFire1) return;
    const { level, owner, power } = this;
    SoundPlayer.playSound('npcack');
    const from = partNamed(this.gunner, 'FirePoint');
    shoot(level, owner, { model: 'ZD4', from, power, target: aimPoint(level, aboveIt) });
    if (this.shuangLianJi > 0) this.shuangLianJi--;
    this.fire();
  }

  /** What driver and gunner do. */
  private play(driver: string, gunner: string): void {
    for (const rider of this.riders)
      getScript(rider, Animator)?.play(rider === this.gunner ? gunner : driver);
  }
  private showEffects(on: boolean): void {
    for (const effect of this.effects) setActive(effect, on);
  }
}
