/*
 * Starts play once the first files are read, while the physics engine may still be loading.
 * `Start` sets up sound, begins fetching, then asks for a level and starts it before showing the
 * screens. Last, it plays a few effects far away to warm them up.
 */
import { Object3D, Vector3 } from 'three';
import { setActive } from '../../../engine/script/life.ts';
import { timers } from '../../../engine/time/Timers.ts';
import { SdkNativeUtils } from '../../../sdk/index.ts';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { _AllPrefabsNames } from '../load/_AllPrefabsNames.ts';
import { fetchAhead } from '../load/fetchAhead.ts';
import { EffectManager } from '../play/effect/EffectManager.ts';
import { GameManager } from '../play/level/GameManager.ts';
import { LevelManager } from '../play/level/LevelManager.ts';
import { GameObject } from '../play/prop/GameObject.ts';
import { GlobalD3Environment } from '../scene/GlobalD3Environment.ts';
import { UIGameLoding } from '../screens/UIGameLoding.ts';
import { chooseMusic } from '../sound/chooseMusic.ts';
import { setPitches } from '../sound/setPitches.ts';
import { InstanceT } from '../tool/InstanceT.ts';

/** Far from the scene, where effects are played once so that their first time in play is no slower than others. */
const ASIDE = new Vector3(1000, 0, 0);
const ASIDE_MS = 1000;

/** The start of play. */
@InstanceT.DecorateInstance
export class GameRoot {
  static readonly instance: GameRoot;

  Start(): void {
    GameObject.wakesAtStart = !SdkNativeUtils.isNative;
    setPitches();
    // Subscribes to `GameStart`, so it has to come before the level is started below.
    chooseMusic();
    fetchAhead();
    // Not awaited: the steps below run before the player has loaded.
    void LevelManager.LoadPlayer();
    GameManager.instance.Init();
    MesManager.event(ESceneEvent.GetRandomLevel);
    GameManager.instance.GameStart();
    MesManager.event(EUIEvent.ShowUIMain);
    UIGameLoding.instance.Show();
    this.InitEffect();
  }

  InitEffect(): void {
    const { Explosion, citie, bz } = _AllPrefabsNames;
    const aside = new Object3D();
    GlobalD3Environment.Scene3D.add(aside);
    // All three hang under one group, so a single call can switch them off together.
    for (const effect of [Explosion, citie, bz]) EffectManager.PlayEffect(effect, ASIDE, aside);
    // After 1000 ms the group is switched off; nothing here takes it out of the scene.
    timers.once(ASIDE_MS, aside, () => setActive(aside, false));
  }
}
