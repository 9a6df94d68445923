import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { addScript, getScript } from '../../../engine/script/life.ts';
import { ButtonPair, isCheckBoxOffered, isTickedAtFirst } from './display.ts';
import { FastDelayDisplay } from './FastDelayDisplay.ts';
import { fast_videoAd_icon } from './fast_videoAd_icon.ts';

/** What a reward screen hands over: its two claims and its check box. */
export interface CheckBoxParts {
  /** Hears whether the check box is offered, to show or hide it. */
  onOffer?: (offered: boolean) => void;
  /** Claims with a video. */
  withVideo: Node2D;
  /** Claims without one. */
  plain: Node2D;
  checkMark: Node2D;
  /** Video marks that fade in as the settings say. */
  marks?: Node2D[];
  /** Shows the claim that fits the tick. It stays for later screens that give none. */
  update?: () => void;
}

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

  /** Offers the check box on a screen; where it isn't offered, the plain claim comes a little later. */
  showCheckBox({ onOffer, withVideo, plain, checkMark, marks = [], update }: CheckBoxParts): void {
    const offered = this.isShowCheckBox();
    onOffer?.(offered);
    for (const mark of marks) if (!getScript(mark, fast_videoAd_icon)) addScript(mark, fast_videoAd_icon);
    if (!offered) {
      addScript(plain, FastDelayDisplay);
      return;
    }
    if (update) this.updateBtnShow = update;
    this.init(withVideo, plain, checkMark);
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

  NegationCheckMark(): void {
    this.tick(!this.checkmark?.visible);
  }

  private tick(on: boolean): void {
    if (this.checkmark) this.checkmark.visible = on;
    if (this.adMark) this.adMark.visible = on;
  }
}
