import type { PointData } from 'pixi.js';
import { gSdk } from '../../../../common/adapter/Platform.ts';
import { payOnce } from '../../../../common/screens/answers.ts';
import { Button } from '../../../../engine/flat/Button.ts';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import { Panel } from '../../../../engine/flat/Panel.ts';
import { display } from '../../screens/display.ts';
import { playVideo } from '../../screens/playVideo.ts';
import { UIManager } from '../../screens/UIManager.ts';
import { DataModule } from '../config/DataModule.ts';
import { TAP, TapBox } from './TapBox.ts';

/** On one host the bar only fills, and then the button becomes the claim. */
const CLAIM_AT = 0.9;

/** A chest that quick taps open. After it comes the result. */
export class UIAdwardBox extends TapBox {
  /** Called when the chest closes. */
  call: (() => void) | undefined;
  protected override readonly enough = 0.85;
  private isOpen = false;
  /** Once, whichever of its videos is watched: of some, the host says nothing, and the player asks again. */
  private readonly pay = payOnce(
    () => this.isThere,
    () => this.complete(),
    () => this.payLate(),
  );

  override onAwake(): void {
    super.onAwake();
    const { isQQ, isTT } = gSdk;
    for (const name of ['fingerImg', 'tipImg'] as const) this.part(name, Node2D).visible = isQQ;
    const clickBtn = this.part('clickBtn', Node2D);
    clickBtn.on('pointerdown', this.boxDown, this);
    clickBtn.visible = !isTT;
    const tap = this.part('Btn_tt_tap', Node2D);
    tap.visible = isTT;
    this.part('Chk_tt_tap', Node2D).visible = false;
    if (isQQ) {
      this.part('boxIcon', Node2D).on('pointerdown', this.boxDown, this);
      gSdk.sdk.hideBlockAd();
      gSdk.sdk.hide_banner();
    } else if (isTT) {
      this.onTap(tap, this.OnCrazyTap);
      this.onTap(this.part('Chk_tt_tap', Node2D), this.OnChkTapClick);
    }
    this.shake?.play({ times: 0 });
  }

  override onDisable(): void {
    if (gSdk.isQQ) gSdk.sdk.showBlockAd();
    this.call?.();
    void UIManager.open(UIManager.RESULT);
  }

  /** Taps open the chest; then the same button claims the gold for a video, or leads on without. */
  OnCrazyTap(): void {
    if (!this.isOpen) {
      this.progress += TAP;
      if (this.progress >= CLAIM_AT) {
        this.open();
        this.part('Btn_tt_tap', Button).title = '继续';
        this.part('Chk_tt_tap', Node2D).visible = true;
        this.progress = 0.99;
      }
      this.drawBar(this.progress);
    } else if (!this.part('checkMark', Node2D).visible) this.closeView();
    else this.playVideo('观看完整视频才能获得金币', this.pay);
  }

  OnChkTapClick(): void {
    const mark = this.part('checkMark', Node2D);
    mark.visible = !mark.visible;
  }

  /** Shows a video; `watched` is called when it was seen to its end, `failed` when the host says that it wasn't. */
  playVideo(tip: string | undefined, watched: () => unknown, failed = () => {}): void {
    playVideo(watched, tip, this.onlyOnce(failed));
  }

  protected override maySkip(): boolean {
    return gSdk.isQQ && super.maySkip();
  }
  protected override drawBar(share: number): void {
    this.part('prossImg', Node2D).scale.x = share;
  }
  protected override goldFrom(): PointData {
    const { width, height } = this.chest;
    return this.owner.fromStage(this.chest.toStage({ x: width / 2, y: height / 2 }));
  }
  protected override hideBanner(): void {
    gSdk.sdk.hide_banner();
  }

  protected override beFull(): void {
    this.open();
  }

  protected override showAd(): void {
    if (!gSdk.isQQ) return;
    if (DataModule.Ins.boxAppBoxAd()) gSdk.sdk.showAppBoxAd();
    else if (DataModule.Ins.boxBanner()) {
      const top = display.designToScreen(this.chest.x, this.chest.y).y;
      gSdk.sdk.showBanner({ isCenter: true, left: 100, mp: 2, width: 0.8, top, bh: 70 });
    }
  }

  private open(): void {
    this.isOpen = true;
    this.shake?.stop();
    this.chest.angle = 0;
    this.part('closed', Node2D).visible = false;
    this.part('open', Node2D).visible = true;
  }

  private get chest(): Node2D {
    return this.part('boxIcon', Node2D);
  }
  private get shake() {
    return this.owner instanceof Panel ? this.owner.transition('shake') : undefined;
  }
}
