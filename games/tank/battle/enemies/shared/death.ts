import type { Object3D } from 'three';
import { endLife } from '../../../../../engine/script/life.ts';
import { timers } from '../../../../../engine/time/Timers.ts';
import { bombEffect, dropEffect, getNpcChip, type Throw } from '../../damage/wreck.ts';
import { shrinkBefore } from '../../effects.ts';
import type { LevelDirector } from '../../LevelDirector.ts';
import { BLOWN } from '../../rules.ts';

/** Milliseconds until a wreck's pieces hit the floor and each other, and those that it lies about. */
const SOLID_AFTER = 300;
const LIES = 3000;

/** Blows a unit's pieces apart. */
export function breakUp(pieces: readonly Object3D[], thrown: Partial<Throw> = {}): void {
  bombEffect(pieces, { ...BLOWN, ...thrown });
  // Each piece has a timer of its own: a unit's death may have several steps.
  for (const piece of pieces) timers.once(SOLID_AFTER, piece, dropEffect, [piece]);
}

/** Takes a dead unit out of the level after a while. If it was the last one, the battle is won then. */
export function leaveLater(level: LevelDirector, unit: Object3D, ms = LIES): void {
  timers.once(ms, unit, leave, level, unit);
  for (const piece of getNpcChip(unit) ?? unit.children.slice(0, 1)) shrinkBefore(piece, ms);
}

export function leave(level: LevelDirector, unit: Object3D): void {
  if (level.finale === unit) level.finale = null;
  if (level.npcs.length === 0 && !level.finale) level.win();
  endLife(unit);
}
