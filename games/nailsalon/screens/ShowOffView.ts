import { markVideo } from '../../../common/screens/claim.ts';
import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Panel } from '../../../engine/flat/Panel.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { screenTimers, timers } from '../../../engine/time/Timers.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';
import { SpotMoment } from '../../../sdk/index.ts';
import { UserRecord } from '../save/UserRecord.ts';
import { AudioManager } from '../sound/AudioManager.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { keepWin, newsOfLevel, winLevel } from '../state/win.ts';
import { ScenePaths } from '../tables/paths.ts';
import { VIDEO_RATE } from '../tables/pay.ts';
import { allWishes } from './level/score.ts';
import { Payout } from './Payout.ts';
import { payCoins } from './payCoins.ts';
import { theSalon } from './Salon.ts';
import { SceneHelper } from './SceneHelper.ts';

/** The hand has its moment first: then the board rises, and its coins are counted. */
const HAND_MS = 900;
const RISES_MS = 200;
const COUNT_MS = 500;
const NEXT_MS = 50;
/** Each wish moves the coins aside by so much: all of it stays in the middle of the board. */
const ASIDE = 27;
/** A nail that she wished for and hasn't got is faint. */
const FAINT = 0.5;

/** The finished hand, and what it earns. */
export class ShowOffView extends screenWith({
  scoreTxt: Label,
  getBtn: Button,
  adGetBtn: Button,
  bjjlsp: Node2D,
  earned: Panel,
  sum: Node2D,
}) {
  GetCoins = 0;
  /** What a video multiplies the coins by. */
  readonly muticoins = VIDEO_RATE;
  declare private payout: Payout;

  override onAwake(): void {
    super.onAwake();
    globalThis.tavoSdk?.showSpot(SpotMoment.result);
    globalThis.tavoSdk?.onGameSuccess();
  }

  override onEnable(): void {
    this.GameFinish();
    this.payout = new Payout(this.bjjlsp);
    markVideo(this.adGetBtn, 'video_ad');
    this.onTap(this.getBtn, () => this.onResetGame(1));
    this.onTap(this.adGetBtn, () =>
      this.watchVideo(() => this.onResetGame(this.muticoins), {
        // The plain claim has paid them once.
        late: () => payCoins(this.GetCoins * (this.muticoins - 1)),
      }),
    );
    AudioManager.inst.playSound('win_end');
    AudioManager.inst.playSound('win_photo');
    UserRecord.inst.setLevel();
    winLevel();
    this.GetCoins = GameGlobals.taskScore;
    this.showWishes();
    // By the game's time, which an ad stops: nobody shall miss the hand behind it.
    timers.once(HAND_MS, this, this.showBoard);
  }

  /** Says why it is so much, or so little. */
  private showWishes(): void {
    const wishes = allWishes();
    this.sum.x = wishes.length * ASIDE;
    for (const [at, { picture, isMet }] of wishes.reverse().entries()) {
      const place = this.sum.part(`wish${at}`, Node2D);
      place.visible = true;
      place.part('nail', Picture).skin = picture;
      place.part('nail', Picture).alpha = isMet ? 1 : FAINT;
      place.part(isMet ? 'met' : 'missed', Node2D).visible = true;
    }
  }

  private showBoard(): void {
    this.earned.visible = true;
    this.earned.transition('in').play();
    screenTweens.to({ share: 0 }, { share: 1 }, COUNT_MS, {
      ease: 'quadOut',
      delay: RISES_MS,
      step: (share) => {
        // Whoever claims before the end sees what he gets.
        if (this.live && this.getBtn.enabled) this.scoreTxt.text = Math.round(this.GetCoins * share);
      },
    });
  }

  private GameFinish(): void {
    GameGlobals.bBtnClicked = false;
    GameGlobals.bAdtoEnd = false;
    GameGlobals.bStart = false;
    GameGlobals.bMouseMoving = false;
    GameGlobals.bGameWin = true;
    GameGlobals.nSteps = 1;
  }

  private onResetGame(times: number): boolean {
    const coins = Math.floor(this.GetCoins * times);
    const isPaid = this.payout.pay(coins, () => this.nextGame());
    if (isPaid) {
      this.scoreTxt.text = coins;
      // Nobody shall watch a video for what has been paid.
      for (const button of [this.getBtn, this.adGetBtn]) button.enabled = false;
      keepWin(0);
    }
    return isPaid;
  }

  private nextGame(): void {
    AudioManager.inst.stopSound('win_end');
    this.realClose();
    const salon = theSalon();
    screenTimers.once(NEXT_MS, salon, salon.nextGame, true);
    this.owner.destroy();
  }

  private realClose(): void {
    const news = newsOfLevel();
    if (news) void SceneHelper.Ins.sceneOpen(ScenePaths.UnlockView, false, { won: news });
    theSalon().GameFinish();
  }
}

registerScript('script/core/ShowOffView', ShowOffView);
