/*
 * Loads the game's own level files and hands them to the same director set-up as the bare test
 * levels, so both give a `TestLevel` that its opener must end.
 */
import { loadBodies } from '../../../../engine/bodies/loadBodies.ts';
import { loader } from '../../../../engine/load/loader.ts';
import { makePrefab, takeScene } from '../../../../engine/world/prefabs.ts';
import { endWorld, showWorld } from '../../../../engine/world/World.ts';
import '../../world/index.ts';
import { UserStore } from '../../save/UserStore.ts';
import { levelFile, MODELS } from '../../scene/files.ts';
import { direct, type TestLevel } from './level.ts';

/** The numbers of all levels that there are. */
export async function allLevels(): Promise<number[]> {
  await loader.versions();
  // Levels count from 1: a `levelMax` of 3 gives 1, 2, 3.
  return Array.from({ length: UserStore.levelMax }, (_, at) => at + 1);
}

/** Opens a level as players have it, without any screen. */
export async function openRealLevel(number: number): Promise<TestLevel> {
  // Scene and models are taken right after this, so both files and the bodies must be there first.
  await Promise.all([loadBodies(), loader.load([MODELS, levelFile(number)])]);
  const world = takeScene(levelFile(number));
  showWorld(world);
  return { ...direct(world, makePrefab(MODELS)), end: () => endWorld(world) };
}
