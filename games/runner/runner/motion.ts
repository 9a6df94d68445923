import { MathUtils } from 'three';
import { turn } from '../../../engine/world/turns.ts';
import { AnimType, isFlipping, isInAir, isJumping, isOnWall } from './AnimType.ts';
import { JumpKind } from './Moves.ts';
import type { Player } from './Player.ts';
import { FAST, MOST_TURN, SPEED } from './speeds.ts';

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

  if (!is(AnimType.run)) effects.pause('Run Particle');
  else if (!effects.isPlaying('Run Particle')) effects.play('Run Particle');
  effects.show('World Speed Line', runner.m_speedWAdd >= FAST.lines);
  effects.show('Little Trail Speed', runner.m_speedWAdd >= FAST.trail);
}

function startWallRun(runner: Player): void {
  const right = runner.moves.SideslipTpye === 1;
  runner.effects.show(right ? 'Wall Jump Particle L' : 'Wall Jump Particle R', true);
  runner.play(right ? AnimType.onWallRight : AnimType.onWallLeft);
}

/** Moves a runner on by one tick, as what he does asks for. */
export function walkOn(runner: Player): void {
  const { walker, moves } = runner;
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
    // Steering away from the wall jumps off it. The stick's right is the course's −x.
    const away = runner.animType === AnimType.onWallRight ? aside < 0 : aside > 0;
    if (away) {
      moves.onJump(JumpKind.wall);
      return;
    }
  } else if (runner.animType === AnimType.Idle) {
    [forward, fall] = [0, 0];
    aside = 0;
  }
  walker.fallSpeed = fall;
  walker.walk.set(aside, up, forward);
  if (runner.body.model) turn(runner.body.model, 0, runner.m_localRotationEulerY, 0);
}
