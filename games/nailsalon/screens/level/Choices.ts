import { watchFor } from '../../../../common/screens/answers.ts';
import { ScreenScript } from '../../../../common/screens/ScreenScript.ts';
import { Button } from '../../../../engine/flat/Button.ts';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import type { Panel } from '../../../../engine/flat/Panel.ts';
import { Picture } from '../../../../engine/flat/Picture.ts';
import { Scroller } from '../../../../engine/flat/Scroller.ts';
import { isDestroyed } from '../../../../engine/script/life.ts';
import { screenTimers } from '../../../../engine/time/Timers.ts';
import { EventManager } from '../../events/EventManager.ts';
import { AudioManager } from '../../sound/AudioManager.ts';
import { GameGlobals } from '../../state/GameGlobals.ts';
import { GameTables } from '../../tables/GameTables.ts';
import { choicePicture } from '../../tables/paths.ts';
import { LOCKED_CHOICE } from '../../tables/pay.ts';
import { showAnew } from '../showAnew.ts';
import { wishOf } from './score.ts';

/** Between the tap on a choice and its way onto the nail: one sees what was chosen. */
const CONFIRM_MS = 100;

interface Choice {
  icon: string;
  /** From 0. */
  curIndex: number;
  isFree: boolean;
}

/** The tray of polishes, pictures, stickers or ornaments. It takes one choice each time it is shown. */
export class Choices {
  private readonly list: Scroller;
  private readonly cells: Node2D[] = [];
  private items: Choice[] = [];
  /** Counts how often the tray was shown: a video's late answer must not choose for the next nail. */
  private shown = 0;
  private isChosen = false;

  /** `confirmed` hears that `nLookSelect` is the choice, and whether a video has paid for it. */
  constructor(
    private readonly tray: Panel,
    private readonly confirmed: (isBought: boolean) => void,
  ) {
    this.list = tray.part('list2', Scroller);
    for (let cell = tray.find('cell0'); cell; cell = tray.find(`cell${this.cells.length}`)) {
      const at = this.cells.push(cell) - 1;
      cell.onTap(this, () => this.onSelect(at));
    }
    // Trays with a key for it ask for what was looked at last.
    tray.part('btnOk', Button).onTap(this, () => {
      this.onSelect(this.items.findIndex(({ curIndex }) => curIndex === GameGlobals.nLookSelect));
    });
    // The video that was asked for at an earlier nail may end while this tray is open.
    LOCKED_CHOICE.on('paid', tray, () => this.markVideos());
    tray.visible = false;
  }

  /** Puts in what the step has to offer: first what the customer wishes, which is always free. */
  fill(step: number): void {
    const count = GameTables.choices[step];
    if (!count) return;
    const wish = wishOf(step) - 1;
    const others = Array.from({ length: count }, (_, at) => at).filter((at) => at !== wish);
    this.items = [wish, ...others].map((at) => ({
      icon: choicePicture(step, at + 1, GameGlobals._curData!),
      curIndex: at,
      isFree: at === wish || GameGlobals.bTryUse || GameGlobals.tUnlockData[step]?.[at] === 1,
    }));
    this.tray.part('imgTitle', Picture).skin = `res/image/item/title_${step}.png`;
    this.cells.forEach((cell, at) => {
      const item = this.items[at];
      cell.visible = item !== undefined;
      if (!item) return;
      showAnew(cell.part('icon', Picture), item.icon);
    });
    this.markVideos();
    const last = this.cells[this.items.length - 1]!;
    this.list.content.resize(last.x + last.width + this.cells[0]!.x, this.list.height);
    this.list.scroll = 0;
    this.mark(-1);
  }

  show(isShown: boolean): void {
    if (isShown) {
      this.shown++;
      this.isChosen = false;
      this.mark(-1);
      this.tray.visible = true;
      this.tray.transition('out').stop();
      this.tray.transition('in').play();
    } else if (this.tray.visible) {
      this.isChosen = true;
      this.tray.transition('in').stop();
      this.tray.transition('out').play({
        done: () => {
          this.tray.visible = false;
        },
      });
    }
  }

  private onSelect(at: number): void {
    if (this.isChosen) return;
    AudioManager.inst.playSound('button');
    if (this.items[at]!.isFree) {
      this.choose(at, false);
      return;
    }
    const { shown } = this;
    const isStillAsked = () => shown === this.shown && !this.isChosen && !isDestroyed(this.tray);
    const reward = () => {
      EventManager.Ins.emit('cut', Math.floor(Math.random() * 40));
      this.choose(at, true);
    };
    watchFor(this, ScreenScript.playVideo, isStillAsked, reward, { next: LOCKED_CHOICE });
  }

  private choose(at: number, isBought: boolean): void {
    this.isChosen = true;
    GameGlobals.nLookSelect = this.items[at]!.curIndex;
    this.mark(at);
    screenTimers.once(CONFIRM_MS, this.tray, this.confirmed, isBought);
  }

  /** Shows what costs a video now. */
  private markVideos(): void {
    this.items.forEach(({ isFree }, at) => {
      this.cells[at]!.part('imgVideo', Node2D).visible = !isFree && !LOCKED_CHOICE.isPaid;
    });
  }

  private mark(chosen: number): void {
    this.cells.forEach((cell, at) => {
      cell.part('selectImg', Node2D).visible = at === chosen;
    });
  }
}
