import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import type { PartPath } from '../../../engine/flat/names.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { addScript } from '../../../engine/script/life.ts';
import { Script } from '../../../engine/script/Script.ts';
import { screenTimers, timers } from '../../../engine/time/Timers.ts';
import { showVideoAdComplete } from '../../core/adRequests.ts';
import { fillStage } from '../../core/panels/fillStage.ts';
import { leave } from '../../core/panels/leave.ts';
import { state } from '../../core/state.ts';
import { randomInt } from '../../core/tools/random.ts';
import { AdGridChestItem } from './AdGridChestItem.ts';
import { draw, oddsText, type Prize } from './prizes.ts';

export const CHESTS = 9;
const FAREWELL_MS = 500;

/** Nine chests with prizes. Some may be opened at once, others for videos; a countdown closes them. */
export class AdGridChest extends Script<Node2D> {
  /** The game's own list: what is drawn is taken from it. */
  data: Prize[] = [];
  callback: (prize: Prize) => void = () => {};
  resolve: () => void = () => {};

  items: AdGridChestItem[] = [];
  openCount = 0;
  /** Seconds until the grid closes by itself. */
  closeTime = 0;
  /** How many chests may still be opened. */
  freeCount = 3;
  adGetCount = 3;
  /** A video was watched: now all prizes may come. */
  isVideo = false;
  /** The countdown waits while a chest opens. */
  isPause = false;
  /** Prizes whose chests are opening now. */
  private readonly opening = new Set<Prize>();
  private isClosing = false;

  private get(path: PartPath): Node2D {
    return this.owner.part(`page/${path}`, Node2D);
  }

  private write(path: PartPath, text: string | number): void {
    this.owner.part(`page/${path}`, Label).text = text;
  }

  override onAwake(): void {
    fillStage(this.owner);
    this.get('btn/get').onTap(this, () => this.askForOpenings());
    this.get('btn/close').onTap(this, this.close);
  }

  override onDestroy(): void {
    // Whoever closes the grid while a chest opens gets what is in it.
    for (const prize of this.opening) this.pay(prize);
    this.resolve();
  }

  init(): void {
    const {
      autoCloseTime = 10,
      freeCount = 3,
      adGetCount = 3,
      showProbability,
      adMarkType,
    } = state.adGridChest;
    this.closeTime = autoCloseTime;
    this.freeCount = randomInt(freeCount) + 1;
    this.adGetCount = adGetCount;
    const mark = adMarkType === 1 ? 'sdkRes/sdk/videoAd.png' : 'sdkRes/sdk/ad2.png';
    this.owner.part('page/btn/get/ad', Picture).skin = mark;
    const box = this.get('box');
    this.items = this.data.slice(0, CHESTS).map((data, at) => {
      const chest = box.childAt(at)!;
      chest.part('ad', Picture).skin = mark;
      return addScript(chest, AdGridChestItem, { data });
    });
    for (const [at, item] of this.items.entries())
      item.init(at, () => {
        if (item === this.items.at(-1)) this.begin();
      });
    if (showProbability) {
      this.get('probability').visible = true;
      this.write('probability/info', oddsText(this.data));
    }
    this.showFreeCount();
    if (this.closeTime > 0) this.showTime();
    else this.get('time').visible = false;
  }

  /** The chests are back in their places and can be opened. */
  private begin(): void {
    for (const item of this.items) item.owner.onTap(this, () => this.press(item));
    if (this.closeTime > 0) timers.loop(1000, this, this.countDown);
    else this.endCountdown();
  }

  private countDown(): void {
    if (this.isPause) return;
    this.closeTime--;
    if (this.closeTime < 0) this.close();
    else this.showTime();
  }

  private endCountdown(): void {
    timers.clear(this, this.countDown);
    this.get('time').visible = false;
    this.get('btn/close').visible = true;
  }

  private press(item: AdGridChestItem): void {
    if (item.isOpen) return;
    if (this.freeCount > 0) void this.open(item);
    else
      this.askForOpenings(() => {
        if (!item.isOpen) void this.open(item);
      });
  }

  private async open(item: AdGridChestItem): Promise<void> {
    const prize = draw(this.data, this.isVideo);
    // The game's list has nothing for this player: there is nothing to wait for.
    if (!prize) return this.close();
    this.freeCount--;
    this.openCount++;
    this.opening.add(prize);
    this.isPause = true;
    this.showFreeCount();
    const opened = item.open(prize);
    if (this.freeCount <= 0 && this.openCount < CHESTS) this.offerVideos();
    await opened;
    this.pay(prize);
    if (this.openCount === CHESTS && this.opening.size === 0)
      screenTimers.once(FAREWELL_MS, this, this.sayFarewell);
  }

  private pay(prize: Prize): void {
    if (!this.opening.delete(prize)) return;
    this.callback(prize);
    this.isPause = false;
  }

  /** The openings are used up: videos bring new ones. */
  private offerVideos(): void {
    this.endCountdown();
    this.adGetCount = Math.min(this.adGetCount, CHESTS - this.openCount);
    this.write('btn/get/txt', `次数+${this.adGetCount}`);
    this.get('btn/get').visible = true;
    for (const item of this.items) item.showAdNode();
  }

  /** Shows a video that brings new openings. Who has closed the grid before it ends gets as many prizes at once. */
  private askForOpenings(use = () => {}): void {
    showVideoAdComplete(() => {
      if (this.destroyed || this.isClosing) return this.payWithoutChests();
      this.addOpenings();
      use();
    });
  }

  private payWithoutChests(): void {
    for (let left = this.adGetCount; left > 0; left--) {
      const prize = draw(this.data, true);
      if (prize) this.callback(prize);
    }
  }

  private addOpenings(): void {
    this.isVideo = true;
    this.get('btn/get').visible = false;
    this.freeCount += this.adGetCount;
    this.showFreeCount();
    for (const item of this.items) item.hideAdNode();
  }

  private sayFarewell(): void {
    this.get('btn/close').visible = true;
    this.write('btn/close/txt', '关闭');
  }

  private showFreeCount(): void {
    this.write('count/num', this.freeCount);
  }

  private showTime(): void {
    this.write('time/txt', `剩余时间: ${this.closeTime}`);
  }

  private close(): void {
    this.isClosing = true;
    timers.clear(this, this.countDown);
    leave(this.owner);
  }
}
