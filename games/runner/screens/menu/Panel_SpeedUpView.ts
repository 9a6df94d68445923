import { type Claim, markVideo, offerClaim, showPrice, wireClaim } from '../../../../common/screens/claim.ts';
import type { Button } from '../../../../engine/flat/Button.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { BATTERIES } from '../../race/pay.ts';
import { race } from '../../race/Race.ts';
import { SPEED_UP_PROP } from '../../runner/speeds.ts';
import { Global } from '../../save/Global.ts';
import { clickSound, Panel_ParentClass } from '../Panel_ParentClass.ts';

/** The keys that ask for them; the second comes with the check box. */
const TAKES = ['btn_adGet', 'btn_lingqu'] as const;

/** At each start: two speed-up props for a video. The runners wait until the player has chosen. */
export class Panel_SpeedUpView extends Panel_ParentClass {
  private readonly claim: Claim;

  constructor() {
    super('speedUpView');
    for (const name of TAKES) markVideo(this.button(name, this.onAdGetClick), 'video', BATTERIES);
    this.claim = {
      checkBox: this.part<Button>('checkBox'),
      claim: this.part('btn_lingqu'),
      decline: this.button('btn_noThank', this.onNoThankClick),
    };
    wireClaim(this.claim, clickSound);
  }

  override InitUi(): void {
    super.InitUi();
    Global.PlayerControl(false);
    for (const name of TAKES) showPrice(this.part(name), 'video', BATTERIES);
    offerClaim(this.claim);
    this._view.transition('open').play();
  }

  onAdGetClick(): void {
    this.watchVideo(this.fillUp, { next: BATTERIES });
  }

  onNoThankClick(): void {
    if (this._view.visible) this.leave();
  }

  /** Who has declined may run by then. `false`: his race is over, or he has earned as many by jumping. */
  private fillUp(): boolean {
    const isOver = !race.isOn || Global.player.isvictory;
    if (isOver || Global.speedUpProp === SPEED_UP_PROP.most) return false;
    Global.jumptimes = 0;
    Global.speedUpProp = SPEED_UP_PROP.most;
    if (this._view.visible) this.leave();
    stage.events.emit('updateSpeedUpItem');
    return true;
  }

  /** Only hides itself: a video that was asked for here still counts in this race. */
  private leave(): void {
    this._view.visible = false;
    stage.events.emit('OpenShiyong');
  }
}
