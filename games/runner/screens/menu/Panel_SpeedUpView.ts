import { type Claim, markVideo, offerClaim, wireClaim } from '../../../../common/screens/claim.ts';
import type { Button } from '../../../../engine/flat/Button.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { Global } from '../../save/Global.ts';
import { clickSound, Panel_ParentClass } from '../Panel_ParentClass.ts';

/** At each start: two speed-up props for a video. The runners wait until the player has chosen. */
export class Panel_SpeedUpView extends Panel_ParentClass {
  private readonly claim: Claim;

  constructor() {
    super('speedUpView');
    markVideo(this.button('btn_adGet', this.onAdGetClick));
    this.claim = {
      checkBox: this.part<Button>('checkBox'),
      claim: this.button('btn_lingqu', this.onAdGetClick),
      decline: this.button('btn_noThank', this.onNoThankClick),
    };
    wireClaim(this.claim, clickSound);
  }

  override InitUi(): void {
    super.InitUi();
    Global.PlayerControl(false);
    offerClaim(this.claim);
    this._view.transition('open').play();
  }

  onAdGetClick(): void {
    this.watchVideo(() => {
      Global.jumptimes = 0;
      Global.speedUpProp = 2;
      this.leave();
      stage.events.emit('updateSpeedUpItem');
    });
  }

  onNoThankClick(): void {
    if (this._view.visible) this.leave();
  }

  private leave(): void {
    this.CloseUi();
    stage.events.emit('OpenShiyong');
  }
}
