/// <reference types="minigame-api-typings" />
import type { AdUnit } from '../ads/AdUnit.ts';
import type { HostInfo } from '../runtime/HostRuntime.ts';
import type { ClubButton, WeChat } from '../runtime/miniPrograms.ts';

/** With everything that may be left out. */
type Whole<Options> = Options extends (...given: never[]) => unknown
  ? Options
  : Options extends object
    ? { [Name in keyof Options]-?: Whole<NonNullable<Options[Name]>> }
    : Options;

/** As methods, by what they are given: which options may be left out is no matter, but not of what kind they are. */
type AsMethods<Calls> = {
  [Name in keyof Calls]: NonNullable<Calls[Name]> extends (...given: infer Given) => unknown
    ? { call(...given: Whole<Given>): unknown }['call']
    : Calls[Name];
};

/**
 * But for two: what the host tells when it shows the game may have any field, and custom ads refresh
 * themselves though their makers ask for an interval.
 */
type Asked = Omit<WeChat, 'onShow' | 'createCustomAd'>;

/** Compiles only while what we ask of the host is what its makers say that it can do. */
export const asItsMakersSay = (host: WechatMinigame.Wx): AsMethods<Asked> => host;

/** What we take from the host. Some of its ads load by themselves and can't be asked to. */
interface Taken {
  createBannerAd: Omit<AdUnit, 'load'>;
  createCustomAd: Omit<AdUnit, 'load'>;
  createInterstitialAd: AdUnit;
  createRewardedVideoAd: AdUnit;
  createGameClubButton: ClubButton;
  getSystemInfoSync: HostInfo;
}

/** Compiles only while the host gives what we take. */
export const givesWhatWeTake = (
  host: WechatMinigame.Wx,
): { [Name in keyof Taken]: (...given: never[]) => Taken[Name] } => host;
