import { markVideo } from '../../../common/screens/claim.ts';
import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';
import { SpotMoment } from '../../../sdk/index.ts';
import { REVIVE } from '../save/pay.ts';
import { UserStore } from '../save/UserStore.ts';
import { SceneHub } from '../scene/SceneHub.ts';
import { nextBattle } from './nextBattle.ts';
import { TankPicture } from './preview/TankPicture.ts';
import { tankInBattle } from './preview/tankInBattle.ts';
import { UiHub } from './UiHub.ts';

/** Stars that circle over the dazed commander: how many, how wide, and frames for a round. */
const STARS = { count: 4, across: 92, along: 20, size: 34, frames: 90 };
/** Where they circle, in the tank's picture. */
const HEAD = { x: 236, y: 96 };
/** The beaten tank sinks and leans. */
const SUNK = { shiftY: -12, angle: 6 };
const BEFORE = -52;

const FailUI = { fail: Node2D, reviveBut: Button, abandonBut: Button };

/** The player's tank is out of action: a video lets it go on, or the level begins anew. */
export class PanelFail extends screenWith(FailUI) {
  private readonly stars: Node2D[] = [];

  override onEnable(): void {
    UiHub.FailUI = this;
    if (UserStore.boosUI) UserStore.boosUI.visible = false;
    this.fail.shiftY = BEFORE;
    new TankPicture(this.fail, 38).show(tankInBattle());
    screenTweens.to<Node2D>(this.fail, SUNK, 500, { delay: 200, ease: 'bounceOut' });
    for (let at = 0; at < STARS.count; at++) this.stars.push(this.fail.addChild(star()));
    this.onTap(this.abandonBut, this.abandon);
    this.onTap(this.reviveBut, () => this.watchVideo(this.revive, { next: REVIVE }));
    markVideo(this.reviveBut, 'video_ad', REVIVE);
    globalThis.tavoSdk?.showSpot(SpotMoment.result);
    globalThis.tavoSdk?.onGameFail();
  }

  override onDestroy(): void {
    if (UiHub.FailUI === this) UiHub.FailUI = null;
  }

  override onUpdate(): void {
    this.stars.forEach((node, at) => {
      const angle = (clock.frame / STARS.frames + at / STARS.count) * 2 * Math.PI;
      node.position.set(HEAD.x + STARS.across * Math.cos(angle), HEAD.y + STARS.along * Math.sin(angle));
      // Those behind the head are smaller.
      node.scale.set(0.8 + 0.25 * Math.sin(angle));
    });
  }

  /** The battle goes on, with all shells and full health. */
  private revive(): void {
    UiHub.gameUI?.firebangDing();
    SceneHub.levelManager?.resetPlayerData();
    if (UserStore.boosUI) UserStore.boosUI.visible = true;
    this.owner.destroy();
  }

  private abandon(): void {
    void nextBattle(this);
  }
}

function star(): Node2D {
  const node = new Picture('UIRes/main/Image_main_01.png');
  node.resize(STARS.size, STARS.size);
  node.middle = 'pivot';
  return node;
}

registerScript('script/PanelFail', PanelFail);
