import type { PointData } from 'pixi.js';
import { gSdk } from '../../../../common/adapter/Platform.ts';
import { ScreenScript } from '../../../../common/screens/ScreenScript.ts';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import { clock, TICK } from '../../../../engine/time/Clock.ts';
import { screenTimers } from '../../../../engine/time/Timers.ts';
import { Helper } from '../../screens/Helper.ts';
import { DataModule } from '../config/DataModule.ts';

const TICK_MS = 50;
/** A finger that rests this long lets the bar sink. */
const IDLE_MS = 100;
const DRAIN = 0.02;
export const TAP = 0.1;
const PAY_LATER_MS = 1500;
/** What the host shows comes up when the finger has rested for so long: nobody is to tap it by mistake. */
const AD_AFTER_MS = 600;
const GOLD = 100;
/** The pointing hand, up and pressing. */
const FINGERS = [
  { shiftY: 0, scale: 1 },
  { shiftY: 12, scale: 0.92 },
] as const;

/** A bar that quick taps fill. When it is full enough the host shows an ad, and gold is paid. */
export abstract class TapBox extends ScreenScript {
  /** How full the bar is, from 0 to 1. */
  protected progress = 0;
  private lastTap = 0;
  private count = 0;
  private isRunning = false;
  /** The bar is full, and the host has shown nothing yet. */
  private isAdDue = false;
  private isClosed = false;

  /** So full must the bar be. */
  protected abstract readonly enough: number;
  protected abstract drawBar(share: number): void;
  /** The bar is full. */
  protected beFull(): void {}
  /** Shows what the host has. */
  protected abstract showAd(): void;
  /** Where coins come from. */
  protected abstract goldFrom(): PointData;
  protected abstract hideBanner(): void;

  override onAwake(): void {
    const closeBtn = this.part('closeBtn', Node2D);
    closeBtn.visible = this.maySkip();
    closeBtn.on('pointerdown', this.closeView, this);
    this.drawBar(0);
    if (gSdk.isQQ) this.run();
  }

  protected maySkip(): boolean {
    return DataModule.Ins.boxCloseShow();
  }

  /** A finger goes down on what is to be tapped. */
  protected boxDown(): void {
    this.progress = Math.min(this.progress + TAP, 1);
    if (!this.isRunning) this.drawBar(this.progress);
    this.lastTap = clock.frame;
    if (this.isAdDue) this.awaitRest();
  }

  protected stop(): void {
    this.isRunning = false;
    screenTimers.clear(this, this.update);
  }

  /** Pays, and closes when the coins are in. */
  protected complete(): void {
    Helper.getIns().updateGold(GOLD, this.goldFrom(), this.owner, () => this.closeView());
  }

  protected payLate(): void {
    Helper.getIns().payFromMiddle(GOLD);
  }

  protected closeView(): void {
    if (this.isClosed) return;
    this.isClosed = true;
    screenTimers.clearAll(this);
    this.hideBanner();
    this.owner.destroy();
  }

  private run(): void {
    this.isRunning = true;
    screenTimers.loop(TICK_MS, this, this.update);
  }

  /** Every further tap puts the ad off. */
  private awaitRest(): void {
    screenTimers.once(AD_AFTER_MS, this, this.endRest);
  }

  private endRest(): void {
    this.isAdDue = false;
    this.showAd();
  }

  private point({ shiftY, scale }: (typeof FINGERS)[number]): void {
    const finger = this.part('fingerImg', Node2D);
    finger.shiftY = shiftY;
    finger.scale.set(scale);
  }

  private update(): void {
    this.drawBar(this.progress);
    if ((clock.frame - this.lastTap) * TICK >= IDLE_MS) this.progress = Math.max(this.progress - DRAIN, 0);
    if (this.count % 2 === 0) this.point(FINGERS[(this.count / 2) % 2]!);
    if (this.progress >= this.enough) {
      this.stop();
      this.beFull();
      this.isAdDue = true;
      this.awaitRest();
      screenTimers.once(PAY_LATER_MS, this, this.complete);
    }
    this.count++;
  }
}
