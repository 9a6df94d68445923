/*
 * Shows two lists of other games and tells the stage when the player leaves, so that whoever waits
 * for that event can go on. Buttons are tied on waking, the banner and the exit button are dealt
 * with on enabling, and the lists are filled at the start, the second a little later than the
 * first. Layouts may lack some buttons or lists, which are then passed over.
 */
import { gSdk } from '../../../../common/adapter/Platform.ts';
import { ScreenScript } from '../../../../common/screens/ScreenScript.ts';
import { List } from '../../../../engine/flat/List.ts';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import type { PartPath } from '../../../../engine/flat/names.ts';
import { addScript, getScript } from '../../../../engine/script/life.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { screenTimers } from '../../../../engine/time/Timers.ts';
import { UIManager } from '../../screens/UIManager.ts';
import { ADConfig } from '../config/ADConfig.ts';
import { AdList } from '../lists/AdList.ts';
import { SceneManager } from '../lists/SceneManager.ts';
import { FULL_SCREEN_AD_CLOSE } from '../moments.ts';
import { FakeExitBtn } from './FakeExitBtn.ts';

/** The second list comes after the first, or both would be asked for in one frame. */
const MAIN_LATER_MS = 5;

/** A screen full of other games, between two of the game's own. */
export class FullScreeAdView extends ScreenScript {
  /** The file of this screen; its layout says it. */
  declare scene: string;

  override onAwake(): void {
    this.whenThere('continueBtn', this.onContinue);
    this.whenThere('fakeExitBtn', this.onOpenListAd);
  }

  override onEnable(): void {
    gSdk.sdk.hideBannerqx(ADConfig.qx_banner_show_number);
    this.initFakeExitBtn();
  }

  override onStart(): void {
    const { SCROLL_HORIZONTAL, SCROLL_VERTICAL } = AdList;
    this.fill('headAdList', SCROLL_HORIZONTAL);
    screenTimers.once(MAIN_LATER_MS, this, this.fill, 'mainAdList', SCROLL_VERTICAL);
  }

  /** Leads on. */
  onContinue(): void {
    this.closeView();
  }

  onOpenListAd(): void {
    // On the FULLAD1 screen itself there is nowhere further to lead, so the tap does nothing.
    if (this.scene !== UIManager.FULLAD1) void SceneManager.inst.openScene(UIManager.FULLAD1);
  }

  closeView(): void {
    // Closing comes before telling: SceneManager has then forgotten this screen, and a listener
    // may open the same one again without being refused.
    SceneManager.inst.closeScene(this.scene);
    stage.emit(FULL_SCREEN_AD_CLOSE);
  }

  initFakeExitBtn(): void {
    const exitBtn = this.part('exitBtn', Node2D);
    exitBtn.visible = true;
    // Enabling may happen more than once, but the script is added only once, or one tap would be
    // heard twice.
    if (!getScript(exitBtn, FakeExitBtn)) addScript(exitBtn, FakeExitBtn);
  }

  private whenThere(name: PartPath, tapped: () => void): void {
    const button = this.owner.find(name);
    if (button) this.onTap(button, tapped);
  }
  private fill(name: PartPath, scrollDir: number): void {
    const list = this.owner.find(name);
    // A part of that name that isn't a List gets no script and asks for no games.
    if (list instanceof List) addScript(list, AdList).requestAdData('endPage', true, scrollDir);
  }
}
