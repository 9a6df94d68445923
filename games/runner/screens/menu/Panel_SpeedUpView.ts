import { type Claim, markVideo, offerClaim, wireClaim } from '../../../../common/screens/claim.ts';
import type { Button } from '../../../../engine/flat/Button.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { race } from '../../race/Race.ts';
import { SPEED_UP_PROP } from '../../runner/speeds.ts';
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
    // A late video has filled them already: another one would pay nothing.
    if (Global.speedUpProp === SPEED_UP_PROP.most) this.leave();
  }

  onAdGetClick(): void {
    this.watchVideo(this.fillUp, { late: this.fillUp });
  }

  onNoThankClick(): void {
    if (this._view.visible) this.leave();
  }

  /** A late video also answers the next race's offer. Who runs by then is stopped by no further one. */
  private fillUp(): void {
    if (this._view.visible) this.leave();
    // The result takes what is left of its race: behind the line the batteries are for the next one.
    if (race.isOn && Global.player.isvictory) race.once('paid', this, this.fillUp);
    Global.jumptimes = 0;
    Global.speedUpProp = SPEED_UP_PROP.most;
    stage.events.emit('updateSpeedUpItem');
  }

  private leave(): void {
    this.CloseUi();
    stage.events.emit('OpenShiyong');
  }
}
