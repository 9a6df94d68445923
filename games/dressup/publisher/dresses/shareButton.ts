import { gSdk } from '../../../../common/adapter/Platform.ts';
import { answerOnce } from '../../../../common/screens/answers.ts';
import { ScreenScript } from '../../../../common/screens/ScreenScript.ts';
import type { Layout } from '../../../../engine/flat/description.ts';
import { buildLayout } from '../../../../engine/flat/layout.ts';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { SHARE_GOLD } from '../../save/pay.ts';
import { Helper } from '../../screens/Helper.ts';
import { TipManager } from '../../screens/TipManager.ts';

/** It stands below the toy phone. */
const BUTTON: Layout = {
  is: 'button',
  name: 'btnShare',
  face: { skin: 'kit/button-video.png', down: 'kit/button-video-down.png', slice: [52, 56, 66, 56] },
  x: 190,
  y: 1036,
  width: 340,
  height: 104,
  children: [
    {
      is: 'label',
      name: 'title',
      text: '分享录屏',
      fontSize: 46,
      color: '#FFFFFF',
      x: 10,
      y: 0,
      width: 320,
      height: 88,
      align: 'center',
      valign: 'middle',
      outline: { color: '#33128A', width: 12 },
    },
  ],
};

/**
 * Adds a key to the photo's card: whoever shows friends how the look was made gets gold for it, once. `isThere` says
 * whether the card still counts taps, `leave` leads on from it.
 */
export function addShare(content: Node2D, isThere: () => boolean, leave: () => void): void {
  if (!isThere()) return;
  const btnShare = content.addChild(buildLayout(BUTTON));
  const pay = answerOnce(isThere, () => {
    btnShare.visible = false;
    const { width, height } = btnShare;
    Helper.getIns().updateGold(SHARE_GOLD, { x: width / 2, y: height / 2 }, btnShare);
    leave();
  });
  btnShare.onTap(null, () => {
    ScreenScript.click();
    gSdk.sdk.shareRecordVideo((isShared: boolean) => {
      if (isShared) pay();
      else TipManager.Ins.showMsgTip('请分享录屏后才能获得奖励');
    });
  });
}
