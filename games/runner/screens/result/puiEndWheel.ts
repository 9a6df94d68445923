import { type Claim, offerClaim, wireClaim } from '../../../../common/screens/claim.ts';
import type { Button } from '../../../../engine/flat/Button.ts';
import type { Label } from '../../../../engine/flat/Label.ts';
import type { Panel } from '../../../../engine/flat/Panel.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { VideoAdState } from '../../../../sdk/index.ts';
import { clickSound } from '../Panel_ParentClass.ts';

/** Degrees that the pointer turns each tick, and how far it swings to either side. */
const STEP = 3;
const SWING = 90;
/** Degrees of one field of the dial; the first multiplies by two, the last by five. */
const FIELD = 45;
const FIRST_RATE = 2;
const LAST_RATE = 5;

const TOASTS: Partial<Record<VideoAdState, string>> = {
  [VideoAdState.complete]: '---成功获取奖励---',
  [VideoAdState.uncomplete]: '---未完成激励视频---',
};
const NO_VIDEO = '---暂时没有激励视频---';

export function rateAt(rotation: number): number {
  return Math.min(Math.floor((rotation + SWING) / FIELD) + FIRST_RATE, LAST_RATE);
}

/** The dial that multiplies a reward: a video pays as many times as the pointer shows. */
export class puiEndWheel {
  /** 1 towards the right, 0 towards the left. */
  direction: 0 | 1 = 1;
  isPauseAni = false;
  rate = FIRST_RATE;
  coinNum = 150;
  onDuobeilingquComplete: ((rate: number) => void) | undefined;
  onPutonglingquComplete: (() => void) | undefined;

  private readonly claim: Claim;

  constructor(private readonly endWheel: Panel) {
    const button = (name: string) => endWheel.child(name) as Button;
    this.claim = {
      checkBox: button('checkBox'),
      claim: button('btn_lingqu'),
      decline: button('btn_putonglingqu'),
      marks: [endWheel.child('ad2')!],
    };
    button('btn_duobeilingqu').onTap(this, this.onDuobeilingqu);
    button('btn_lingqu').onTap(this, this.onDuobeilingqu);
    button('btn_putonglingqu').onTap(this, this.onPutonglingqu);
    wireClaim(this.claim, clickSound);
  }

  /** Begins to swing, for a new reward. */
  start(coinNum: number): void {
    this.coinNum = coinNum;
    this.isPauseAni = false;
    this.direction = 1;
    timers.frameLoop(1, this, this.turn);
    offerClaim(this.claim);
  }

  stop(): void {
    timers.clearAll(this);
  }

  updateGoldbar(rate = FIRST_RATE): void {
    (this.endWheel.child('itemNum') as Label).text = `+${this.coinNum * rate}`;
  }

  private turn(): void {
    if (this.isPauseAni) return;
    const pointer = this.endWheel.child('pointer')!;
    const next = pointer.angle + (this.direction === 1 ? STEP : -STEP);
    if (Math.abs(next) >= SWING) this.direction = next > 0 ? 0 : 1;
    pointer.angle = Math.min(Math.max(next, -SWING), SWING);
    this.rate = rateAt(pointer.angle);
    this.updateGoldbar(this.rate);
  }

  /**
   * Claims as many times as the pointer shows, for a video ("duobei": multiple). Each press asks anew: the
   * phone may have forgotten the last one.
   */
  private onDuobeilingqu(): void {
    this.isPauseAni = true;
    clickSound();
    const { rate } = this;
    let answered = false;
    tavoSdk?.showVideo((state) => {
      if (answered) return;
      answered = true;
      tavoSdk?.showToastDefault(TOASTS[state] ?? NO_VIDEO);
      if (state === VideoAdState.complete) this.onDuobeilingquComplete?.(rate);
      else this.isPauseAni = false;
    });
  }

  /** Claims the plain reward ("putong": ordinary), also while a video is late. */
  private onPutonglingqu(): void {
    this.isPauseAni = true;
    clickSound();
    this.onPutonglingquComplete?.();
  }
}
