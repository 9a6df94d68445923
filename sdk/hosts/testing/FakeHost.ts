import type { HostAds } from '../../../sdkConfig/HostAds.ts';
import type { HostName } from '../../core/constants.ts';
import type { Page } from '../../core/page.ts';
import type { Answers } from '../runtime/ask.ts';
import { FakeAd } from './FakeAd.ts';

/** How a host answers what it is asked, and brings its ads. */
export type Manner = 'well' | 'late' | 'refuses' | 'twice' | 'never' | 'throws';

/**
 * Even a quick answer comes through a timer, never within the call itself.
 */
const SOON_MS = 20;
const LATE_MS = 6000;

/** What stands on a host's page: the name of its object, and what its calls bring when they succeed. */
interface Kind {
  /**
   * The key under which `runtime` stands on the page, such as `qg` for three of the hosts.
   */
  object: string;
  page?: Partial<Page>;
  /**
   * Each value is handed to `success` as the result.
   */
  calls: Record<string, unknown>;
  /** Calls that answer at once. */
  tells?: Record<string, unknown>;
  ads: string[];
}

const screen = { screenWidth: 400, screenHeight: 800, windowWidth: 400, windowHeight: 800 };
/**
 * One object shared by many results, so code under test that changed it would affect other calls.
 */
const nothing = {};
const usualAds = ['createBannerAd', 'createInterstitialAd', 'createRewardedVideoAd'];
const usualCalls = {
  showToast: nothing,
  vibrateShort: nothing,
  vibrateLong: nothing,
  setClipboardData: nothing,
};
const quickGame = {
  ...usualCalls,
  exitApplication: nothing,
  installShortcut: nothing,
  hasShortcutInstalled: true,
};
/**
 * The login code holds a space and an ampersand, so it breaks a query that takes it unescaped.
 * Through `URLSearchParams`, as in `getOpenId`, the two codes become
 * `code=a+b%26c&anonymousCode=d`.
 */
const miniProgram = {
  ...usualCalls,
  exitMiniProgram: nothing,
  setUserCloudStorage: nothing,
  login: { code: 'a b&c', anonymousCode: 'd' },
};

/**
 * What a host lacks is simply not listed: `qq` makes no ads and has no `getSystemInfoSync`. A
 * value of undefined under `tells` still makes a function, one that returns undefined. `satisfies`
 * checks the entries but keeps their exact keys, from which `FakeName` is derived.
 */
const KINDS = {
  oppo: {
    object: 'qg',
    calls: { ...quickGame, getNetworkType: { networkType: 'wifi' } },
    tells: { getSystemInfoSync: screen, getEnterOptionsSync: nothing, reportMonitor: undefined },
    ads: [...usualAds, 'createCustomAd', 'createGameBannerAd', 'createGamePortalAd', 'createGameDrawerAd'],
  },
  vivo: {
    object: 'qg',
    page: { navigator: { userAgent: 'Mobile VVGame/1' } as Navigator },
    calls: { ...quickGame, getNetworkType: { type: 'wifi' } },
    tells: { getSystemInfoSync: screen, getEnterOptionsSync: nothing },
    ads: [...usualAds, 'createCustomAd', 'createBoxBannerAd', 'createBoxPortalAd'],
  },
  huawei: {
    object: 'qg',
    page: { hbs: {} },
    calls: { ...quickGame, gameLoginWithReal: { ts: '1' }, showModal: { confirm: true } },
    tells: { getSystemInfoSync: screen, getLaunchOptionsSync: nothing },
    ads: [...usualAds, 'createNativeAd'],
  },
  kuaishou: {
    object: 'ks',
    page: { navigator: { userAgent: 'Android' } as Navigator },
    calls: {
      ...miniProgram,
      checkShortcut: { installed: false },
      addShortcut: nothing,
      checkCommonUse: { isCommonUse: false },
      addCommonUse: nothing,
      shareAppMessage: nothing,
    },
    tells: { getSystemInfoSync: { ...screen, version: '12.10.30' }, getLaunchOptionsSync: nothing },
    ads: usualAds,
  },
  tt: {
    object: 'tt',
    calls: {
      ...miniProgram,
      getNetworkType: { networkType: 'wifi' },
      checkScene: { isExist: true },
      navigateToScene: nothing,
      addShortcut: nothing,
      checkShortcut: { status: { exist: true } },
      showFavoriteGuide: { isFavorited: true },
      shareAppMessage: nothing,
      showMoreGamesModal: nothing,
    },
    tells: { getSystemInfoSync: { ...screen, platform: 'android' }, getLaunchOptionsSync: nothing },
    ads: usualAds,
  },
  qq: {
    object: 'qq',
    calls: { ...miniProgram, getClipboardData: { data: 'copied' } },
    tells: { showShareMenu: undefined, addColorSign: undefined },
    ads: [],
  },
  wx: {
    object: 'wx',
    calls: { ...miniProgram, request: { data: { code: 200, data: { openid: 'player' } } } },
    tells: {
      getSystemInfoSync: screen,
      getLaunchOptionsSync: nothing,
      showShareMenu: undefined,
      shareAppMessage: undefined,
    },
    ads: [...usualAds, 'createCustomAd'],
  },
} satisfies Partial<Record<HostName, Kind>>;

export type FakeName = keyof typeof KINDS;
export const fakeNames = Object.keys(KINDS) as FakeName[];

/** Two units of each kind of ad, so that it shows whether they take turns. */
const units = (name: string) => [`${name}1`, `${name}2`];
/**
 * `awardid` gets `awardid1` and `awardid2`; `custom1` gets `custom11` and `custom12`.
 */
const settings: HostAds = Object.fromEntries(
  ['awardid', 'bid', 'spoid', 'template', 'boxBanner', 'boxPort', 'boxDrawer', 'nativeid']
    .concat('custom1', 'custom2', 'custom3', 'custom4')
    .map((name) => [name, units(name)]),
);

/** A host that behaves as the test says, and notes what it is asked. */
export class FakeHost {
  /**
   * May be changed between calls: `behave` reads it when an action begins, so one already under
   * way keeps the manner it started with.
   */
  manner: Manner = 'well';
  /** Somebody watches each video that comes up. */
  watches = false;
  /**
   * In order of calling. Making an ad is noted in `ads` instead, and a call that throws because of
   * `manner` leaves no entry.
   */
  readonly asked: [call: string, options?: unknown][] = [];
  /**
   * Destroyed ads stay in the list, in the order in which they were made.
   */
  readonly ads: FakeAd[] = [];
  /** What a native ad unit delivers. */
  nativeAds: object[] = [{ adId: 'native', title: 'An ad', imgUrlList: [] }];
  /** Handlers that the host calls when it wants: `onShow`, `onHide`, `onShareAppMessage`. */
  readonly handlers: Record<string, (detail?: unknown) => unknown> = {};
  readonly runtime: Record<string, unknown> = {};
  /** The calls with which it makes ads. */
  readonly kindsOfAds: string[];
  /** What the host puts on the page. */
  readonly page: Partial<Page>;

  /**
   * `given` replaces or adds members of the runtime. A call given as undefined is lacking on this
   * host.
   */
  constructor(name: FakeName, given: Record<string, unknown> = {}) {
    const kind: Kind = KINDS[name];
    this.kindsOfAds = kind.ads;
    for (const [call, result] of Object.entries(kind.calls))
      this.runtime[call] = (options: Answers) => this.answer(call, options, result);
    for (const [call, result] of Object.entries(kind.tells ?? {}))
      this.runtime[call] = (...options: unknown[]) => {
        // Only the first argument is noted.
        this.asked.push([call, options[0]]);
        return result;
      };
    for (const call of kind.ads) this.runtime[call] = (options: object) => this.make(call, options);
    // Every kind of host gets these three, and a later handler replaces the earlier one.
    for (const event of ['onShow', 'onHide', 'onShareAppMessage'])
      this.runtime[event] = (handler: () => unknown) => {
        this.handlers[event] = handler;
      };
    // Has to come after the table's calls, to override them, and before the wrapping, so that
    // given functions obey `manner` as well.
    Object.assign(this.runtime, given);
    for (const [name, call] of Object.entries(this.runtime)) {
      if (typeof call === 'function')
        this.runtime[name] = (...said: unknown[]) => this.obey(() => call(...said));
    }
    // Each host has its own settings object, but the id lists in it are shared: replace a list
    // rather than change it in place.
    this.page = { ...kind.page, [kind.object]: this.runtime, tavoAd: { [name]: { ...settings } } };
  }

  /** The ads of a kind that are on the screen. */
  seen(madeBy: string): FakeAd[] {
    return this.ads.filter((ad) => ad.seen && ad.madeBy === madeBy);
  }

  timesAsked(call: string): number {
    return this.asked.filter(([asked]) => asked === call).length;
  }

  private obey<Answer>(call: () => Answer): Answer {
    // Thrown before the call runs, so nothing is noted or made. Methods of a `FakeAd` don't pass
    // through here.
    if (this.manner === 'throws') throw new Error('broken');
    return call();
  }

  /** Does something the way the host is in the mood for, and says whether it has. */
  behave(act: () => void, fail = () => {}): Promise<void> {
    return new Promise((resolve, reject) => {
      const { manner } = this;
      // The promise stays pending, and neither `act` nor `fail` runs.
      if (manner === 'never') return;
      setTimeout(
        () => {
          if (manner === 'refuses') {
            fail();
            reject(new Error('refused'));
            return;
          }
          act();
          // The action is repeated, but the promise resolves once. With `answer`, this calls
          // `success` two times.
          if (manner === 'twice') act();
          resolve();
        },
        manner === 'late' ? LATE_MS : SOON_MS,
      );
    });
  }

  private answer(call: string, options: Answers, result: unknown): void {
    // Noted before the outcome is known, so `timesAsked` also counts refused and unanswered calls.
    this.asked.push([call, options]);
    // A refusal has already reached the caller through `fail`; the empty catch keeps the same
    // rejection from surfacing as unhandled.
    this.behave(
      () => options.success(result),
      () => options.fail({ errMsg: 'refused' }),
    ).catch(() => {});
  }

  /**
   * The ad is returned at once. Except for native ones it starts loading in its constructor, and
   * its load event comes later by timer, which leaves the caller time to attach listeners.
   */
  private make(call: string, options: object): FakeAd {
    const ad = new FakeAd(this, call, options);
    this.ads.push(ad);
    return ad;
  }
}
