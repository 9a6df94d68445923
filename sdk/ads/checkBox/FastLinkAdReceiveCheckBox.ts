import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { addScript, getScript } from '../../../engine/script/life.ts';
import { ButtonPair, isCheckBoxOffered, isTickedAtFirst } from './display.ts';
import { FastDelayDisplay } from './FastDelayDisplay.ts';
import { fast_videoAd_icon } from './fast_videoAd_icon.ts';

/** The check box that turns a claim into a video, on nodes that a game has already. */
export class FastLinkAdReceiveCheckBox {
  private static one: FastLinkAdReceiveCheckBox | undefined;

  static get ins(): FastLinkAdReceiveCheckBox {
    FastLinkAdReceiveCheckBox.one ??= new FastLinkAdReceiveCheckBox();
    return FastLinkAdReceiveCheckBox.one;
  }

  /** How often the box was offered since the page began. */
  showCount = 0;
  checkmark: Node2D | undefined;
  adMark: Node2D | undefined;
  btns: readonly Node2D[] = [];
  updateBtnShow: () => void = () => {
    const ticked = this.checkmark?.visible ?? false;
    const [withVideo, plain] = this.btns;
    if (withVideo) withVideo.visible = ticked;
    if (plain) plain.visible = !ticked;
  };

  isShowCheckBox(): boolean {
    return isCheckBoxOffered();
  }

  /**
   * Offers the check box on a screen; where it isn't offered, the claim without a video comes a little later.
   *
   * @param isCheckFun hears whether it is offered, to show or hide it.
   * @param btn1 claims with a video.
   * @param btn2 claims without one.
   * @param ad1 and `ad2` are video marks that fade in as the settings say.
   * @param updateBtnShow shows the claim that fits the tick. It stays for later screens that give none.
   */
  showCheckBox(
    isCheckFun: ((offered: boolean) => void) | undefined,
    btn1: Node2D,
    btn2: Node2D,
    checkmark: Node2D,
    ad1?: Node2D,
    ad2?: Node2D,
    updateBtnShow?: () => void,
  ): void {
    const offered = this.isShowCheckBox();
    isCheckFun?.(offered);
    for (const mark of [ad1, ad2])
      if (mark && !getScript(mark, fast_videoAd_icon)) addScript(mark, fast_videoAd_icon);
    if (!offered) {
      addScript(btn2, FastDelayDisplay);
      return;
    }
    if (updateBtnShow) this.updateBtnShow = updateBtnShow;
    this.init(btn1, btn2, checkmark);
  }

  /** Shows the check box without asking whether it is offered. */
  init(withVideo: Node2D, plain: Node2D, checkMark: Node2D, adMark?: Node2D): void {
    this.btns = [withVideo, plain];
    this.checkmark = checkMark;
    this.adMark = adMark;
    this.showCount++;
    this.tick(isTickedAtFirst());
    new ButtonPair([withVideo, plain], adMark).arrange(this.showCount);
    this.updateBtnShow();
  }

  /** Pledged. */
  NegationCheckMark(): void {
    this.tick(!this.checkmark?.visible);
  }

  private tick(on: boolean): void {
    if (this.checkmark) this.checkmark.visible = on;
    if (this.adMark) this.adMark.visible = on;
  }
}
