import type { Panel } from '../../../engine/flat/Panel.ts';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { MainDataProxy } from '../save/MainDataProxy.ts';
import { InstanceT } from '../tool/InstanceT.ts';
import { BaseSingleUICon } from './base/BaseSingleUICon.ts';
import { Guides } from './guide/Guides.ts';
import { markVideo } from './markVideo.ts';

/** The indicator has a page for each count of keys, from none to three. */
const KEY_PAGES = 4;

/** Over a level while it is played: the keys found, a way past it for a video, and the guides. */
@InstanceT.DecorateInstance
export class UIComGame extends BaseSingleUICon {
  static readonly instance: UIComGame;
  protected readonly _UI = 'Game';

  private IsOpen = false;
  /** The level is neither won nor lost yet. */
  private isPlaying = false;
  private readonly guides = new Guides();

  override Init(): void {
    MesManager.on(EUIEvent.ShowUIGame, this, this.Show);
    MesManager.on(EUIEvent.HideUIGame, this, this.Close);
    MesManager.on(ESceneEvent.AddKey, this, this.onAddKey);
    MesManager.on(ESceneEvent.LevelDestroy, this, this.Close);
    MesManager.on(ESceneEvent.GameCom, this, this.setPlaying, false);
    MesManager.on(ESceneEvent.GameFail, this, this.setPlaying, false);
    MesManager.on(ESceneEvent.GameRestart, this, this.setPlaying, true);
  }

  override Show(): void {
    // A level that begins while the last one's screen still leaves needs one of its own.
    if (!this.IsOpen) this.Hide();
    super.Show();
  }

  protected override _onShow(): void {
    this.IsOpen = true;
    this.isPlaying = true;
    markVideo(this.button('Btn_skip', this.OnClickSkip));
    this.showKeys(MainDataProxy.instance.data.keyNum);
    this.guides.begin(MainDataProxy.instance.data.level, this.view);
  }

  protected override _onHide(): void {
    this.guides.end();
  }

  onAddKey(keys: number): void {
    if (this.IsOpen) this.showKeys(keys);
  }

  Close(): void {
    if (!this.IsOpen) return;
    this.IsOpen = false;
    this.guides.end();
    this.view.transition('Ani_hide').play({ done: () => this.Hide() });
  }

  /** The level counts as won, unless it has ended while the video played. */
  OnClickSkip(): void {
    if (!this.isPlaying) return;
    this.watchVideo(() => {
      if (!this.isPlaying) return;
      MesManager.event(ESceneEvent.GameCom);
      this.Close();
    });
  }

  private showKeys(keys: number): void {
    this.part<Panel>('Key').controller('number').page = keys % KEY_PAGES;
  }

  private setPlaying(on: boolean): void {
    this.isPlaying = on;
  }
}
