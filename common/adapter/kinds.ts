/** Hosts that an adapter could be made for. */
export enum SdkPlat {
  None,
  TT,
  WX,
  QQ,
  VV,
  OP,
  BD,
  KS,
  HW,
}

/** Kinds of ads. */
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
  NATIVE_FAKE_SHOW,
  BANNER_WX_START,
  BANNER_WX_RESULT,
  BANNER_WX_FULL1,
  BANNER_WX_FULL2,
  BANNER_WX_TAP,
  GAME_PORTAL,
  CUSTOMAD,
  BOX_BANNER,
  BOX_PORTAL,
  CUSTOM_NATIVE,
}

/** Screens on which an ad can be shown. */
export enum AdScreen {
  SCREEN_START,
  SCREEN_RESULT,
  SCREEN_FULL1,
  SCREEN_FULL2,
  SCREEN_TAP,
  SCREEN_NONE,
}
