import { markVideo } from '../../../common/screens/claim.ts';
import type { Panel } from '../../../engine/flat/Panel.ts';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { MainDataProxy } from '../save/MainDataProxy.ts';
import { SKIP_LEVEL } from '../tables/pay.ts';
import { InstanceT } from '../tool/InstanceT.ts';
import { BaseSingleUICon } from './base/BaseSingleUICon.ts';
import { Guides } from './guide/Guides.ts';

/** The indicator has a page for each count of keys, from none to three. */
const KEY_PAGES = 4;

/** Over a level while it is played: the keys found, a way past it for a video, and the guides. */
@InstanceT.DecorateInstance
export class UIComGame extends BaseSingleUICon {
  static readonly instance: UIComGame;
  protected readonly _UI = 'Game';

  private IsOpen = false;
  /** The level is neither won nor lost yet. */
  isPlaying = false;
  private readonly guides = new Guides();

  override Init(): void {
    MesManager.on(EUIEvent.ShowUIGame, this, this.Show);
    MesManager.on(EUIEvent.HideUIGame, this, this.Close);
    MesManager.on(ESceneEvent.AddKey, this, this.onAddKey);
    MesManager.on(ESceneEvent.LevelDestroy, this, this.Close);
    MesManager.on(ESceneEvent.GameCom, this, this.Close);
    // Nobody is left: the win is there, and nobody pays for it with a video.
    MesManager.on(ESceneEvent.NoShoot, this, this.stepAside);
    MesManager.on(EUIEvent.ShowUIFail, this, this.stepAside);
    MesManager.on(ESceneEvent.GameRestart, this, this.comeBack);
  }

  protected override _onShow(): void {
    this.IsOpen = true;
    this.isPlaying = true;
    markVideo(this.button('Btn_skip', this.OnClickSkip), 'video', SKIP_LEVEL);
    this.showKeys(MainDataProxy.instance.data.keyNum);
    this.GuideCheck();
  }

  protected override _onHide(): void {
    this.guides.end();
  }

  /** The first levels teach something. */
  private GuideCheck(): void {
    this.guides.begin(MainDataProxy.instance.data.level, this.view);
  }

  onAddKey(keys: number): void {
    if (this.IsOpen) this.showKeys(keys);
  }

  Close(): void {
    const isAside = !this.isPlaying;
    this.isPlaying = false;
    if (!this.IsOpen) return;
    this.IsOpen = false;
    this.guides.end();
    if (isAside) this.Hide();
    else this.leave('Ani_hide');
  }

  /** The level counts as won; if it has ended before the video, the next one that he skips costs none. */
  OnClickSkip(): void {
    if (!this.isPlaying) return;
    this.watchVideo(() => this.isPlaying && MesManager.event(ESceneEvent.GameCom), { next: SKIP_LEVEL });
  }

  private showKeys(keys: number): void {
    this.part<Panel>('Key').controller('number').page = keys % KEY_PAGES;
  }

  /** The level is won, or the player decides whether to be revived. */
  private stepAside(): void {
    if (!this.isPlaying) return;
    this.isPlaying = false;
    this.guides.end();
    // A level may end while they still come in.
    this.view.transition('Ani_autoPlay').stop();
    this.view.transition('Ani_hide').play();
  }

  private comeBack(): void {
    if (!this.IsOpen || this.isPlaying) return;
    this.isPlaying = true;
    this.guides.goOn(this.view);
    this.view.transition('Ani_autoPlay').play();
  }
}
