import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { Script } from '../../../engine/script/Script.ts';
import { FastLinkAdReceiveCheckBox } from './FastLinkAdReceiveCheckBox.ts';

/** A check box with its two buttons as one part for screen files. */
export class FastCheckBox extends Script<Node2D> {
  /** Nodes of the file that attaches the script. */
  checkBox!: Node2D;
  btn_ad!: Node2D;
  btn_normal!: Node2D;
  checkMark!: Node2D;

  onAdBtnClick: (() => void) | undefined;
  onNormalBtnClick: (() => void) | undefined;

  override onAwake(): void {
    this.checkBox.onTap(this, () => {
      this.checkMark.visible = !this.checkMark.visible;
      this.showByMark();
    });
    this.btn_ad.onTap(this, () => this.onAdBtnClick?.());
    this.btn_normal.onTap(this, () => this.onNormalBtnClick?.());
  }

  /** Offers the choice, and says what either button does. */
  init(onAdBtnClick: () => void, onNormalBtnClick: () => void): void {
    Object.assign(this, { onAdBtnClick, onNormalBtnClick });
    FastLinkAdReceiveCheckBox.ins.showCheckBox({
      onOffer: (offered) => {
        this.checkBox.visible = offered;
        this.btn_ad.visible = offered;
        this.btn_normal.visible = true;
      },
      withVideo: this.btn_ad,
      plain: this.btn_normal,
      checkMark: this.checkMark,
      update: () => this.showByMark(),
    });
  }

  private showByMark(): void {
    this.btn_ad.visible = this.checkMark.visible;
    this.btn_normal.visible = !this.checkMark.visible;
  }
}
