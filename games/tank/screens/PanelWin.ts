import { dropConfetti } from '../../../common/screens/celebrate.ts';
import { ScreenScript, screenWith } from '../../../common/screens/ScreenScript.ts';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { getScript } from '../../../engine/script/life.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { screenTimers } from '../../../engine/time/Timers.ts';
import { endWheel, SpotMoment } from '../../../sdk/index.ts';
import { payGold } from '../save/gold.ts';
import { WIN_GOLD } from '../save/pay.ts';
import { UserStore } from '../save/UserStore.ts';
import { bringGold, payLate } from './coins.ts';
import { nextBattle } from './nextBattle.ts';
import { cheer } from './preview/cheer.ts';
import { TankPicture } from './preview/TankPicture.ts';
import { tankInBattle } from './preview/tankInBattle.ts';
import { UiHub } from './UiHub.ts';

/** Degrees that the rays turn in a frame, and how far the tank goes up and down, in frames a round. */
const RAYS = 12 / 60;
const BOB = { pixels: 6, frames: 72 };
/** Milliseconds from the claim until the next level comes: the coins are in then, and counted. */
const LEAVING = 1300;

const WinUI = {
  win: Node2D,
  rays: Node2D,
  confetti: Node2D,
  goldLable: Label,
  goldPill: Node2D,
  gold: Label,
  endWheel: Node2D,
};

/** The reward for a win, which a video multiplies by what the pointer shows. */
export class PanelWin extends screenWith(WinUI) {
  override onEnable(): void {
    UiHub.winUI = this;
    const tank = new TankPicture(this.win, 22).show(tankInBattle());
    if (tank) void cheer(tank);
    this.gold.text = UserStore.getUserData('gold');
    this.goldLable.text = WIN_GOLD;
    dropConfetti(this.confetti);
    void getScript(this.endWheel, endWheel)?.initEndDuobei({
      btnSoundFun: ScreenScript.click,
      updateRate: (rate) => {
        this.goldLable.text = WIN_GOLD * rate;
      },
      onDuobeilingquComplete: (rate) => this.claim(WIN_GOLD * rate),
      onLateVideo: (rate) => payLate(WIN_GOLD * (rate - 1)),
      onPutonglingquComplete: () => this.claim(WIN_GOLD),
    });
    globalThis.tavoSdk?.showSpot(SpotMoment.result);
    globalThis.tavoSdk?.onGameSuccess();
  }

  override onDestroy(): void {
    if (UiHub.winUI === this) UiHub.winUI = null;
  }

  override onUpdate(): void {
    this.rays.angle += RAYS;
    this.win.shiftY = BOB.pixels * Math.sin((clock.frame / BOB.frames) * 2 * Math.PI);
  }

  /** Pays and counts the level as won, both in one record; then the next battle comes. */
  private claim(amount: number): void {
    UserStore.setUserData('activeLevel', UserStore.getUserData('activeLevel') + 1);
    UserStore.setUserData('due', 0);
    payGold(amount);
    this.goldLable.text = amount;
    UiHub.gameUI?.refreshGoldUI();
    bringGold(this.goldLable, this);
    screenTimers.once(LEAVING, this, this.reset);
  }

  private reset(): void {
    void nextBattle(this);
  }
}

registerScript('script/PanelWin', PanelWin);
