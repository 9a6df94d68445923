import { Color } from 'three';
import { tweens } from '../../../engine/time/Tweens.ts';
import { DAILY, type LevelKind } from '../race/LevelState.ts';
import { FIRST_CHALLENGE } from '../save/daily.ts';
import { LOOKS } from '../world/looks.ts';
import { scenery } from '../world/scenery.ts';

const CHANGE_MS = 2000;

/** The number of a race's look. */
export function paletteOf(kind: LevelKind, challenge: number): number {
  return kind === DAILY ? 1 + ((challenge - FIRST_CHALLENGE) % (LOOKS.length - 1)) : 0;
}

/** Sky and fog pass into the new colours; the sea has them at once. */
export function showPalette(index: number): void {
  const look = LOOKS[index]!;
  scenery.palette = index;
  scenery.sea.set(look.sea);
  for (const part of ['sky', 'fog'] as const) {
    const { r, g, b } = new Color(look[part]);
    tweens.stop(scenery[part]);
    tweens.to(scenery[part], { r, g, b }, CHANGE_MS);
  }
}
