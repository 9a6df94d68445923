import { fadeAway } from '../../../common/screens/motion.ts';
import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { loadBodies } from '../../../engine/bodies/loadBodies.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { loader } from '../../../engine/load/loader.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { makePrefab } from '../../../engine/world/prefabs.ts';
import { SdkNativeUtils } from '../../../sdk/index.ts';
import { MODELS } from '../scene/files.ts';
import { SceneHub } from '../scene/SceneHub.ts';
import { BATTLE_SOUNDS } from '../sound/names.ts';
import { gameSound, keepSwitches } from '../sound/switches.ts';
import { LATER_FILES } from './names.ts';
import { placeLogo } from './placeLogo.ts';
import { UiHub } from './UiHub.ts';

const BAR_WIDTH = 500;
/** Over the display of the battle, which opens behind it. */
const Z_ORDER = 100;

const FirstUI = { logo: Node2D, barValue: Node2D };

/** What players see first, until the first level stands. */
export class PanelFirst extends screenWith(FirstUI) {
  override onEnable(): void {
    UiHub.firstUI = this;
    this.owner.zIndex = Z_ORDER;
    placeLogo(this.logo);
    this.logo.visible = !SdkNativeUtils.isNative;
    void this.load();
  }

  private async load(): Promise<void> {
    const bodies = loadBodies();
    const progress = (share: number) => this.onProgress(share / 2);
    // Battles copy everything from it.
    await loader.need(MODELS, progress);
    await bodies;
    SceneHub.models = makePrefab(MODELS);
    gameSound.follow(keepSwitches);
    void UiHub.ShowUIPanel('GameRun', false);
  }

  /** Shows how much is loaded, from 0 to 1. */
  onProgress(share: number): void {
    this.barValue.width = BAR_WIDTH * share;
  }

  /** Lets the level shine through, and ends. */
  closeFun(): void {
    UiHub.firstUI = null;
    fadeAway(this.owner);
    // What is heard in a battle and opens over it comes while the player looks round.
    void loader.prefetch([...loader.listed(BATTLE_SOUNDS), ...LATER_FILES]);
  }
}

registerScript('script/core/PanelFirst', PanelFirst);
