import { vi } from 'vitest';
import { holdVideos, pass } from '../../../common/testing/player.ts';
// A game waits for this script by the clock on the wall. Here it is there before, however busy the machine is.
import '../../../engine/bodies/solver/index.ts';
import { isActive } from '../../../engine/script/life.ts';
import { seen } from '../../../engine/testing/seen.ts';
import type { LevelDirector } from '../battle/LevelDirector.ts';
import { LevelActionState } from '../battle/level/LevelActionState.ts';
import { shootAt } from '../battle/testing/marksman.ts';
import { SceneHub } from '../scene/SceneHub.ts';
import { Main } from '../start/Main.ts';

export { endVideos, pass, tap } from '../../../common/testing/player.ts';

/** Opens the whole game as a player has it, with videos that end when a test says so. */
export async function openGame(): Promise<void> {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/tank/' }));
  await new Main().start();
  holdVideos();
  await levelStands();
}

export const level = () => SceneHub.levelManager as LevelDirector;

/** Waits until a level can be begun, which may have to be another one than before. */
export async function levelStands(before?: LevelDirector): Promise<void> {
  await vi.waitUntil(() => {
    pass(0.1);
    return level() !== before && level()?.actionState === LevelActionState.WaitingForStart;
  });
  pass(1);
}

/** Waits for a screen by one of its parts. */
export async function opens(part: string): Promise<void> {
  await vi.waitUntil(() => {
    pass(0.1);
    return seen(part);
  });
  pass(1);
}

/** Shoots one enemy after the other, until the chests are there. */
export async function winBattle(): Promise<void> {
  for (let shots = 0; level().npcs.length > 0; shots++) {
    if (shots > 40) throw new Error(`After ${shots} shots ${level().npcs.length} enemies are left`);
    // Those who come by parachute come last.
    const enemy = level().npcs.find(isActive);
    if (enemy) shootAt(level(), enemy);
    pass(3);
  }
  await opens('BoxBtn1');
}
