import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '../../../engine/time/Clock.ts';
import { SdkAD } from '../../ads/SdkAD.ts';
import { SdkUserType, SpotMoment } from '../constants.ts';
import { PlatformBase } from '../host/PlatformBase.ts';
import { SdkManager } from '../SdkManager.ts';
import { SdkConfig } from '../spots/SdkConfig.ts';
import { spotSettings } from '../spots/settings.ts';
import { connect } from '../start/hostData.ts';
import { state } from '../state.ts';
import { SdkCache } from '../store/SdkCache.ts';
import { fakePage, freshSdk } from '../testing/fixtures.ts';
import { SdkUser } from '../user/SdkUser.ts';
import type { GameConfig } from './record.ts';

const HOUR = 3_600_000;
/** As no record has changed it yet. */
const { adInterval } = spotSettings;

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2024, 4, 10, 12) });
  vi.spyOn(console, 'error').mockReturnValue();
  freshSdk();
  Object.assign(spotSettings, {
    adInterval,
    spotInterval: 1,
    remainCheckParam: undefined,
    opSpotNight: undefined,
  });
  spotSettings._spotConfig.clear();
  fakePage();
  connect(new PlatformBase(), {});
});
afterEach(() => {
  SdkAD.clearAutoSpotTimer();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const apply = (gameConfig: GameConfig) => SdkManager.setOnlineData({ gameConfig });

test('where there are no ads, the videos of a campaign are none either', async () => {
  const asked = vi.spyOn(state.sdk, 'showVideo');
  state.isPure = true;
  spotSettings.launchVideo = 2;
  await SdkManager.showLaunchVideo();
  spotSettings.launchVideo = 0;
  expect(asked).not.toHaveBeenCalled();
});

test.each<[string, GameConfig, object]>([
  ['an older server than the game means review', { serverVersion: 0 }, { _isShenhe: true }],
  [
    'a server as new as the game ends the review',
    { serverVersion: 1, strengthenMode: 1 },
    { _isStrengthen: true },
  ],
  ['text that is no number leaves a setting as it was', { trackNum: 'many' }, { trackNum: 100 }],
  ['empty text is 0', { trackNum: '' }, { trackNum: 0 }],
  ['a text number is a number', { AgeAppropriate: '4' }, { ageAppropriate: 4 }],
  ['"0" closes shortcuts', { closeShortcut: '0' }, { canShowShortcut: false }],
  [
    'widgets are replaced whole',
    { adControls: { adReceiveCheckBox: { showBox: true } } },
    { adReceiveCheckBox: { showBox: true } },
  ],
  [
    'a video button without hours keeps the usual ones',
    { adControls: { adProbabilisticBtn: { probability: 2, count: 1 } }, chanceVideo: 12 },
    { adProbabilisticBtn: { probability: 2, count: 1, time: [9, 19] }, chanceVideo: 12 },
  ],
])('%s', (_, config, expected) => {
  apply(config);
  expect(SdkManager).toMatchObject(expected);
});

test('without a record, the one of the last visit holds', () => {
  apply({ chanceVideo: 30 });
  state.chanceVideo = 0;
  SdkManager.setOnlineData();
  expect(state.chanceVideo).toBe(30);
});

test('under review, settings answer harmless values', () => {
  apply({ refreshBannerTime: 30 });
  expect(state.refreshBannerTime).toBe(60);
  state._isShenhe = false;
  expect(state.refreshBannerTime).toBe(30);
});

test('pause requests pass by their rate, or by time when the interval is long', () => {
  spotSettings.adInterval = { interval: 5, rates: [{ name: 'pause', rate: 3, index: 2 }] };
  const pass = () => !SdkConfig.isSpotInterval(SpotMoment.pause);
  expect(Array.from({ length: 8 }, pass)).toEqual([false, true, false, false, true, false, false, true]);

  spotSettings.spotInterval = 30;
  state._launchTime = Date.now();
  expect(pass()).toBe(false);
  vi.advanceTimersByTime(30_000);
  expect(pass()).toBe(true);
  state.lastSpotTime = Date.now();
  expect(pass()).toBe(false);
});

test('interstitials that come by themselves begin to count after the delay that the record names', () => {
  const shown = vi.spyOn(state.sdk, 'showSysSpot').mockResolvedValue(true);
  apply({ serverVersion: 1, strengthenMode: 1, opSpotNew: { autoSpotDelay: 3, autoShowTime: 2 } });
  clock.step(5 * 60 - 5);
  expect(shown).not.toHaveBeenCalled();
  clock.step(10);
  expect(shown).toHaveBeenCalledTimes(1);
});

test('a user stays after half a day or enough videos, and gets the interstitials for it', () => {
  apply({ spots: 'a', remainUserParam: { normalUser: { spots: 'b,c' }, checkRemain: { video: 3 } } });
  expect(state.spots).toEqual(['a']);
  for (let video = 0; video < 3; video++) SdkUser.addVideoCount();
  expect(SdkUser.getUserType()).toBe(SdkUserType.remain);
  expect(state.spots).toEqual(['b', 'c']);

  SdkUser.resetUser();
  spotSettings.remainCheckParam = undefined;
  vi.advanceTimersByTime(12 * HOUR);
  expect(SdkUser.checkUserType()).toBe(false);
  vi.advanceTimersByTime(1);
  expect(SdkUser.checkUserType()).toBe(true);
});

test('a stored user without a time is known from the next start on', () => {
  SdkUser.getSaveData().time = 0;
  SdkUser.init();
  expect(SdkUser.checkUserType()).toBe(false);
  expect(SdkCache.getItem(SdkUser.UserDataKay, '')).toContain(`"time":${Date.now()}`);
});

test('at night, users from campaigns get other interstitials; the times stay until a new record comes', () => {
  SdkUser.setPromote();
  const PromoteUserParam = {
    spots: 'v',
    opSpotNew: { autoShowTime: 60 },
    opSpotNight: { spots: 'n', autoShowTime: 5 },
  };
  vi.setSystemTime(new Date(2024, 4, 10, 23, 30));
  apply({ PromoteUserParam });
  expect([state.spots, state.opSpotNew.autoShowTime]).toEqual([['n'], 5]);
  vi.setSystemTime(new Date(2024, 4, 11, 8));
  SdkConfig.applySpotConfig();
  expect([state.spots, state.opSpotNew.autoShowTime]).toEqual([['v'], 5]);
});

test('a launch query that is marked local stays under later ones', () => {
  SdkUser.setPromote();
  SdkConfig.setQueryData({ local: '1', spots: 'v', gameCustom: ' {"skin": 3} ' });
  SdkConfig.setQueryData({ autoShowTime: '60', tag: '3' });
  SdkConfig.applySpotConfig();
  expect(state.spots).toEqual(['v']);
  expect(state.opSpotNew.autoShowTime).toBe(60);
  expect(SdkConfig.getLocalQueryData()).toEqual({ local: '1', spots: 'v', gameCustom: ' {"skin": 3} ' });
  expect(SdkConfig.getQueryGameCustom()).toEqual({ skin: 3 });
  expect(SdkManager.getUserTag()).toBe('');
});
