// What the dress-up game's own ad layer goes by, above the SDK. Ids and addresses are placeholders of
// the right form.

/** Hosts as that layer tells them apart; inside the app it is always `None`. */
export enum SdkPlat {
  None,
  TT,
  WX,
  QQ,
  VV,
  OP,
  BD,
}

/** Kinds of ads that the game may ask for. Whatever it asks for, the SDK plays a reward video. */
export enum AdsType {
  NONE,
  BANNER,
  VIDEO,
  INTERSTITIAL,
  GRID,
  APP_BOX,
  BLOCK,
  NATIVE_INSTIL,
  NATIVE_BANNER,
  NATIVE_VIDEO,
  NATIVE_INSTIL_VIVO,
}

export const bAdsUse = true;

const zeros = (length: number) => '0'.repeat(length);

/** What players share on hosts. */
export const ShareCfg = {
  name: '换装工坊',
  title: '快来帮我挑一套！',
  desc: '换装工坊：选衣服、染颜色、画花纹，晒出你的搭配',
  templateId: zeros(18),
  imageUrl: 'https://images.example.com/dressup.png',
  imageUrlId: zeros(24),
};

/** The game on one of its hosts. Sizes are shares of the screen. */
export const wxCfg = {
  version: '1.6',
  appid: `wx${zeros(9)}`,
  serviceUrl: 'https://login.example.com/api/login/weixin',
  bannerIds: [`adunit-${zeros(14)}`, `adunit-${zeros(15)}`],
  VideoId: [`adunit-${zeros(14)}`, `adunit-${zeros(15)}`],
  InterstitialId: [`adunit-${zeros(15)}`],
  GridId: [`adunit-${zeros(15)}`],
  usePromise: true,
  destroyInstl: true,
  adIntervals: 30,
  error_count: 5,
  style: { top: 0, isCenter: true, left: 100, mp: 1, width: 0.8, height: 100 },
  gridStyle: { mp: 1, width: 1, height: 100, top: 0 },
};
