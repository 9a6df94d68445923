export type HostWord = 'wechat' | 'qq' | 'tt' | 'oppo' | 'vivo' | 'pc';
const HOST_NUMBERS: Partial<Record<HostWord, number>> = { wechat: 0, qq: 1, tt: 2, oppo: 3, vivo: 4 };

// How hosts were numbered before the SDK, and what their videos and native ads were for. Pledged.

export enum Platform {
  WeiXin = 0,
  QQ = 1,
  OPPO = 2,
  VIVO = 3,
}
export enum VideoType {
  Skip = 0,
  GetTimesCoin = 1,
  GetSkinCoin = 2,
  GetKey = 3,
  Hint = 4,
}
export enum NativeType {
  Skin = 0,
  Receive = 1,
  LevelList = 2,
  Menu = 3,
  Game = 4,
}

/**
 * The way to hosts from before the SDK. Screens still ask it where they run; it always answers "pc",
 * and whatever they ask of the host does nothing. Pledged.
 */
export class SdkMsg {
  private static _instance: SdkMsg | undefined;

  static get Instance(): SdkMsg {
    SdkMsg._instance ??= new SdkMsg();
    return SdkMsg._instance;
  }

  platform: HostWord = 'pc';
  platformid = 0;
  m_OV_isOnDesk = false;
  /** An ad that the host draws from parts; there never is one. */
  m_NativeAd: { show(): void; click(): void; close(): void } | undefined;

  getPlatform(): HostWord {
    return 'pc';
  }

  getPlatformID(): number {
    return HOST_NUMBERS[this.platform] ?? 0;
  }

  InitSDK(): void {
    this.platform = this.getPlatform();
    this.platformid = this.getPlatformID();
  }

  /** Videos count as watched at once. */
  openRewardedVideo(callback: (watched: boolean) => void): void {
    callback(true);
  }

  showBanner(): void {}
  hideBanner(): void {}
  openBanner(): void {}
  destroyBanner(): void {}
  openInterstitial(): void {}
  destroyInterstitial(): void {}
  ttRecord(): void {}
  /** Never calls back. */
  ttShareRecord(_callback?: (shared: boolean) => void): void {}
  addToDeskTop(): void {}
  qqCreateAppBox(): void {}
  openYSinterstitial(): void {}
  openYSQQinterstitial(): void {}
  openYSOPPLEinterstitial(): void {}
  openYSVVinterstitial(): void {}
  navigateToMiniProgram(_appId?: string, _path?: string, _data?: object): void {}
  shareAppMessage(): void {}
  Juhe(): void {}
  ttCreatMoreGameBtn(): void {}
  ttshowMoreGamesModal(): void {}
  ttShowMoreGame(): void {}
  ttHideMoreGame(): void {}
}
