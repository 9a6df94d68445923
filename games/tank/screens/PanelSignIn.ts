import { markVideo } from '../../../common/screens/claim.ts';
import { screenWith } from '../../../common/screens/ScreenScript.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { payGold } from '../save/gold.ts';
import { DAY_GOLD } from '../save/pay.ts';
import { UserStore } from '../save/UserStore.ts';
import { SceneHub } from '../scene/SceneHub.ts';
import { payLate } from './coins.ts';
import { UiHub } from './UiHub.ts';

/** Colours of a day's name. */
const INKS = { claimed: '#0A5226', today: '#7A3000', later: '#1C2755' };

const SignUI = { closeButton: Button, adButton: Button };

/** Gold for another day with a win. The days go round. */
export class PanelSignIn extends screenWith(SignUI) {
  declare private today: Node2D;
  /** The day whose gift this is, also for whoever takes it after midnight. */
  private readonly midnight = SceneHub.getDayZeroTime();

  override onEnable(): void {
    this.initSignIn();
    markVideo(this.adButton, 'video_ad');
    this.onTap(this.closeButton, () => this.claim(1));
    const gold = DAY_GOLD[UserStore.getUserData('signCount')]!;
    // The only other way out has paid it once.
    this.onTap(this.adButton, () => this.watchVideo(() => this.claim(2), { late: () => payLate(gold) }));
    globalThis.tavoSdk?.showSpot();
  }

  private initSignIn(): void {
    const claimed = UserStore.getUserData('signCount');
    DAY_GOLD.forEach((gold, at) => {
      const item = this.part(`item${at + 1}`, Node2D);
      const state = at < claimed ? 'claimed' : at === claimed ? 'today' : 'later';
      const looks = { claimed: 'cell-equipped', today: 'cell-selected', later: 'cell-owned' } as const;
      for (const look of Object.values(looks)) item.part(look, Node2D).visible = look === looks[state];
      item.part('goldTex', Label).text = gold;
      item.part('day', Label).color = INKS[state];
      item.part('get', Node2D).visible = state === 'claimed';
      if (state === 'today') this.today = item;
    });
  }

  /** Pays the gift and counts its day, both in one record. */
  private claim(times: number): void {
    const day = UserStore.getUserData('signCount');
    UserStore.isShowSignIn = false;
    UserStore.setUserData('rewardDate', this.midnight);
    UserStore.setUserData('signCount', (day + 1) % DAY_GOLD.length);
    payGold(DAY_GOLD[day]! * times);
    UiHub.gameUI?.bringGold(this.today);
    this.owner.destroy();
  }
}

registerScript('script/PanelSignIn', PanelSignIn);
