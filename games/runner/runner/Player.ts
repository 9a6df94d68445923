import type { Object3D } from 'three';
import { addScript, getScript } from '../../../engine/script/life.ts';
import { Script } from '../../../engine/script/Script.ts';
import { turn } from '../../../engine/world/turns.ts';
import { Walker } from '../../../engine/world/Walker.ts';
import { RACE_VIEW } from '../camera/views.ts';
import { race } from '../race/Race.ts';
import { Global } from '../save/Global.ts';
import { Vector3 } from '../tool/Vector3.ts';
import { AnimType, isFinishing } from './AnimType.ts';
import { Body } from './Body.ts';
import { Effects } from './Effects.ts';
import { Finish } from './Finish.ts';
import { followRunner } from './follow.ts';
import { Moves } from './Moves.ts';
import { makeRoom } from './makeRoom.ts';
import { chooseState, walkOn } from './motion.ts';
import { placeRunner } from './places.ts';
import { OUT_OF_STEP, SPEED } from './speeds.ts';

/**
 * One of the six who race: the player or a rival. What he wears is his `body`, what he does in the
 * course his `moves`, and how his race ends his `finish`.
 */
export class Player extends Script<Object3D> {
  isEnemy = true;
  /** A rival's number, 0 to 4. */
  EnemyId = 0;

  readonly body = new Body(this);
  readonly moves = new Moves(this);
  readonly finish = new Finish(this);
  readonly effects = new Effects();

  /** What he does now. */
  animType = AnimType.Idle;
  /** Forward speed that boosts have added. */
  m_speedWAdd = 0;
  /** Sideways speed: what the joystick says. */
  m_speedAD = 0;
  readonly m_speedADCoefficient = SPEED.sideways;
  /** Degrees that he is turned aside. */
  m_localRotationEulerY = 0;
  /** How far ahead of the player the camera looks. */
  _Zoffset: number = RACE_VIEW.ahead;
  /** The point that the camera follows. */
  offesetPos = new Vector3();
  /** Held still ("zhanting": pause). */
  isZhanting = false;

  /** Where he comes back to when he has fallen. */
  my_recoveryPos = new Vector3();
  /** Where a rival stands who rises with the course. */
  m_pos = new Vector3();

  /** His number among the six: no two do the same at the same moment. */
  get lane(): number {
    return this.isEnemy ? this.EnemyId + 1 : 0;
  }
  /** Pledged. */
  get m_IsLoad(): boolean {
    return this.body.ready;
  }
  get m_RankingNum(): number {
    return this.finish.place;
  }
  get isvictory(): boolean {
    return this.finish.done;
  }
  /** The player has passed the point where the last rivals catch up. */
  get m_isAiF(): boolean {
    return this.finish.caughtUp;
  }
  set m_isAiF(on: boolean) {
    this.finish.caughtUp = on;
  }

  /** What carries him. */
  get walker(): Walker {
    this.legs ??= getScript(this.owner, Walker) ?? addScript(this.owner, Walker, { gravity: SPEED.gravity });
    return this.legs;
  }
  private legs: Walker | undefined;

  /** A copied runner begins anew. */
  override copyFrom(): void {}

  /**
   * Dresses him for a race: a back spray and a skin from 0. With `isSetPos` he also forgets the race
   * before and looks ahead.
   */
  init(skinType: number, skinIndex: number, _playerCount = 0, isSetPos = true): void {
    this.callOff();
    this.effects.calm();
    if (isSetPos) {
      this.offesetPos = new Vector3();
      this.m_speedWAdd = 0;
      this.m_speedAD = 0;
      this.m_localRotationEulerY = 0;
      this.moves.reset();
      this.kaishi();
      turn(this.owner, 0, 0, 0);
    }
    this.body.wear({ spray: skinType, model: skinIndex + 1, trail: Global.DanceIndex });
  }

  /** Puts on what the player tries out, and runs; `skinIndex` is a model number, from 1. */
  changeInit(skinType: number, skinIndex: number, DanceIndex: number): void {
    this.body.wear({ spray: skinType, model: skinIndex, trail: DanceIndex }, () => this.startMove());
  }

  /** Puts him on his place at the start. */
  InitPlayerPos(isSetPos: boolean): void {
    if (isSetPos) placeRunner(this);
  }

  /** Puts him back where he last stood safely, without his boost. */
  recoveryMove(): void {
    if (!race.isOn) return;
    this.owner.position.copy(this.my_recoveryPos);
    this.m_speedWAdd = 0;
    this.moves.reset();
    this.walker.halt();
    this.play(AnimType.run);
  }

  /** Begins a move, or comes in so many seconds later. Who has come in makes none any more. */
  play(animType: AnimType, from = 0): void {
    if (!this.body.animator || isFinishing(this.animType)) return;
    this.body.animator.play(animType, undefined, from);
    this.animType = animType;
  }

  startMove(): void {
    this.walker.enabled = true;
    this.play(AnimType.run, this.lane * OUT_OF_STEP.run);
  }

  stopMove(): void {
    this.walker.halt();
    this.walker.fallSpeed = SPEED.fall;
    this.animType = AnimType.Idle;
    this.play(AnimType.Idle, this.lane * OUT_OF_STEP.idle);
  }

  /** Ends his race wherever he is: nothing of it comes over the next. */
  callOff(): void {
    this.finish.reset();
    this.stopMove();
  }

  /** Holds him still: he stands and waits. */
  zhanting(): void {
    this.isZhanting = true;
    this.walker.enabled = false;
    this.body.animator?.play(AnimType.Idle);
  }

  /** Lets him go on ("kaishi": begin). */
  kaishi(): void {
    this.isZhanting = false;
    this.walker.enabled = true;
    this.walker.fallSpeed = SPEED.fall;
    this.body.animator?.play(this.animType);
  }

  speedWAdd(addSpeed: number): void {
    this.moves.boost(addSpeed);
  }

  /** Gives the hand trails their usual length back ("huifu": restore). */
  huifu(): void {
    this.finish.shortenTrails();
  }

  override onUpdate(): void {
    if (this.isZhanting || !this.body.model) return;
    if (isFinishing(this.animType)) {
      this.finish.update();
      return;
    }
    if (!this.isEnemy) race.emit('moved');
    this.finish.updatePlace();
    if (race.isOn) this.runOn();
    if (this.isEnemy) makeRoom(this);
    followRunner(this);
  }

  private runOn(): void {
    this.m_speedWAdd = Math.max(this.m_speedWAdd - SPEED.boostDecay, 0);
    if (this.owner.position.y <= 0) this.recoveryMove();
    chooseState(this);
    walkOn(this);
  }
}
