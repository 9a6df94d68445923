import { type Claim, markVideo, offerClaim, wireClaim } from '../../../common/screens/claim.ts';
import { closeBox } from '../../../common/screens/closeBox.ts';
import { ScreenScript, screenWith } from '../../../common/screens/ScreenScript.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { strengthOf } from '../battle/rules.ts';
import { TANK_ON_TRIAL } from '../save/pay.ts';
import { UserStore } from '../save/UserStore.ts';
import { SceneHub } from '../scene/SceneHub.ts';
import { TankPicture } from './preview/TankPicture.ts';
import { UiHub } from './UiHub.ts';

/** Degrees that the rays turn in a frame. */
const RAYS = 12 / 60;

const PushUI = {
  rays: Node2D,
  isShow: Node2D,
  strength: Node2D,
  fangqiBut: Button,
  addBut: Button,
  checkBox: Button,
  btn_shiyong: Button,
  btn_nothank: Button,
};

/** Offers a tank on trial for the coming level. However it closes, the level begins then. */
export class PanelPush extends screenWith(PushUI) {
  declare private tank: TankPicture;

  override onEnable(): void {
    UiHub.pushUI = this;
    UserStore.tuisongId = drawOther(UserStore.tuisongId);
    this.tank = new TankPicture(this.isShow);
    const { selfId } = UserStore.getUserData('shopDatas')[UserStore.tuisongId]!;
    this.tank.show(selfId);
    this.strength.width *= strengthOf(selfId);
    for (const button of [this.fangqiBut, this.btn_nothank]) this.onTap(button, () => closeBox(this.owner));
    for (const button of [this.addBut, this.btn_shiyong]) {
      this.onTap(button, () => this.watchVideo(this.tryTank, { next: TANK_ON_TRIAL }));
      markVideo(button, 'video_ad', TANK_ON_TRIAL);
    }
    const claim: Claim = { checkBox: this.checkBox, claim: this.btn_shiyong, decline: this.btn_nothank };
    wireClaim(claim, ScreenScript.click);
    offerClaim(claim);
    globalThis.tavoSdk?.showSpot();
  }

  /** On every way out. */
  override onDisable(): void {
    UiHub.pushUI = null;
    SceneHub.levelManager?.gameStart();
  }

  uiUpdate(): void {
    this.tank.turn();
    this.rays.angle += RAYS;
  }

  private tryTank(): void {
    this.owner.destroy();
    SceneHub.levelManager?.tuiSongSkin();
  }
}

/** A tank by its number from 0 on: any but the one that stands there already. */
function drawOther(present: number): number {
  const drawn = SceneHub.RandomInt(0, UserStore.shopItemMax - 1);
  return drawn === present ? (drawn + 1) % UserStore.shopItemMax : drawn;
}

registerScript('script/PanelPush', PanelPush);
