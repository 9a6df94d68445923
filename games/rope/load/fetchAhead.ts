import { loadBodies } from '../../../engine/bodies/loadBodies.ts';
import { loader } from '../../../engine/load/loader.ts';
import { ESceneEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { MainDataProxy } from '../save/MainDataProxy.ts';
import { SceneManager } from '../scene/SceneManager.ts';
import { ALL_SOUNDS } from '../sound/names.ts';
import { LevelDataProxy } from '../tables/LevelDataProxy.ts';
import { _AllPrefabsNames } from './_AllPrefabsNames.ts';
import { ComResUrl } from './ComResUrl.ts';
import { EssentialResUrls } from './EssentialResUrls.ts';

const { Player, CameraRoot, CityScenePlan, Sky, man, Ninja, Wooden_Box, Bullet, Missile, bz, Explosion } =
  _AllPrefabsNames;
/** What nearly every visit begins with. */
const FIRST = [Player, CameraRoot, CityScenePlan, Sky, man, Ninja, Wooden_Box];
/** How people stand, walk and fall: nobody can be built without it. */
export const MOVES = 'Prefab3/Conventional/moves.lh';
/** What appears in the middle of a level, where nobody can wait for it. */
const IN_PLAY = [bz, Explosion, Bullet, Missile];

/** Pictures that screens show at once: all icons come with the first of them. */
const pictures = () => [ComResUrl.IconURL('Arrow'), ComResUrl.ImgURL('gloaters')];

const filesOf = (names: readonly string[]) => names.flatMap((name) => EssentialResUrls.PrefabURL(name) ?? []);

/** Hand, street and people: levels ask for them only when screens and tables are there. */
export const firstModels = () => filesOf(FIRST);

/** Whenever a level stands, brings what will be heard and seen in it, also at its end, and then the next level. */
export function fetchAhead(): void {
  MesManager.on(ESceneEvent.LevelLoadComplete, FIRST, async () => {
    // The first level may stand before the physics engine is there: nothing shall hold that up.
    await loadBodies();
    void loader.prefetch([...loader.listed(ALL_SOUNDS), ...pictures(), ComResUrl.MULTIPLIER_BAR]);
    void loader.prefetch(filesOf([...IN_PLAY, ...prefabsOf(MainDataProxy.instance.data.level + 1)]));
  });
}

/** The prefabs of a level, counted from 0, and of its place. */
function prefabsOf(index: number): readonly string[] {
  const row = LevelDataProxy.instance.dataList[index];
  const scene = SceneManager.instance.getScene('Scene');
  return (row && scene?.getSceneNode([`Level_${row.level}`, row.env])?.prefabsName) ?? [];
}
