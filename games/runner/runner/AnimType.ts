import type { MOVES } from '../art/runners/moves/moves.ts';

/** What a runner does; most are also the names of the model's animations. */
export enum AnimType {
  Idle = 'Idle',
  run = 'run',
  jump = 'jump',
  jump2 = 'jump2',
  falling = 'falling',
  /** A somersault in the air. */
  roll = 'roll',
  /** Landing at speed. */
  fallToRun = 'fallToRun',
  fallToLand = 'fallToLand',
  /** Climbing a wall. */
  clim = 'clim',
  /** Heaving over the top of a wall ("cheng": prop up). */
  cheng = 'cheng',
  onWallRight = 'onWallRight',
  onWallLeft = 'onWallLeft',
  slide = 'slide',
  flip = 'flip',
  jump_cheng = 'jump_cheng',
  jump_cheng2 = 'jump_cheng2',
  /** Past the finish line, still running out. */
  dance2 = 'action_cheer_02',
  /** The race is over for him. */
  dance1 = 'action_cheer_01',
}

/** What a runner's model can be seen to do. */
export type ClipName = keyof typeof MOVES;

const group = (...types: AnimType[]) => {
  const set = new Set(types);
  return (type: AnimType) => set.has(type);
};

export const isJumping = group(AnimType.jump, AnimType.jump2);
export const isInAir = group(AnimType.jump, AnimType.jump2, AnimType.falling, AnimType.roll);
export const isFlipping = group(AnimType.flip, AnimType.jump_cheng, AnimType.jump_cheng2);
export const isOnWall = group(AnimType.onWallRight, AnimType.onWallLeft);
export const isFinishing = group(AnimType.dance1, AnimType.dance2);
