import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { isLive } from '../../../engine/script/life.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { screenTimers } from '../../../engine/time/Timers.ts';
import { LangManager } from '../../core/language/LangManager.ts';
import { logInfo } from '../../core/log.ts';
import { profile } from '../../core/profile.ts';
import { makePrefab } from '../../core/services/prefabs.ts';
import { state } from '../../core/state.ts';

/** Two requests this close together open one page. */
const GUARD_MS = 100;
/** The page on a screen that is wider than high. */
const LANDSCAPE = { share: 0.6, height: 750, up: 55 };

/** Adds the key of the side-bar reward where the host has a side bar; elsewhere it hides the place. */
export async function showSliderBarBtn(parent: Node2D, hasReward: boolean): Promise<void> {
  await state.connecting;
  const available = (await state.sdk.checkSliderBarIsAvaliable()) || state.isTestMode;
  const spoken = LangManager.Ins.isZH || !profile.heedsLanguage;
  if (!available || !spoken) {
    parent.visible = false;
    return;
  }
  state.sliderBarHasReward = hasReward;
  logInfo('展示侧边栏按钮====showSliderBarBtn===hasReward:', hasReward);
  const button = await makePrefab('sdkPref/sdk/sliderBar/sliderBarBtn.json');
  if (button) parent.addChild(button);
}

/** The page on the screen. Hosts tell of every return to the game: that alone opens no second one over it. */
let shown: Node2D | undefined;

/** Opens the page that leads to the host's side bar and pays the reward for coming from there. */
export async function showSliderBarPage(): Promise<void> {
  if (state.isSliderBarPageShow || (shown && isLive(shown))) return;
  state.isSliderBarPageShow = true;
  const page = await makePrefab('sdkPref/sdk/sliderBar/sliderBarPage.json');
  screenTimers.once(GUARD_MS, showSliderBarPage, () => {
    state.isSliderBarPageShow = false;
  });
  if (!page) return;
  shown = page;
  state.sdkRoot.addChild(page);
  const box = page.child('box');
  if (!box || stage.width <= stage.height) return;
  const scale = (LANDSCAPE.share * stage.height) / LANDSCAPE.height;
  box.scale.set(scale);
  box.stretch = { ...box.stretch, centerY: -LANDSCAPE.up * scale };
}
