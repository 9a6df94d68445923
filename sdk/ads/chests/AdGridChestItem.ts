import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Panel } from '../../../engine/flat/Panel.ts';
import { Slot } from '../../../engine/flat/Slot.ts';
import { Script } from '../../../engine/script/Script.ts';
import { screenTimers } from '../../../engine/time/Timers.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';
import type { Prize } from './prizes.ts';

/** The prizes of all chests are seen for this long before the chests shut. */
const SEEN_MS = 1000;
const PRIZE_MS = 300;
const WAITS_MS = 500;
const GATHERS_MS = 500;
const TOGETHER_MS = 300;
const SPREADS_MS = 300;
/** Shut chests wag in turn. */
const WAG_APART_MS = 300;

/** One of the nine chests. */
export class AdGridChestItem extends Script<Node2D> {
  isOpen = false;
  /** The prize in it, at first the one it shows to the player. */
  data!: Prize;
  /** Its place in the grid. */
  private pos = { x: 0, y: 0 };

  private get chest(): Panel {
    return this.owner.part('baoxiang', Panel);
  }
  private get award(): Node2D {
    return this.owner.part('award', Node2D);
  }

  override onAwake(): void {
    this.pos = { x: this.owner.x, y: this.owner.y };
  }

  /** Shows its prize, shuts, meets the others in the middle, and goes back. `back` is called when it is there. */
  init(turn: number, back: () => void): void {
    this.showPrize();
    this.chest.transition('animation4').play({ times: 0 });
    screenTimers.once(SEEN_MS, this, () => {
      this.hideAward();
      screenTweens.to(this.owner as Place, { x: 0, y: 0 }, GATHERS_MS, {
        delay: WAITS_MS,
        done: () =>
          screenTimers.once(TOGETHER_MS, this, () => {
            this.goPos(back);
            screenTimers.once(turn * WAG_APART_MS, this, this.wag);
          }),
      });
    });
  }

  hideAward(): void {
    screenTweens.to(this.award.scale, { x: 0, y: 0 }, PRIZE_MS, { done: () => this.shut() });
  }

  goPos(done?: () => void): void {
    screenTweens.to(this.owner as Place, this.pos, SPREADS_MS, { done });
  }

  /** Opens with what was drawn. Ends when the player has seen it. */
  async open(prize: Prize): Promise<void> {
    this.isOpen = true;
    this.data = prize;
    this.hideAdNode();
    screenTimers.clear(this, this.wag);
    this.chest.transition('wag').stop();
    await new Promise<void>((done) => this.chest.transition('animation2').play({ done }));
    this.chest.transition('animation4').play({ times: 0 });
    this.showPrize();
    this.award.scale.set(0);
    await new Promise<void>((done) => screenTweens.to(this.award.scale, { x: 1, y: 1 }, PRIZE_MS, { done }));
  }

  showAdNode(): void {
    this.owner.part('ad', Node2D).visible = !this.isOpen;
  }

  hideAdNode(): void {
    this.owner.part('ad', Node2D).visible = false;
  }

  private showPrize(): void {
    this.award.part('icon', Slot).url = this.data.icon;
    this.award.part('num', Label).text = `x${this.data.num}`;
  }

  private wag(): void {
    this.chest.transition('wag').play({ times: 0 });
  }

  private shut(): void {
    this.chest.transition('animation4').stop();
    this.chest.transition('animation').play();
  }
}

interface Place {
  x: number;
  y: number;
}
