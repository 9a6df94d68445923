import { loadBodies } from '../../../../engine/bodies/loadBodies.ts';
import { loader } from '../../../../engine/load/loader.ts';
import { makePrefab, takeScene } from '../../../../engine/world/prefabs.ts';
import { endWorld, showWorld } from '../../../../engine/world/World.ts';
import '../../world/index.ts';
import { direct, type TestLevel } from './level.ts';

const FOLDER = 'res/Scene/Conventional';

/** Whether there is a level of that number. */
export const hasLevel = (number: number): Promise<boolean> =>
  loader.load(`${FOLDER}/Level${number}.ls`, { optional: true });

/** Opens a level as players have it, without any screen. */
export async function openRealLevel(number: number): Promise<TestLevel> {
  const files = [`${FOLDER}/Model.lh`, `${FOLDER}/Level${number}.ls`];
  await Promise.all([loadBodies(), loader.load(files)]);
  const world = takeScene(files[1]!);
  showWorld(world);
  return { ...direct(world, makePrefab(files[0]!)), end: () => endWorld(world) };
}
