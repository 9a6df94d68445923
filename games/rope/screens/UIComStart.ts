import { markVideo } from '../../../common/screens/claim.ts';
import { bringGold } from '../../../common/screens/GoldPill.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { timers } from '../../../engine/time/Timers.ts';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { ShopManager } from '../play/shop/ShopManager.ts';
import { MainDataProxy } from '../save/MainDataProxy.ts';
import { WEAR_MAGNET } from '../tables/pay.ts';
import { SkinType } from '../tables/SkinType.ts';
import { InstanceT } from '../tool/InstanceT.ts';
import { MathUtils } from '../tool/MathUtils.ts';
import { BaseSingleUICon } from './base/BaseSingleUICon.ts';
import { pointingHand } from './guide/pointingHand.ts';
import { addHostWidgets } from './hostWidgets.ts';
import { UIComUnlock } from './UIComUnlock.ts';
import { putOn } from './wear.ts';

const MAGNET = 'Magnet';

/** Over the scene before each level: coins, settings, equipment, the magnet, and the start. */
@InstanceT.DecorateInstance
export class UIComStart extends BaseSingleUICon {
  static readonly instance: UIComStart;
  protected readonly _UI = 'Start';

  /** The player has pressed start; the level may still be on its way. */
  private isWanted = false;
  private areRopesBack = true;
  /** What the player has been shown last; all that he has when the game begins. */
  private shownCoins = Number.POSITIVE_INFINITY;

  override Init(): void {
    MesManager.on(EUIEvent.ShowUIStart, this, this.Open);
    MesManager.on(EUIEvent.HideUIStart, this, this.Close);
    MesManager.on(ESceneEvent.UpdateHook, this, this.UpdateHook);
    MesManager.on(EUIEvent.UIClickStart, this, this.want);
    MesManager.on(ESceneEvent.LevelLoadComplete, this, this.startWhenWanted);
    MesManager.on(ESceneEvent.GameCom, this, this.noteCoins);
    // By then no loading screen covers the coins any more.
    MesManager.on(ESceneEvent.LevelLoadComplete, this, this.bringCoins);
    MesManager.on(ESceneEvent.EnvLoadComplete, this, this.startWhenWanted);
  }

  Open(): void {
    this.isWanted = false;
    if (!this.ifShow) {
      this.Show();
      return;
    }
    this.isLeaving = false;
    this.view.transition('Ani_close').stop();
    this.view.transition('Ani_show').play();
    this.showCoins();
    this.offerMagnet();
  }

  Close(): void {
    this.isWanted = false;
    this.leave();
  }

  protected override _onShow(): void {
    const settings = this.button('Btn_setting', this.ShowSettings);
    this.button('Btn_custom', this.ShowSkinUI);
    this.button('Btn_start', this.OnClickStart);
    markVideo(this.button('Btn_useIt', this.SendMesg), 'video', WEAR_MAGNET);
    this.offerMagnet();
    this.showCoins();
    const { level } = MainDataProxy.instance.data;
    console.log('关卡', level);
    addHostWidgets(this.view, { settings, coins: this.part('Cash') }, () => this.bringCoins());
    if (MainDataProxy.instance.unseen) void this.pointAt('Btn_custom');
    else if (level === 0) void this.pointAt('Btn_start');
    this.view.transition('Ani_show').play();
  }

  ShowSettings(): void {
    this.isWanted = false;
    MesManager.event(EUIEvent.ShowUISetting);
  }

  ShowSkinUI(): void {
    this.Close();
    MesManager.event(EUIEvent.ShowUISkin);
  }

  /** Offers something that the player doesn't own, before the level begins. */
  OnClickStart(): void {
    // He has answered an offer, and waits for the level.
    if (this.isWanted) return;
    const left = ShopManager.GetInstancle().GetNothingnessItemArray();
    const item = MathUtils.RandomFromArray(left);
    if (item) MesManager.event(EUIEvent.ShowUIGetProp, item);
    else MesManager.event(EUIEvent.UIClickStart);
  }

  /** The magnet costs a video, so that is asked for only while the magnet can be put on. */
  SendMesg(): void {
    MesManager.event(ESceneEvent.CheckUpdateHook);
    if (!this.areRopesBack) return;
    this.isWanted = false;
    // While the screen leaves, a rope may be out already.
    this.watchVideo(() => !this.isLeaving && this.ChHook(), { next: WEAR_MAGNET });
  }

  UpdateHook(areAllBack: boolean): void {
    this.areRopesBack = areAllBack;
  }

  ChHook(): void {
    const { data } = MainDataProxy.instance;
    MainDataProxy.instance.TempMagnet = MAGNET;
    if (data.HookModel !== MAGNET) data.LastHook = data.HookModel;
    putOn(MAGNET, SkinType.Hook);
    this.offerMagnet();
  }

  /** Nobody watches a video for what he holds in his hand. */
  private offerMagnet(): void {
    if (this.ifShow) this.part('Btn_useIt').visible = MainDataProxy.instance.data.HookModel !== MAGNET;
  }

  private showCoins(): void {
    const { money } = MainDataProxy.instance.data;
    this.shownCoins = Math.min(this.shownCoins, money);
    this.label('Cash/Txt_num').text = this.shownCoins;
  }

  /** A level is won, and nothing paid for it yet; what was spent at the stand has been seen to go. */
  private noteCoins(): void {
    this.shownCoins = MainDataProxy.instance.data.money;
  }

  /** Whatever the player has earned since he saw his coins last flies in; if he looks elsewhere, it is just there. */
  bringCoins(): void {
    // They would fly over the notice of a new hook.
    if (UIComUnlock.instance.ifShow) {
      timers.frameOnce(1, this, this.bringCoins);
      return;
    }
    const { money } = MainDataProxy.instance.data;
    if (money <= this.shownCoins) return;
    this.shownCoins = money;
    if (this.ifShow) bringGold(this.view, this.part('Cash'), this.label('Cash/Txt_num'), money);
  }

  private async pointAt(name: 'Btn_start' | 'Btn_custom'): Promise<void> {
    const { view } = this;
    const hand = await pointingHand();
    const button = view.child(name);
    if (view.destroyed || !button) return;
    // The button may still be on its way in, and moves when the phone is turned.
    const point = () => hand.position.set(button.x, button.y - button.shiftY);
    point();
    stage.events.on('resize', hand, point);
    view.addChild(hand);
  }

  private want(): void {
    this.isWanted = this.ifShow && !this.isLeaving;
  }

  /** A press that came too early counts as soon as everything stands. */
  private startWhenWanted(): void {
    timers.frameOnce(1, this, this.startAgain);
  }

  private startAgain(): void {
    if (this.isWanted) MesManager.event(EUIEvent.UIClickStart);
  }
}
