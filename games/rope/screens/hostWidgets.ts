import { AGE_BADGE, anchor } from '../../../common/screens/anchor.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { MainDataProxy } from '../save/MainDataProxy.ts';
import { _MainConfig } from '../start/_MainConfig.ts';
import { WhiteScreenT } from '../start/WhiteScreenT.ts';
import { SIDE_BAR_COINS, SIDE_BAR_VIDEO_TIMES } from '../tables/pay.ts';

interface Places {
  /** Where the settings' key and the coins stand. */
  settings: { x: number; y: number };
  coins: { x: number; y: number };
}

/** How far below those parts the SDK's keys stand, and their middle from the left edge, design units. */
const BELOW = 120;
const LEFT = 80;

/** Adds what hosts ask of a game's first screen; inside the app, that is the way back to the hall. */
export function addHostWidgets(screen: Node2D, { settings, coins }: Places, paid: () => void): void {
  if (!tavoSdk) return;
  tavoSdk.setSliderBarConfig({
    gameName: _MainConfig.ZHName,
    gameIcon: 'icon.png',
    rewardIcon: 'sdkRes/sdk/Shortcut/gold.png',
    rewardNum: SIDE_BAR_COINS,
    videoMultiple: SIDE_BAR_VIDEO_TIMES,
    callback: (times) => {
      MainDataProxy.instance.AddMoney(times * SIDE_BAR_COINS);
      paid();
    },
  });
  void tavoSdk.showSliderBarBtn(anchor(screen, LEFT, 350), true);
  void tavoSdk.fastAddShortcutBtn(anchor(screen, LEFT, 500));
  tavoSdk.showH5ReturnBtn(anchor(screen, settings.x, settings.y + BELOW));
  // It would lie over the bar of the loading screen.
  WhiteScreenT.after(() => tavoSdk?.showBanner());
  tavoSdk.showAge({ node: anchor(screen, LEFT, coins.y + BELOW), size: AGE_BADGE });
}
