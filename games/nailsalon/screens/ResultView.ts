import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { UserRecord } from '../save/UserRecord.ts';
import { AudioManager } from '../sound/AudioManager.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { LOST_COINS, VIDEO_RATE } from '../tables/pay.ts';
import { Payout } from './Payout.ts';
import { theSalon } from './Salon.ts';
import { VideoHelper } from './VideoHelper.ts';

const WON = { video: '领三倍', request: '观看完整视频才能获得奖励', times: VIDEO_RATE };
const LOST = { video: '跳过这关', request: '观看完整视频才能跳过此关', times: 1 };

/** The result on hosts without videos, which knows lost levels, too. It is fetched when it is opened. */
export class ResultView extends screenWith({
  won: Node2D,
  lost: Node2D,
  scoreTxt: Label,
  bjjlsp: Node2D,
  passBtn: Button,
  closeBtn: Button,
}) {
  gameresult = true;
  GetCoins = 0;
  declare private payout: Payout;

  override onEnable(): void {
    const { gameresult: isWon, passBtn } = this;
    const { video, request, times } = isWon ? WON : LOST;
    this.payout = new Payout(this.bjjlsp);
    this.GetCoins = (isWon && GameGlobals.taskScore) || LOST_COINS;
    this.scoreTxt.text = this.GetCoins;
    this.won.visible = isWon;
    this.lost.visible = !isWon;
    passBtn.title = video;
    this.onTap(this.closeBtn, () => this.onResetGame(1));
    this.onTap(passBtn, () =>
      VideoHelper.Ins.playVideo(request, () => {
        this.gameresult = true;
        this.onResetGame(times);
      }),
    );
    AudioManager.inst.playSound('win');
  }

  private onResetGame(times: number): void {
    const { gameresult: isWon } = this;
    this.payout.pay(this.GetCoins * times, () => {
      if (isWon) UserRecord.inst.setLevel();
      const salon = theSalon();
      this.owner.destroy();
      salon.GameFinish();
      salon.nextGame(isWon);
    });
  }
}
