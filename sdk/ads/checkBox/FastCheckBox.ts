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
    const { btn_ad, btn_normal, checkMark } = this;
    const offer = (offered: boolean) => {
      this.checkBox.visible = offered;
      btn_ad.visible = offered;
      btn_normal.visible = true;
    };
    const update = () => this.showByMark();
    FastLinkAdReceiveCheckBox.ins.showCheckBox(
      offer,
      btn_ad,
      btn_normal,
      checkMark,
      undefined,
      undefined,
      update,
    );
  }

  private showByMark(): void {
    this.btn_ad.visible = this.checkMark.visible;
    this.btn_normal.visible = !this.checkMark.visible;
  }
}
