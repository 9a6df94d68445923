import { Node2D } from '../../../engine/flat/Node2D.ts';
import { DocumentKind, SpotMoment } from '../../../sdk/index.ts';
import { EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { SetDataProxy } from '../save/SetDataProxy.ts';
import { AudioProxy } from '../sound/AudioProxy.ts';
import { VibrabeProxy } from '../sound/VibrabeProxy.ts';
import { heedSwitches, takeHallSettings } from '../start/hallSettings.ts';
import { InstanceT } from '../tool/InstanceT.ts';
import { BaseSingleUICon } from './base/BaseSingleUICon.ts';

/** Sounds, music and vibration, as the hall knows them, too. */
@InstanceT.DecorateInstance
export class UIComSetting extends BaseSingleUICon {
  static readonly instance: UIComSetting;
  protected readonly _UI = 'Setting';

  override Init(): void {
    MesManager.on(EUIEvent.ShowUISetting, this, this.Show);
  }

  protected override _onShow(): void {
    this.view.childAt(0)?.onTap(this, this.OnClickClose);
    this.button('Btn_close', this.OnClickClose);
    takeHallSettings(() => this.updateView());
    this.updateView();
    this.button('Btn_sound', this.IsPlaySound);
    this.button('Btn_music', this.IsPlayMusic);
    this.button('Btn_shake', this.IsPlayVibration);
    tavoSdk?.showSpot(SpotMoment.pause);
    this.addDocument(-80, DocumentKind.privacy);
    this.addDocument(80, DocumentKind.agreement);
  }

  updateView(): void {
    if (!this.ifShow) return;
    const { ifOpenSound, ifOpenMusic, ifOpenVibration } = SetDataProxy.instance.data;
    this.part('Btn_sound/check').visible = ifOpenSound;
    this.part('Btn_music/check').visible = ifOpenMusic;
    this.part('Btn_shake/check').visible = ifOpenVibration;
  }

  IsPlaySound(): void {
    const { data } = SetDataProxy.instance;
    data.ifOpenSound = !data.ifOpenSound;
    this.changed();
  }

  IsPlayMusic(): void {
    const { data } = SetDataProxy.instance;
    data.ifOpenMusic = !data.ifOpenMusic;
    if (data.ifOpenMusic) AudioProxy.instance.BGMGoOn();
    else AudioProxy.instance.stopBGM();
    this.changed();
  }

  IsPlayVibration(): void {
    const { data } = SetDataProxy.instance;
    data.ifOpenVibration = !data.ifOpenVibration;
    // Felt at once when it is on now, and not at all when it is off.
    VibrabeProxy.instance.vibrate();
    this.changed();
  }

  /** Tells the hall. */
  updateH5Data(): void {
    const { ifOpenMusic: music, ifOpenSound: sound, ifOpenVibration: vibrate } = SetDataProxy.instance.data;
    tavoSdk?.updateStatusInfo(JSON.stringify({ music, sound, vibrate }));
  }

  OnClickClose(): void {
    const closing = this.view.transition('Ani_close');
    if (!closing.playing) closing.play({ done: () => this.Hide() });
  }

  private changed(): void {
    heedSwitches();
    this.updateView();
    this.updateH5Data();
  }

  /** Hosts that ask for it get keys to both documents below the switches. */
  private addDocument(aside: number, kind: DocumentKind): void {
    const board = this.part('bgImg');
    const node = new Node2D();
    node.position.set(board.x + board.width / 2 + aside, board.y + board.height - 40);
    this.view.addChild(node);
    tavoSdk?.showUserAgreementSp({ node }, kind);
  }
}
