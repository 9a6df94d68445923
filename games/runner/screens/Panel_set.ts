/*
 * Lets the player flip sound, music and vibration, and keeps AudioController, the hall and the
 * marks on the screen in step. The values live in AudioController: a tap flips one there, then
 * `changed` redraws the marks and tells the hall. On opening, the marks are drawn at once, and
 * again when `followHall` calls back.
 */
import { followHall, tellHall } from '../../../common/sound/hallSwitches.ts';
import type { Button } from '../../../engine/flat/Button.ts';
import { SpotMoment } from '../../../sdk/index.ts';
import { AudioController } from '../sound/AudioController.ts';
import { Vibrations } from '../sound/files.ts';
import { PUiPanel_Name } from './names.ts';
import { clickSound, Panel_ParentClass } from './Panel_ParentClass.ts';
import { UiManager } from './UiManager.ts';

/** Places of the parts among the screen's children and transitions. */
const SOUND = 3;
const MUSIC = 4;
const VIBRATION = 5;
const CLOSE = 6;
const OPENING = 0;
const CLOSING = 1;
/** The mark among a switch's children that says "on". */
const ON_MARK = 1;

/** The settings: sounds, music and vibration, as the hall knows them, too. */
export class Panel_set extends Panel_ParentClass {
  constructor() {
    super('Setting');
    this.toggle(SOUND).onTap(this, this.IsPlaySound);
    this.toggle(MUSIC).onTap(this, this.IsPlayMusic);
    this.toggle(VIBRATION).onTap(this, this.IsPlayVibration);
    this.toggle(CLOSE).onTap(this, this.OnClickClose);
  }

  override InitUi(): void {
    super.InitUi();
    this.updateView();
    // The marks are drawn before the hall is asked, so the screen doesn't wait for an answer; the
    // callback draws them anew.
    followHall(AudioController.instance.switches, () => this.updateView());
    tavoSdk?.showSpot(SpotMoment.pause);
    this._view.transition(OPENING).play();
  }

  updateView(): void {
    const { isSound, isMusic, isShake } = AudioController.instance;
    this.mark(SOUND, isSound);
    this.mark(MUSIC, isMusic);
    this.mark(VIBRATION, isShake);
    // The menu below has a switch of its own for it.
    UiManager.instance().GetPanel(PUiPanel_Name.Panel_MainMenu)?.showShake();
  }

  IsPlaySound(): void {
    clickSound();
    AudioController.instance.isSound = !AudioController.instance.isSound;
    this.changed();
  }

  IsPlayMusic(): void {
    clickSound();
    AudioController.instance.isMusic = !AudioController.instance.isMusic;
    this.changed();
  }

  IsPlayVibration(): void {
    clickSound();
    AudioController.instance.isShake = !AudioController.instance.isShake;
    // Called after the flip, so the new setting is already in place when the vibration is asked
    // for.
    AudioController.instance.vibration(Vibrations.shortVibration);
    this.changed();
  }

  /** Tells the hall. */
  updateH5Data(): void {
    tellHall(AudioController.instance.switches);
  }

  OnClickClose(): void {
    // A second tap during the closing transition is dropped; otherwise it would click and start
    // the transition again.
    if (this._view.transition(CLOSING).playing) return;
    console.log('OnClickClose');
    clickSound();
    // CloseUi waits for the end of the transition, since it hides the view at once.
    this._view
      .transition(CLOSING)
      .play({ done: () => UiManager.instance().CloseUi(PUiPanel_Name.Panel_set) });
  }

  private changed(): void {
    this.updateView();
    this.updateH5Data();
  }

  private toggle(at: number): Button {
    return this._view.childAt(at) as Button;
  }

  private mark(at: number, on: boolean): void {
    this.toggle(at).childAt(ON_MARK)!.visible = on;
  }
}
