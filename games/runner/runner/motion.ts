import { MathUtils, type Object3D } from 'three';
import { AnimType, isFlipping, isInAir, isJumping, isOnWall } from './AnimType.ts';
import { JumpKind } from './Moves.ts';
import type { Player } from './Player.ts';
import { FAST, MOST_TURN, SPEED } from './speeds.ts';

/** Share of his usual headway below which a runner counts as held up, and how quickly he notices. */
const HELD_UP = 0.4;
const NOTICE = 0.08;
/** For how many ticks he then gives way. */
const GIVE_WAY = 14;

/** Share of a turn that a model makes each tick, and how far it leans for it. */
const TURNING = 0.25;
const LEANING = 0.3;
/** Degrees that a runner at full boost lies forward, and the share of it that he bends each tick. */
const SPRINTING = 13;
const BENDING = 0.1;

/** Lets what a runner does follow from where he is: in the air, on the ground, at a wall. */
export function chooseState(runner: Player): void {
  const { moves, effects, walker } = runner;
  const { isbClimb, isPropUp, isTouchdown, isSideslip } = moves;
  const { grounded } = walker;
  const is = (type: AnimType) => runner.animType === type;

  if (!is(AnimType.clim) && isbClimb && !isPropUp) runner.play(AnimType.clim);
  else if (is(AnimType.clim) && !isbClimb && !isPropUp)
    runner.play(grounded ? AnimType.run : AnimType.falling);

  if (isInAir(runner.animType) && isTouchdown && !isPropUp && !isbClimb && grounded)
    runner.play(AnimType.run);

  const held = isTouchdown || isPropUp || isbClimb || isSideslip;
  const busy = isInAir(runner.animType) || is(AnimType.slide) || isFlipping(runner.animType);
  if (!held && !busy && !grounded) runner.play(AnimType.falling);
  if (!isInAir(runner.animType)) effects.show('Big Jump Particle', false);

  const onAnything = isOnWall(runner.animType) || isJumping(runner.animType);
  if (isSideslip && !onAnything && !isPropUp && !isbClimb && !isTouchdown) startWallRun(runner);

  showPace(runner);
}

/** Dust under his feet while he runs, and what is seen of a boost. */
function showPace({ animType, effects, m_speedWAdd }: Player): void {
  if (animType !== AnimType.run) effects.pause('Run Particle');
  else if (!effects.isPlaying('Run Particle')) effects.play('Run Particle');
  effects.show('World Speed Line', m_speedWAdd >= FAST.lines);
  effects.show('Little Trail Speed', m_speedWAdd >= FAST.trail);
}

function startWallRun(runner: Player): void {
  const right = runner.moves.SideslipTpye === 1;
  runner.effects.play(right ? 'Wall Jump Particle L' : 'Wall Jump Particle R');
  runner.moves.pushToWall = Math.sign(runner.m_speedAD);
  runner.play(right ? AnimType.onWallRight : AnimType.onWallLeft);
}

/**
 * Sideways speed along a wall, or a jump off it when the player pushes the stick. The push that brought
 * him there doesn't count: he holds it on, and would never get to run.
 */
function steerOnWall(runner: Player): number {
  const { moves, m_speedAD } = runner;
  const push = Math.sign(m_speedAD);
  if (push !== moves.pushToWall) moves.pushToWall = 0;
  if (moves.pushToWall !== 0) return 0;
  if (push === (runner.animType === AnimType.onWallRight ? -1 : 1)) moves.onJump(JumpKind.wall);
  return m_speedAD;
}

/** Moves a runner on by one tick, as what he does asks for. */
export function walkOn(runner: Player): void {
  const { walker } = runner;
  runner.m_localRotationEulerY = MathUtils.clamp(runner.m_localRotationEulerY, -MOST_TURN, MOST_TURN);
  const ahead = SPEED.forward + runner.m_speedWAdd;
  let aside = runner.m_speedAD;
  let [up, forward, fall]: [number, number, number] = [0, ahead, SPEED.fall];

  if (runner.animType === AnimType.clim) {
    [up, forward, fall] = [SPEED.climb, 0, 0];
    aside *= SPEED.sidewaysOnWall;
    runner.m_localRotationEulerY = 0;
  } else if (runner.animType === AnimType.cheng) {
    [up, forward, fall] = [SPEED.vault, SPEED.vault, 0];
    aside = 0;
    runner.m_localRotationEulerY = 0;
  } else if (isOnWall(runner.animType)) {
    fall = SPEED.fallOnWall;
    aside = steerOnWall(runner);
    if (isJumping(runner.animType)) return;
  } else if (runner.animType === AnimType.Idle) {
    [forward, fall] = [0, 0];
    aside = 0;
  } else if (isHeldUp(runner, ahead)) aside = -runner.moves.heldPush;
  walker.fallSpeed = fall;
  walker.walk.set(aside, up, forward);
  const sprint = runner.animType === AnimType.run ? runner.m_speedWAdd / SPEED.mostBoost : 0;
  if (runner.body.model) lean(runner.body.model, runner.m_localRotationEulerY, sprint);
}

/**
 * He steers against something and makes no headway. For a moment he gives way to the other side and gets
 * past it: nobody hangs on an edge for as long as a finger is held.
 */
function isHeldUp(runner: Player, ahead: number): boolean {
  const { moves, owner, m_speedAD } = runner;
  const { z } = owner.position;
  const headway = MathUtils.clamp((z - moves.lastZ) / ahead, 0, 1);
  moves.lastZ = z;
  moves.pace = m_speedAD === 0 ? 1 : MathUtils.lerp(moves.pace, headway, NOTICE);
  if (moves.pace < HELD_UP) {
    moves.pace = 1;
    moves.givesWay = GIVE_WAY;
    moves.heldPush = m_speedAD;
  }
  moves.givesWay = Math.max(moves.givesWay - 1, 0);
  return moves.givesWay > 0;
}

/** Turns a model towards where he goes, and lets him lean into the curve and into his `sprint` (0 to 1). */
export function lean({ rotation }: Object3D, degrees: number, sprint: number): void {
  rotation.x = MathUtils.lerp(rotation.x, MathUtils.degToRad(SPRINTING) * sprint, BENDING);
  rotation.y = MathUtils.lerp(rotation.y, MathUtils.degToRad(degrees), TURNING);
  rotation.z = -rotation.y * LEANING;
}
