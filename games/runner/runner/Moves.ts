import { Vector3 as Vector } from 'three';
import { type RaceEvents, race } from '../race/Race.ts';
import { Global } from '../save/Global.ts';
import { Util } from '../tool/Util.ts';
import type { Vector3 } from '../tool/Vector3.ts';
import { AnimType, isFinishing, isFlipping, isInAir, isJumping } from './AnimType.ts';
import type { Player } from './Player.ts';
import { FAST, SPEED } from './speeds.ts';

/** Why a runner jumps. */
export enum JumpKind {
  /** Off a wall that he ran along. */
  wall = 0,
  /** Off the edge of a floor. */
  edge = 1,
  pad = 2,
  /** Over the top of a wall that he climbed. */
  top = 3,
}

type Deed = keyof Pick<RaceEvents, 'boosted' | 'jumped' | 'landed' | 'sank' | 'splashed'>;

/** A pad that is hit out of the air throws twice as high and far. */
const BIG_JUMP = 2;
/** How much a boost adds to the height of jumps. */
const HEIGHT_FROM_BOOST = 10;
const FLIP_HEIGHT = 2;
/** What a slow-down leaves of a boost. */
const SLOWED = 0.2;

/** How a runner answers to the volumes of the course: jumps, climbs, slides, boosts. */
export class Moves {
  // In which volumes he is.
  isbClimb = false;
  isPropUp = false;
  isPropUpLimit = false;
  isSideslip = false;
  /** The wall is on his right (1) or left (0). */
  SideslipTpye: 0 | 1 = 0;
  /** Where the stick was pushed (−1 or 1) when he came to the wall, until it is let go. */
  pushToWall = 0;
  isFlip = false;
  isSlide = false;
  /** How far he was a tick ago, and the share of his usual headway that he makes. */
  lastZ = 0;
  pace = 1;
  /** For how many ticks he still gives way to what held him up, against `heldPush`. */
  givesWay = 0;
  heldPush = 0;
  /** The floors under him: two where one goes over into the next. */
  private readonly floors = new Set<object>();

  constructor(private readonly runner: Player) {}

  /** He is over a floor. */
  get isTouchdown(): boolean {
    return this.floors.size > 0;
  }

  /** He is in no volume any more. */
  reset(): void {
    this.isbClimb = false;
    this.isPropUp = false;
    this.isPropUpLimit = false;
    this.floors.clear();
    this.isSideslip = false;
    this.isFlip = false;
    this.isSlide = false;
  }

  boost(addSpeed: number): void {
    const { runner } = this;
    this.tell('boosted');
    runner.m_speedWAdd = Math.min(runner.m_speedWAdd + addSpeed, SPEED.mostBoost);
    if (runner.m_speedWAdd >= FAST.trail) runner.effects.play('SpeedUp Particle');
  }

  /** Jumps with a `height` that grows with his boost, and an `even` one that doesn't. */
  onJump(kind: JumpKind, addSpeed = 0, height = 0, even = 0): void {
    if (!this.mayJump(kind)) return;
    const { runner } = this;
    const isBig = kind === JumpKind.pad && isInAir(runner.animType);
    const factor = isBig ? BIG_JUMP : 1;
    if (kind === JumpKind.pad) this.boost(addSpeed);
    runner.play(Util.getRandomInt(0, 100) >= 50 ? AnimType.jump2 : AnimType.jump);
    runner.effects.play('Jump Particle');
    if (isBig) runner.effects.show('Big Jump Particle', true);
    this.tell('jumped');
    if (!runner.isEnemy) Global.jumpAddProp();
    const up = (height || SPEED.jump) * (1 + HEIGHT_FROM_BOOST * runner.m_speedWAdd) * factor;
    this.leap(up, (SPEED.forward + runner.m_speedWAdd + even) * factor);
  }

  private mayJump(kind: JumpKind): boolean {
    const { animType } = this.runner;
    if (!race.isOn || isJumping(animType) || isFinishing(animType)) return false;
    if (this.isPropUp || this.isPropUpLimit) return false;
    if (animType === AnimType.clim && kind !== JumpKind.top) return false;
    const isBusy = this.isHanging() || this.isSideslip || this.isFlip || isFlipping(animType);
    return kind !== JumpKind.edge || !isBusy;
  }

  onFlip(addSpeed: number): void {
    const { runner } = this;
    this.isFlip = true;
    if (isFlipping(runner.animType)) return;
    this.boost(addSpeed);
    const flips = [AnimType.flip, AnimType.jump_cheng, AnimType.jump_cheng2] as const;
    runner.play(flips[Util.getRandomInt(0, 2)]!);
    const up = FLIP_HEIGHT * (1.5 + HEIGHT_FROM_BOOST * runner.m_speedWAdd);
    this.leap(up, SPEED.forward + runner.m_speedWAdd);
  }

  /** He has come onto a floor. Who falls later comes back to its `recoveryPos`, if it has one. */
  onTouchdown(floor: object, recoveryPos?: Vector3): void {
    const { runner } = this;
    this.floors.add(floor);
    const { animType } = runner;
    if (animType === AnimType.fallToRun || animType === AnimType.fallToLand) return;
    if (recoveryPos) runner.my_recoveryPos = recoveryPos;
    if (this.isFlip || this.isSlide || this.isHanging() || animType === AnimType.flip) return;
    runner.effects.play('Land Particle');
    if (!isInAir(animType)) {
      runner.play(AnimType.run);
      return;
    }
    this.tell('landed');
    runner.play(runner.m_speedWAdd >= FAST.land ? AnimType.fallToRun : AnimType.fallToLand);
  }

  /** He has left a floor: over its edge, unless another goes on there. */
  onEscTouchdown(floor: object): void {
    this.floors.delete(floor);
    if (!this.isTouchdown) this.onJump(JumpKind.edge);
  }

  onClimb(): void {
    this.isbClimb = true;
    if (!this.isPropUp) this.runner.play(AnimType.clim);
    else if (this.runner.walker.grounded) this.runner.play(AnimType.run);
  }

  onEscClimb(): void {
    const { runner } = this;
    this.isbClimb = false;
    if (!this.isPropUp) this.onJump(JumpKind.top);
    else if (runner.animType === AnimType.clim) runner.play(AnimType.cheng);
    else if (runner.walker.grounded) runner.play(AnimType.run);
    else if (runner.animType !== AnimType.run && runner.animType !== AnimType.cheng)
      runner.play(AnimType.falling);
  }

  /** He has reached the ledge at the top of a wall. */
  onPropUp(): void {
    const { runner } = this;
    this.isPropUp = true;
    if (isInAir(runner.animType)) {
      if (runner.walker.grounded) runner.play(AnimType.run);
    } else if (runner.animType === AnimType.clim && !this.isPropUpLimit) runner.play(AnimType.cheng);
  }

  onEscPropUp(): void {
    this.isPropUp = false;
    if (isInAir(this.runner.animType) && this.isbClimb) this.onClimb();
  }

  /** He is over the ledge. */
  onPropUpLimit(): void {
    this.isPropUpLimit = true;
    if (this.runner.animType === AnimType.cheng) this.runner.play(AnimType.run);
  }

  onEscPropUpLimit(): void {
    this.isPropUpLimit = false;
  }

  onSideslip(side: 0 | 1): void {
    const { runner } = this;
    this.SideslipTpye = side;
    this.isSideslip = true;
    this.pushToWall = Math.sign(runner.m_speedAD);
    if (runner.animType !== AnimType.run && runner.animType !== AnimType.clim)
      runner.play(side === 1 ? AnimType.onWallRight : AnimType.onWallLeft);
  }

  onEscSideslip(): void {
    this.isSideslip = false;
    if (this.runner.animType !== AnimType.run && !this.isbClimb) this.onJump(JumpKind.wall);
  }

  onSlide(addSpeed: number): void {
    this.isSlide = true;
    this.boost(addSpeed);
    this.runner.play(AnimType.slide);
  }

  onEscSlide(): void {
    this.isSlide = false;
    this.onRun();
  }

  onRun(): void {
    this.runner.play(AnimType.run);
  }

  SlowDown(): void {
    const { runner } = this;
    if (runner.animType !== AnimType.falling || runner.m_speedWAdd === 0) return;
    runner.m_speedWAdd *= SLOWED;
    this.tell('sank');
  }

  /** He has fallen into the sea. */
  splash(): void {
    if (!race.isOn) return;
    this.tell('splashed');
    this.runner.effects.play('Land Particle');
  }

  /** He hangs on a wall or heaves himself over its top. */
  private isHanging(): boolean {
    return this.runner.animType === AnimType.clim || this.runner.animType === AnimType.cheng;
  }

  /** Only of the player anybody wants to know. */
  private tell(what: Deed): void {
    if (!this.runner.isEnemy) race.emit(what);
  }

  /** Only upwards: his way forward is the one that he runs. Both speeds add as the sides of a right angle do. */
  private leap(up: number, even: number): void {
    this.runner.walker.jump(new Vector(0, Math.hypot(this.runner.m_speedAD, up, even), 0));
  }
}
