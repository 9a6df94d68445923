import { heedSwitches, tellHall } from '../../../common/sound/hallSwitches.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { DocumentKind, SpotMoment } from '../../../sdk/index.ts';
import { EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { followSwitches } from '../sound/followSwitches.ts';
import { switches } from '../sound/switches.ts';
import { VibrabeProxy } from '../sound/VibrabeProxy.ts';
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
    this.beside(this.OnClickClose);
    this.button('Btn_close', this.OnClickClose);
    followSwitches(() => this.updateView());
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
    this.part('Btn_sound/check').visible = switches.sound;
    this.part('Btn_music/check').visible = switches.music;
    this.part('Btn_shake/check').visible = switches.vibrate;
  }

  IsPlaySound(): void {
    switches.sound = !switches.sound;
    this.changed();
  }

  IsPlayMusic(): void {
    switches.music = !switches.music;
    this.changed();
  }

  IsPlayVibration(): void {
    switches.vibrate = !switches.vibrate;
    // Felt at once when it is on now, and not at all when it is off.
    VibrabeProxy.instance.vibrate();
    this.changed();
  }

  /** Tells the hall. */
  updateH5Data(): void {
    tellHall(switches);
  }

  OnClickClose(): void {
    this.leave();
  }

  private changed(): void {
    heedSwitches(switches);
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
