import { markVideo } from '../../../common/screens/claim.ts';
import { screenTimers } from '../../../engine/time/Timers.ts';
import { SpotMoment } from '../../../sdk/index.ts';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { MainDataProxy } from '../save/MainDataProxy.ts';
import { AudioProxy } from '../sound/AudioProxy.ts';
import { REVIVE } from '../tables/pay.ts';
import { InstanceT } from '../tool/InstanceT.ts';
import { BaseSingleUICon } from './base/BaseSingleUICon.ts';

/** So soon after the last fail the player can't fail again (milliseconds): he plays on. */
const GRACE_MS = 3000;

const RELIVE = 0;
const NO_RELIVE = 1;

/** A level is lost: revive for a video, or begin it again. */
@InstanceT.DecorateInstance
export class UIComFail extends BaseSingleUICon {
  static readonly instance: UIComFail;
  protected readonly _UI = 'Fail';

  /** When the last fail opened the screen. */
  private _deadTime = Number.NEGATIVE_INFINITY;

  override Init(): void {
    MesManager.on(EUIEvent.ShowUIFail, this, this.Open);
  }

  Open(canRelive: boolean): void {
    const now = Date.now();
    // Behind the open screen nothing goes on: whatever fails there belongs to the same fail.
    if (this.ifShow) return;
    if (now - this._deadTime <= GRACE_MS) {
      console.log('继续游戏,无敌时间！！！');
      screenTimers.frameOnce(1, this, this.goOn);
      return;
    }
    this._deadTime = now;
    this.Show();
    this.view.controller('type').page = canRelive ? RELIVE : NO_RELIVE;
    console.log('显示面板', canRelive ? '可以复活' : '不可以复活');
  }

  protected override _onShow(): void {
    this.label('Txt_level').text = `关卡 ${MainDataProxy.instance.data.level + 1}`;
    this.label('Txt_state').text = '失败';
    markVideo(this.button('Btn_Revive', this.OnCliCkAD), 'video', REVIVE);
    this.button('Btn_restart', this.OnClickRestart);
    this.button('large', this.OnClickRestart);
    AudioProxy.instance.playSound('Fail');
    tavoSdk?.showSpot(SpotMoment.result);
    tavoSdk?.onGameFail();
    this.view.transition('Ani_try').play();
  }

  OnCliCkAD(): void {
    const revive = () => {
      this.Hide();
      this.goOn();
    };
    this.watchVideo(revive, { next: REVIVE });
  }

  OnClickRestart(): void {
    MesManager.event(ESceneEvent.GameStart);
    this.Hide();
  }

  private goOn(): void {
    MesManager.event(ESceneEvent.GameRestart);
  }
}
