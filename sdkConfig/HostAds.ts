/** Ad units of a host, by the kind of ad. Those of one kind take turns; an empty text stands for none. */
export interface AdUnits {
  /** Reward videos, interstitials, and banners. */
  awardid?: string[];
  spoid?: string[];
  bid?: string[];
  /** Ads that the host draws in one of its layouts, and those that the SDK draws. */
  template?: string[];
  nativeid?: string[];
  nativeBannerid?: string[];
  /** Other games of the host: in a strip, on a page of their own, in a drawer. */
  boxBanner?: string[];
  boxPort?: string[];
  boxDrawer?: string[];
  /** WeChat's own interstitials, banners, upright banners and icons. */
  custom1?: string[];
  custom2?: string[];
  custom3?: string[];
  custom4?: string[];
}

/** What a host has given a game. */
export interface HostAds extends AdUnits {
  /** The game's id on the host, under the name that the host has for it. */
  appId?: string;
  appid?: string;
  protocoltype?: string | number;
  ageAppropriate?: number;
  /** The software registration: number, owner, minimum age. */
  ISBN?: string;
  ISBN_COM?: string;
  AGE?: string;
  qqShareTitle?: string;
  qqShareImageUrl?: string;
  /** Keys of partners' kits that count players. */
  geAccessToken?: string;
  umaMiniAppKey?: string;
}
