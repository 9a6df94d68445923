/*
 * Fills the bar of TapBox in height and adds what the QQ host needs around it. Opening asks
 * showBlockAd(false) and keeps the answer; once the bar is full, showAd picks the block ad or the
 * banner by that answer and the switches. Closing moves a raised banner back, stops the ticks and
 * emits QQ_ENERGY_CLOSE.
 */
import type { PointData } from 'pixi.js';
import { gSdk } from '../../../../common/adapter/Platform.ts';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { display } from '../../screens/display.ts';
import { DataModule } from '../config/DataModule.ts';
import { QQ_ENERGY_CLOSE } from '../moments.ts';
import { TapBox } from './TapBox.ts';

/** So far the banner comes up, in units of the design. */
const BANNER_UP = 90;

/** A battery that quick taps charge, before a level. */
export class UIAdwardEnergy extends TapBox {
  /**
   * Eight taps of 0.1 reach it, seven end at 0.7. TapBox compares on its ticks, not in the tap
   * itself.
   */
  protected override readonly enough = 0.78;
  private isBlockReady = false;
  private isBannerUp = false;

  override onAwake(): void {
    super.onAwake();
    this.part('Btn_Crazy_tap', Node2D).on('pointerdown', this.boxDown, this);
    if (!gSdk.isQQ) return;
    gSdk.sdk.destroyBlockAd();
    this.isBlockReady = gSdk.sdk.showBlockAd(false);
    gSdk.sdk.hide_banner();
  }

  override onDisable(): void {
    if (this.isBannerUp) this.moveBanner(1);
    this.stop();
    stage.emit(QQ_ENERGY_CLOSE);
    gSdk.sdk.destroyBlockAd();
    gSdk.sdk.showBlockAd();
  }

  protected override drawBar(share: number): void {
    this.part('prossImg', Node2D).scale.y = share;
  }
  protected override goldFrom(): PointData {
    return { x: 360, y: 340 };
  }
  protected override hideBanner(): void {
    gSdk.sdk.hideBanner();
  }

  protected override showAd(): void {
    if (!gSdk.isQQ) return;
    const data = DataModule.Ins;
    if (!data.boxBanner() && !data.energyblock()) return;
    if (!data.boxBanner() && this.isBlockReady) return void gSdk.sdk.showBlockAd();
    // Remembered so that onDisable moves the banner back by the same distance, and only when it
    // was moved.
    this.isBannerUp = true;
    this.moveBanner(-1);
    gSdk.sdk.showBanner();
  }

  private moveBanner(way: 1 | -1): void {
    gSdk.sdk.bannerMoveBy(way * display.designToScreen(0, BANNER_UP).y);
  }
}
