import '../scripts.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { DocumentKind, SpotMoment } from '../constants.ts';
import { PlatformT } from '../hall/PlatformT.ts';
import { openAgeNotice } from '../panels/age.ts';
import { openConsent } from '../panels/consent.ts';
import { openRealName } from '../panels/realName.ts';
import { SdkManager } from '../SdkManager.ts';
import { developerPage } from './developerPage.ts';

/** Where the return key stands on a game's menu. */
const place = new Node2D();
place.position.set(70, 300);

await developerPage({
  consent: openConsent,
  'privacy policy': () => SdkManager.AddPricyView(DocumentKind.privacy),
  'user agreement': () => SdkManager.AddPricyView(DocumentKind.agreement),
  'real name': openRealName,
  'age notice': openAgeNotice,
  'age badge': () => SdkManager.showAge({ node: stage }),
  'registration footer': () => SdkManager.showFastISBN(stage),
  toast: () => SdkManager.showToast('---成功获取奖励---'),
  'reward video': () => new Promise((paid) => SdkManager.showVideoAd(() => paid('paid'))),
  interstitial: () => SdkManager.showSpot(SpotMoment.result),
  banner: () => SdkManager.showBanner(),
  vibration: () => SdkManager.vibrateLong(),
  "the hall's sound": () =>
    new Promise((told) => PlatformT.geth5Data((sound) => told(JSON.stringify(sound)))),
  'music off': () => PlatformT.updateH5Data(false, true, true),
  'return key': () => SdkManager.showH5ReturnBtn(stage.addChild(place)),
});
