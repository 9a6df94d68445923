import type { SpotTiming } from './record.ts';

/** How often and how reward check boxes are offered; what a record leaves out is not set. */
export interface CheckBoxSettings {
  showBox?: boolean;
  checkCount?: number;
  changeBtnCount?: number;
  adMarkType?: number;
}

export interface GridChestSettings {
  showGridChest?: boolean;
  showCount?: number;
  /** Seconds. */
  autoCloseTime?: number;
  freeCount?: number;
  adGetCount?: number;
  showProbability?: boolean;
  adMarkType?: number;
}

export interface ChestSettings {
  showChest?: boolean;
  showCount?: number;
  hasProgress?: boolean;
  clickCount?: number;
  autoCloseTime?: number;
  adMarkType?: number;
  btnPos?: number[];
  videoProgress?: number;
  videoClickCount?: number;
}

/** A button that now and then plays a video: with a chance of 1 in `probability`, in these hours. */
export interface ProbabilisticSettings {
  probability?: number;
  count?: number;
  time: number[];
}

/** A reward video every so many levels. */
export interface VideoLevels {
  startLevel: number;
  levelInterval: number;
}

/** No waits, and one interstitial at a time. */
function plainTiming(): SpotTiming {
  return {
    addTempSpotNum: 0,
    autoShowTime: 0,
    autoSpotNum: 0,
    autoSpotDelay: 0,
    autoCloseTime: 0,
    delTime: 0,
    tempADTop: 0,
    tempADScale: 0.8,
    typeDelTime: 0,
    isGamePage: 0,
  };
}

/**
 * What the online record can change from afar, as it stands while no record has come. Switches that
 * arrive as numbers stay numbers.
 */
export class OnlineSettings {
  // Modes
  /** Under review by its host (pinyin: shenhe), a game keeps its ads quiet. */
  _isShenhe = true;
  /** More ads: 0 never, 1 unless under review, 2 always. */
  strengthenMode = 0;
  _isStrengthen = false;
  /** 1 lets testers open the hidden tester panel. */
  isLog = 0;
  /** What the record carries for the game itself. */
  gameCustomData: unknown;

  // Reports
  /** Ad records are sent. */
  adTrackLog: unknown = false;
  /** Percentage of new players whose levels are recorded. */
  trackNum = 100;
  /** 1 sends asset reports and protocol events. */
  reportFlag = 0;
  /** 1 sends events to the analytics kit. */
  geReportFlag = 0;

  // Compliance
  /** Players have to prove their age. */
  isVerified: boolean | number = false;
  /** A code for the minimum age; see `ageOf`. */
  ageAppropriate = 5;
  /** 1 asks for no consent at the start; after a refusal, 0 quits the game. */
  isProtocol = 1;
  /** Whose documents are shown, 1 to 3. */
  protocoltype = 1;
  protocol_display: boolean | number = true;

  // Interstitials
  /** Kinds that take turns, and those that come by themselves. */
  spots: string[] = [];
  autoSpots: string[] = [];
  otherspot = 1;
  opSpotNew = plainTiming();
  /** When the last one was shown, in milliseconds since the epoch. */
  _lastSpotTime = 0;
  spotShowAppBox = true;

  // Reward videos and the keys that offer them
  /** Seconds between two videos at level starts; below 10 there are none. */
  chanceVideo = 0;
  autoVideoLevelConfig: VideoLevels | undefined;
  autoTemplateLevelConfig: unknown;
  /** Whether players who came by themselves see the ad widgets, too. */
  adControlsShow: unknown = true;
  adReceiveCheckBox: CheckBoxSettings = { showBox: false, checkCount: 0, changeBtnCount: 0, adMarkType: -1 };
  adGridChest: GridChestSettings = {
    showGridChest: false,
    showCount: 1,
    autoCloseTime: 10,
    freeCount: 3,
    adGetCount: 3,
    showProbability: true,
    adMarkType: 1,
  };
  adChestDialog: ChestSettings = {
    showChest: false,
    showCount: 1,
    hasProgress: false,
    clickCount: 0,
    autoCloseTime: 0,
    adMarkType: 1,
    btnPos: [0, 0.5],
    videoProgress: 0,
    videoClickCount: 0,
  };
  adProbabilisticBtn: ProbabilisticSettings = { probability: 0, count: 5, time: [9, 19] };
  /** Milliseconds before delayed buttons grow in. */
  pushDelayDisplay = 0;
  /** A video mark comes late with this chance in percent, after so many ms, with this alpha of 255. */
  videoMark_delay_rate = 100;
  videoMark_delay_time = 0;
  videoMark_alpha = 255;
  videoMark_rate = 0;

  // Native, icon and box ads of some hosts
  AdBtnImg = 1;
  AdBtnFlag = 100;
  boxAD_display_rate = 0;
  Native_icon_refresh_interval = 30;
  Native_icon_close_alpha = 160;
  Native_icon_close_range = 35;
  Native_icon_close_size = 35;
  closeIconNative: boolean | number = false;
  closeChickNative_Icon: boolean | number = true;
  closeChickNative: boolean | number = false;
  /** Every so many taps of one key count as a false contact; 0 for none. */
  fContacts = 0;

  // Desktop icons
  canShowShortcut = true;
  /** Seconds between two unforced prompts, and before the first. */
  shortcutSpace = 60;
  shortcutStartTime = 0;

  // Pledged: hosts read these, the SDK itself doesn't look at them.
  mgType = 0;
  canShowNativeSpot: boolean | number = true;
  showNativeBoxAdBtn: number | undefined;
  showNonNativeBoxAdBtn: number | undefined;
  canShowMoreGameGrid: unknown = true;
  buttonDelay = 0;
  bannerStartTime: number | undefined;
  nativeStartTime: number | undefined;
  closeShowMoreGameBtnOppo: boolean | number = false;
  nativeSpace = 10;

  // Under review, these answer harmless values whatever was set.
  _refreshBannerTime = 60;
  _nativeDelayShowTime = 0;
  _nativeForceAd = 0;
  _pushButtonTransparency = 255;

  /** The adapter to the hall answers for the phone here. */
  isShenhe(): boolean {
    return this._isShenhe;
  }

  isStrengthen(): boolean {
    this._isStrengthen = this.strengthenMode === 2 || (this.strengthenMode === 1 && !this._isShenhe);
    return this._isStrengthen;
  }

  /** Seconds after which a banner is changed for another. */
  get refreshBannerTime(): number {
    return this.isShenhe() ? 60 : this._refreshBannerTime;
  }
  set refreshBannerTime(seconds: number) {
    this._refreshBannerTime = seconds;
  }

  get nativeDelayShowTime(): number {
    return this.isShenhe() ? 0 : this._nativeDelayShowTime;
  }
  set nativeDelayShowTime(seconds: number) {
    this._nativeDelayShowTime = seconds;
  }

  get nativeForceAd(): number {
    return this.isShenhe() ? 0 : this._nativeForceAd;
  }
  set nativeForceAd(value: number) {
    this._nativeForceAd = value;
  }

  get pushButtonTransparency(): number {
    return this.isShenhe() ? 255 : this._pushButtonTransparency;
  }
  set pushButtonTransparency(alpha: number) {
    this._pushButtonTransparency = alpha;
  }

  get lastSpotTime(): number {
    return this._lastSpotTime;
  }
  set lastSpotTime(time: number) {
    this._lastSpotTime = time;
  }
}
