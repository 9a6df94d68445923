/*
 * Runs the room of chests: each chest gets its gold when the room opens, and a tap opens it with a
 * key or, without keys, for a video. Every opening in the room goes through `GetReward`, which
 * marks the chest, settles the prize, pays and then redraws. `isOpen` is the shared guard against
 * paying a chest twice, also for videos that end after the player has left. `UpdateYaoShi` derives
 * what is visible from the keys and the open chests, so it must run after either changes.
 */
import { type Claim, markVideo, offerClaim, wireClaim } from '../../../common/screens/claim.ts';
import { ScreenScript, screenWith } from '../../../common/screens/ScreenScript.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { addScript } from '../../../engine/script/life.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { clock, TICK } from '../../../engine/time/Clock.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';
import { fast_videoAd_icon, SdkNativeUtils } from '../../../sdk/index.ts';
import { payGold } from '../save/gold.ts';
import { CHESTS } from '../save/pay.ts';
import { UserStore } from '../save/UserStore.ts';
import { SceneHub } from '../scene/SceneHub.ts';
import { bringGold, payLate } from './coins.ts';
import { UiHub } from './UiHub.ts';

/**
 * Chests are numbered from 1, as in the names of their nodes; lists about them count from 0, hence
 * the `number - 1` further down.
 */
const BOXES = CHESTS.bestChance.map((_, at) => at + 1);
const YELLOW = '#FFE34D';
/** Milliseconds after the last key in which a finger that still taps opens no video. */
const RESTS = 700;

const BoxUI = {
  gold: Label,
  goldPill: Node2D,
  hint: Node2D,
  addBut: Button,
  adBox: Node2D,
  closeBut: Button,
  propityBox: Node2D,
  checkBox: Button,
  btn_open: Button,
  btn_nothank: Button,
};

/** The room of chests after a win (pinyin bao xiang: treasure chest). Keys open them, and videos when there are none. */
export class PanelBaoXiang extends screenWith(BoxUI) {
  /** Keys left. */
  KeyNum: number = CHESTS.keys;
  /** Chests opened so far. */
  dianjiNum = 0;
  /** The best prize was found. */
  isGetZuiJia = false;
  /**
   * Numbers of the chests that are open or paid for. A chest is entered before its gold is paid.
   */
  isOpen = new Set<number>();
  /** The tick in which a key has opened a chest last. */
  private unlockedAt = 0;
  /**
   * Ordinary gold of each chest, 25 to 150, drawn once in `Init`.
   */
  allGift: number[] = [];
  /**
   * Gold of the best prize, 100 to 200. It replaces the ordinary gold of the chest in which it
   * turns up.
   */
  zuijiaPropNum = 0;

  declare private chests: Node2D[];
  declare private keys: Node2D[];

  override onEnable(): void {
    UiHub.boxUI = this;
    // Chests and keys are gathered before `Init`, which walks through both lists.
    this.chests = BOXES.map((number) => this.part(`BoxBtn${number}`, Node2D));
    // There are as many key signs as a video gives, 3; with the 2 keys of the start the last one
    // stays hidden.
    this.keys = Array.from({ length: CHESTS.videoKeys }, (_, at) => this.part(`key${at}`, Node2D));
    this.Init();
    this.chests.forEach((chest, at) => {
      chest.onTap(this, () => this.tapChest(at + 1));
    });
    this.propityBox.visible = SdkNativeUtils.isNative;
    this.onTap(this.closeBut, this.leave);
    this.onTap(this.btn_nothank, this.leave);
    markVideo(this.addBut, 'video_ad');
    for (const button of [this.addBut, this.btn_open]) this.onTap(button, this.watchForKeys);
    const claim: Claim = {
      checkBox: this.checkBox,
      claim: this.btn_open,
      decline: this.btn_nothank,
      marks: [this.btn_open.part('video_ad', Node2D)],
    };
    wireClaim(claim, ScreenScript.click);
    offerClaim(claim);
    globalThis.tavoSdk?.showSpot();
  }

  override onDestroy(): void {
    // Clears the entry only if it still points here, so that a room opened since then keeps its
    // own.
    if (UiHub.boxUI === this) UiHub.boxUI = null;
  }

  /** Hides what the chests hold. */
  Init(): void {
    this.allGift = BOXES.map(() => SceneHub.RandomInt(...CHESTS.gold));
    this.zuijiaPropNum = SceneHub.RandomInt(...CHESTS.best);
    this.chests.forEach((chest, at) => {
      chest.part('open/num', Label).text = this.allGift[at]!;
      addScript(chest.part('close/ad', Node2D).childAt(0)!, fast_videoAd_icon);
    });
    this.gold.text = UserStore.getUserData('gold');
    this.UpdateYaoShi();
  }

  private tapChest(number: number): void {
    // An open chest takes neither a key nor a video.
    if (this.isOpen.has(number)) return;
    if (this.KeyNum > 0) {
      this.KeyNum--;
      // The rest starts anew with each key. It matters once the last one is gone: until 700
      // milliseconds have passed, a tap on a closed chest does nothing.
      this.unlockedAt = clock.frame;
      this.GetReward(number);
    } else if ((clock.frame - this.unlockedAt) * TICK >= RESTS)
      this.watchVideo(() => !this.isOpen.has(number) && this.GetReward(number), {
        // The same chest pays its ordinary gold, unless it has been opened meanwhile.
        late: () => this.payUnopened([number]),
      });
  }

  /** Opens a chest and pays what is in it. */
  GetReward(number: number): void {
    // Marked first, so that a second tap or a late video finds the chest open.
    this.isOpen.add(number);
    // The chance goes by how many were opened before, not by which chest it is: the third one
    // reads index 2, which is 10 per cent, and the ninth 100.
    const chance = CHESTS.bestChance[this.dianjiNum++] ?? 0;
    // The draw is at least 1 and at most 100, so a chance of 0 can't win and one of 100 can't
    // lose. Once the best prize is found, no further draw is made.
    const isBest = !this.isGetZuiJia && SceneHub.RandomInt(1, 100) <= chance;
    if (isBest) this.isGetZuiJia = true;
    const amount = isBest ? this.zuijiaPropNum : this.allGift[number - 1]!;
    // Paid and saved before the coins fly, so leaving during the show costs nothing.
    payGold(amount);
    UiHub.gameUI?.refreshGoldUI();
    const chest = this.chests[number - 1]!;
    const label = chest.part('open/num', Label);
    label.text = amount;
    if (isBest) label.color = YELLOW;
    ScreenScript.click();
    // Makes the open half visible, which must come before its jump.
    this.UpdateYaoShi();
    jump(chest.part('open', Node2D));
    bringGold(chest, this);
  }

  /** Shows chests and keys as they are now (pinyin yao shi: key). */
  UpdateYaoShi(): void {
    const hasKeys = this.KeyNum > 0;
    const isDone = this.isOpen.size === BOXES.length;
    this.chests.forEach((chest, at) => {
      const opened = this.isOpen.has(at + 1);
      chest.part('open', Node2D).visible = opened;
      chest.part('close', Node2D).visible = !opened;
      chest.part('close/ad', Node2D).visible = !hasKeys;
    });
    this.keys.forEach((key, at) => {
      key.visible = at < this.KeyNum;
    });
    // Videos for keys are offered only while there is something left to open and no key to do it
    // with.
    this.addBut.visible = !hasKeys && !isDone;
    this.adBox.visible = this.addBut.visible;
    this.hint.visible = hasKeys && !isDone;
    this.closeBut.visible = isDone;
    // With all chests open only the close button is left. These parts are merely hidden here and
    // not shown again.
    if (isDone) for (const part of [this.btn_nothank, this.btn_open, this.checkBox]) part.visible = false;
  }

  private watchForKeys(): void {
    const take = () => {
      // Sets the count instead of adding to it: a video makes it three keys, whatever was left.
      this.KeyNum = CHESTS.videoKeys;
      this.UpdateYaoShi();
    };
    this.watchVideo(take, { late: () => this.payUnopened(BOXES) });
  }

  /** Who has left the room can't use his keys any more: he gets what the chests hold that they would have opened. */
  private payUnopened(numbers: readonly number[]): boolean {
    // At most three chests, the lowest numbers first: with 1 and 2 open, a video for keys pays for
    // 3, 4 and 5. A video for a single chest passes just that one.
    const closed = numbers.filter((number) => !this.isOpen.has(number)).slice(0, CHESTS.videoKeys);
    for (const number of closed) this.isOpen.add(number);
    // The sum comes from the ordinary gold alone; no draw for the best prize is made.
    payLate(closed.reduce((sum, number) => sum + this.allGift[number - 1]!, 0));
    // False when there was nothing left to pay for.
    return closed.length > 0;
  }

  private leave(): void {
    this.owner.destroy();
    void UiHub.ShowUIPanel('Win');
  }
}

/** An opened chest comes out of its squeeze with a jump. */
function jump(open: Node2D): void {
  // Wider and flatter than normal at first; the tween brings both back to 1.
  open.scale.set(1.1, 0.85);
  screenTweens.to(open.scale, { x: 1, y: 1 }, 260, { ease: 'backOut' });
  open.shiftY = 0;
  // Up by 24 in 130 milliseconds and down in another 130, so the jump ends together with the 260
  // of the stretch.
  screenTweens.to<Node2D>(open, { shiftY: -24 }, 130, {
    ease: 'quadOut',
    done: () => screenTweens.to<Node2D>(open, { shiftY: 0 }, 130, { ease: 'quadIn' }),
  });
}

registerScript('script/core/PanelBaoXiang', PanelBaoXiang);
