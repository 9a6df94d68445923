import { AGE_BADGE, anchor } from '../../../../common/screens/anchor.ts';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { Picture } from '../../../../engine/flat/Picture.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { DocumentKind } from '../../../../sdk/index.ts';
import { SIDE_BAR_GOLD } from '../../race/pay.ts';
import { Global } from '../../save/Global.ts';
import { clickSound } from '../Panel_ParentClass.ts';

const SIDE = 70;
const BUTTON = { width: 63.7, height: 70 };

/** Adds the keys that a host asks for; inside the app, that is the way back to the hall and two documents. */
export function addHostWidgets(root: Node2D): void {
  const sdk = tavoSdk;
  if (!sdk) return;
  const right = stage.width - SIDE;
  sdk.setSliderBarConfig({
    gameName: '跑酷大赛',
    gameIcon: 'tt/icon.jpg',
    rewardIcon: 'tt/coin.png',
    rewardNum: SIDE_BAR_GOLD,
    videoMultiple: 1,
    callback: (times) => {
      Global.Gold += times * SIDE_BAR_GOLD;
      Global.saveScore();
    },
  });
  sdk.showSliderBarBtn(anchor(root, SIDE, 300), true);
  // Below the shop.
  sdk.fastAddShortcutBtn(anchor(root, SIDE, 590));
  sdk.showH5ReturnBtn(anchor(root, SIDE, 300));
  sdk.showAge({ node: anchor(root, right, 180), size: AGE_BADGE });
  if (!sdk.protocol_display) return;
  addDocument(anchor(root, right, 270), 'ysxy', DocumentKind.privacy);
  addDocument(anchor(root, right, 350), 'yhxy', DocumentKind.agreement);
}

function addDocument(place: Node2D, picture: string, kind: DocumentKind): void {
  const button = new Picture();
  button.skin = `sdkRes/privacy/xy/${picture}.png`;
  button.resize(BUTTON.width, BUTTON.height);
  button.middle = 'pivot';
  button.position.set(0, 0);
  button.onTap(button, () => {
    clickSound();
    tavoSdk?.AddPricyView(kind);
  });
  place.addChild(button);
}
