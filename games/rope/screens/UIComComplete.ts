import { screenTweens } from '../../../engine/time/Tweens.ts';
import { SpotMoment } from '../../../sdk/index.ts';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { ComResUrl } from '../load/ComResUrl.ts';
import { MainDataProxy } from '../save/MainDataProxy.ts';
import { AudioProxy } from '../sound/AudioProxy.ts';
import { VIDEO_WIN_COINS, WIN_COINS } from '../tables/pay.ts';
import { InstanceT } from '../tool/InstanceT.ts';
import { BaseSingleUICon } from './base/BaseSingleUICon.ts';
import { payLate } from './payLate.ts';

/** How far below the middle of the stage the bar stands. */
const BAR_PLACE = { centerX: 0, centerY: 140 };
/** Milliseconds. */
const BAR_IN = { after: 450, ms: 200 };
/** The SDK's kind of multiplier that slides along a bar. */
const BAR = 1;

/** A level is won: the player chooses how much it pays. */
@InstanceT.DecorateInstance
export class UIComComplete extends BaseSingleUICon {
  static readonly instance: UIComComplete;
  protected readonly _UI = 'Complete';

  override Init(): void {
    MesManager.on(EUIEvent.ShowUICom, this, this.Show);
  }

  protected override _onShow(): void {
    this.button('Btn_nothanks', this.OnClickNoThanks);
    this.button('Btn_ad', this.OnClickAd);
    // The win has moved the record on already, so its index is the number of the level just won.
    this.label('Txt_level').text = `关卡 ${MainDataProxy.instance.data.level}`;
    AudioProxy.instance.playSound('Win');
    tavoSdk?.showSpot(SpotMoment.result);
    tavoSdk?.onGameSuccess();
    void this.ShowEndDuobei();
  }

  /** Adds the bar that multiplies the pay (pinyin duo bei: many times). Without it the two buttons serve. */
  async ShowEndDuobei(): Promise<void> {
    const pay = this.onlyNow(this.OnClose);
    const { ui } = this;
    const isThere = await tavoSdk?.loadRes(ComResUrl.MULTIPLIER_BAR);
    if (!isThere || ui !== this.ui || !this.ifShow) return;
    const bar = await tavoSdk?.showEndDuobei(
      this.view,
      {
        updateRate: (rate) => {
          if (this.ifShow) this.label('Txt_cash').text = `+${rate * WIN_COINS}`;
        },
        onDuobeilingquComplete: (rate) => pay(rate * WIN_COINS),
        onLateVideo: (rate) => payLate((rate - 1) * WIN_COINS),
        onPutonglingquComplete: () => pay(WIN_COINS),
        btnSoundFun: () => this.click(),
        centerPos: BAR_PLACE,
      },
      BAR,
      ComResUrl.MULTIPLIER_BAR,
    );
    if (!bar || bar.destroyed) return;
    // The board comes first. Nobody claims what he doesn't see yet.
    Object.assign(bar, { alpha: 0, touch: 'none' });
    const open = () => Object.assign(bar, { touch: 'through' });
    screenTweens.to(bar, { alpha: 1 }, BAR_IN.ms, { delay: BAR_IN.after, done: open });
  }

  OnClickNoThanks(): void {
    this.OnClose(WIN_COINS);
  }

  OnClickAd(): void {
    const late = () => payLate(VIDEO_WIN_COINS - WIN_COINS);
    this.watchVideo(() => this.OnClose(VIDEO_WIN_COINS), { late });
  }

  /** Pays, and goes on to the next level. */
  OnClose(coins: number): void {
    if (!this.ifShow) return;
    AudioProxy.instance.playSound('Coins');
    MainDataProxy.instance.claim(coins);
    this.Hide();
    MesManager.event(ESceneEvent.GameStart);
  }
}
