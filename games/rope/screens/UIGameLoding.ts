import type { Bar } from '../../../engine/flat/Bar.ts';
import { screenTimers } from '../../../engine/time/Timers.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { InstanceT } from '../tool/InstanceT.ts';
import { BaseSingleUICon } from './base/BaseSingleUICon.ts';

/** Frames for which the full bar stays. */
const STAYS = 15;
/** How long the bar takes for what has loaded meanwhile (milliseconds): it never jumps. */
const SLIDES_MS = 160;

/** Covers a level while it is built. */
@InstanceT.DecorateInstance
export class UIGameLoding extends BaseSingleUICon {
  static readonly instance: UIGameLoding;
  protected readonly _UI = 'PGameLoading';
  protected override readonly _layer = 'Loading';

  /** A build is under way. */
  Isshow = false;
  /** What the bar shows on its way, from 0 to 100. */
  private readonly shown = { value: 0 };

  override Init(): void {
    MesManager.on(EUIEvent.OnLevelLoad, this, this.setPlan);
    MesManager.on(ESceneEvent.CanShoot, this, this.giveWay);
  }

  /** Hears how far a level is built, from 0 to 1. */
  setPlan(share: number): void {
    if (!this.Isshow) this.Open();
    screenTweens.stop(this.shown);
    screenTweens.to(this.shown, { value: share * 100 }, SLIDES_MS, { step: () => this.draw() });
    if (share >= 1) this.Close();
  }

  Open(): void {
    // The level before may have closed it for a moment ahead.
    screenTimers.clearAll(this);
    this.Show();
    this.shown.value = 0;
    this.draw();
    this.Isshow = true;
  }

  Close(): void {
    this.Isshow = false;
    screenTimers.frameOnce(STAYS, this, this.Hide);
  }

  /** The treasure room can be played as soon as it is built, unless the ground below it is still to come. */
  private giveWay(): void {
    if (!this.Isshow) this.Hide();
  }

  protected override _onShow(): void {
    this.draw();
  }

  protected override _onHide(): void {
    this.Isshow = false;
    screenTimers.clearAll(this);
    screenTweens.stop(this.shown);
  }

  /** The hook's head flies at the end of its rope. */
  private draw(): void {
    if (!this.ifShow) return;
    const bar = this.part<Bar>('progress');
    bar.value = this.shown.value;
    const [tip, rope] = [this.part('progress/tip'), this.part('progress/fill')];
    tip.x = rope.x + rope.seenWidth - TIP_OVERLAP;
  }
}

/** How far the head reaches back over its rope, design units. */
const TIP_OVERLAP = 10;
