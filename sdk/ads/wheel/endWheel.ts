import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import type { PartPath } from '../../../engine/flat/names.ts';
import { Script } from '../../../engine/script/Script.ts';
import { timers } from '../../../engine/time/Timers.ts';
import { showVideo } from '../../core/adRequests.ts';
import { VideoAdState } from '../../core/constants.ts';
import { page } from '../../core/page.ts';
import { toastVideoEnd } from '../../core/videoToast.ts';
import { standBeside } from '../checkBox/display.ts';
import { FastLinkAdReceiveCheckBox } from '../checkBox/FastLinkAdReceiveCheckBox.ts';

const FIRST_RATE = 2;
const LAST_RATE = 5;

/** What a win screen tells the widget that multiplies its reward (pinyin duo bei: many times). */
export interface DuobeiOptions {
  /** What is paid for a plain claim. */
  coinNum?: number;
  /** The player has watched a video for so many times the reward. `false`: it came too late to be paid. */
  onDuobeilingquComplete?: (rate: number) => unknown;
  /** The same, when he has taken the plain reward or left before the video came: he lacks what it adds to that. */
  onLateVideo?: (rate: number) => unknown;
  /** The player takes the plain reward (pinyin pu tong ling qu: ordinary claim). */
  onPutonglingquComplete?: (rate: 1) => void;
  btnSoundFun?: () => void;
  /** Hears each tick what the pointer shows; the widget then hides its own amount. */
  updateRate?: (rate: number) => void;
}

/**
 * A pointer swings over fields from ×2 to ×5. A video pays as many times as it shows at the moment of the
 * claim; without a video, the reward is plain.
 */
export class endWheel extends Script<Node2D> {
  /** 1 while the pointer's place grows. */
  direction = 1;
  /** Degrees that the pointer turns each tick. */
  angel = 3;
  isPauseAni = false;
  /** How many times the pointer shows. */
  rate = FIRST_RATE;
  coinNum = 150;
  onDuobeilingquComplete: DuobeiOptions['onDuobeilingquComplete'];
  onLateVideo: DuobeiOptions['onLateVideo'];
  onPutonglingquComplete: DuobeiOptions['onPutonglingquComplete'];
  btnSoundFun: DuobeiOptions['btnSoundFun'];
  updateRate: DuobeiOptions['updateRate'];
  /** Also who reads no Chinese is told how a video went. */
  protected tellsEverybody?: true;

  protected pointer!: Node2D;
  private checkMark!: Node2D;
  /** The claim that will be paid. A video that was asked for before it pays nothing any more. */
  private claim = 0;
  private paid = false;
  private wake: () => void = () => {};
  private readonly awake = new Promise<void>((resolve) => {
    this.wake = resolve;
  });

  override onAwake(): void {
    this.pointer = this.findPointer();
    this.checkMark = this.part('checkBox/checkMark');
    this.part('btn_duobeilingqu').onTap(this, this.onDuobeilingqu);
    this.part('btn_lingqu').onTap(this, this.onDuobeilingqu);
    this.part('btn_putonglingqu').onTap(this, this.onPutonglingqu);
    this.part('checkBox').onTap(this, this.onCheckBox);
    timers.frameLoop(1, this, this.swing);
    this.wake();
  }

  /** Begins a new round: takes over what is given, offers the check box and lets the pointer swing. */
  async initEndDuobei(options: DuobeiOptions = {}): Promise<void> {
    await this.awake;
    const given = Object.entries(options).filter(([, value]) => value);
    Object.assign(this, Object.fromEntries(given));
    const amount = this.owner.child('itemNum');
    if (options.updateRate && amount) amount.visible = false;
    this.offerCheckBox();
    this.claim++;
    this.paid = false;
    this.isPauseAni = false;
  }

  // The pointer

  protected findPointer(): Node2D {
    return this.part('pointer');
  }

  /** Where the pointer stands, 0 in the middle. */
  protected get place(): number {
    // The node keeps its angle in another unit, from which it comes back a hair beside a field's edge.
    return Math.round(this.pointer.angle * 1000) / 1000;
  }
  protected set place(angle: number) {
    this.pointer.angle = angle;
  }

  /** How far the pointer goes each tick and to either side, and how wide a field is. */
  protected get measures(): { step: number; end: number; field: number } {
    return { step: this.angel, end: 90, field: 45 };
  }

  private swing(): void {
    if (this.isPauseAni) return;
    const { step, end, field } = this.measures;
    const next = this.place + (this.direction === 1 ? step : -step);
    if (next >= end) this.direction = 0;
    if (next <= -end) this.direction = 1;
    this.place = Math.min(Math.max(next, -end), end);
    const rate = Math.min(Math.floor(this.place / field + 2) + FIRST_RATE, LAST_RATE);
    if (rate !== this.rate) this.updateGoldbar(rate);
    this.rate = rate;
    this.updateRate?.(rate);
  }

  /** Shows what so many times the reward are. */
  updateGoldbar(rate = FIRST_RATE): void {
    const amount = this.owner.child('itemNum');
    if (amount instanceof Label) amount.text = `+${this.coinNum * rate}`;
  }

  // Claims

  /** Claims as many times as the pointer shows, for a video. */
  private onDuobeilingqu(): void {
    if (!this.begin()) return;
    const { claim, rate, onLateVideo } = this;
    let isAnswered = false;
    // By the facade, as games ask, so that whoever stands there for the SDK hears of it.
    (page.tavoSdk ?? { showVideo }).showVideo((result) => {
      if (isAnswered) return;
      isAnswered = true;
      // Meanwhile the player has taken the plain reward, or the screen has gone on to the next one.
      const isLate = claim !== this.claim || this.paid || this.destroyed;
      if (result === VideoAdState.complete) {
        if (!isLate) this.paid = true;
        const isPaid = !isLate && this.onDuobeilingquComplete?.(rate) !== false;
        if (isPaid || (onLateVideo && onLateVideo(rate) !== false))
          toastVideoEnd(result, this.tellsEverybody);
      } else if (!isLate) {
        this.isPauseAni = false;
        toastVideoEnd(result, this.tellsEverybody);
      }
    });
  }

  private onPutonglingqu(): void {
    if (!this.begin()) return;
    this.paid = true;
    this.onPutonglingquComplete?.(1);
  }

  /** Stops the pointer for a claim. After a payment there is none until the pointer swings again. */
  private begin(): boolean {
    if (this.isPauseAni && this.paid) return false;
    this.claim++;
    this.paid = false;
    this.isPauseAni = true;
    this.btnSoundFun?.();
    return true;
  }

  // The check box

  private offerCheckBox(): void {
    const [withVideo, plain] = [this.part('btn_lingqu'), this.part('btn_putonglingqu')];
    const offer = (offered: boolean) => {
      this.part('checkBox').visible = offered;
      withVideo.visible = offered;
      plain.visible = true;
      standBeside(plain, offered ? withVideo : null);
    };
    const mark = this.part('btn_duobeilingqu/ad');
    const update = () => this.showByMark();
    FastLinkAdReceiveCheckBox.ins.showCheckBox(
      offer,
      withVideo,
      plain,
      this.checkMark,
      undefined,
      mark,
      update,
    );
  }

  private onCheckBox(): void {
    this.checkMark.visible = !this.checkMark.visible;
    this.showByMark();
  }

  private showByMark(): void {
    this.part('btn_lingqu').visible = this.checkMark.visible;
    this.part('btn_putonglingqu').visible = !this.checkMark.visible;
  }

  protected part(path: PartPath): Node2D {
    return this.owner.part(path, Node2D);
  }
}
