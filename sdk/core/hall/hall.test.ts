/*
 * Plays the phone's part against the SDK inside the hall. A test hands phone functions to
 * `inHall`, which puts them on a made page and connects a `WebSubPlatform`; it then calls
 * `PlatformT`, `SdkManager` or `fetchRecordFromPhone` and looks at the callbacks, the shared state
 * or what the phone was asked. Time is faked, so a wait passes only when a test advances it. Calls
 * that depend on such a wait are therefore started with `void` and not awaited, or the test would
 * hang.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { loader } from '../../../engine/load/loader.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { fastWebSubReturnBtn } from '../../../sdkPref/art/keys.ts';
import { SpotMoment, VideoAdState } from '../constants.ts';
import { WebSubPlatform } from '../host/WebSubPlatform.ts';
import type { Page } from '../page.ts';
import { useProfile } from '../profile.ts';
import { SdkManager } from '../SdkManager.ts';
import { connect } from '../start/hostData.ts';
import { state } from '../state.ts';
import { fakePage, freshSdk } from '../testing/fixtures.ts';
import { fetchRecordFromPhone } from './onlineRecord.ts';
import { PlatformT } from './PlatformT.ts';

/**
 * The switches differ, so neither "all on" nor "all off" can pass for this answer.
 */
const settings = { music: true, sound: false, vibrate: true };

/** A game that runs inside the hall. */
function inHall(given: Partial<Page> = {}) {
  // The page comes before the connection, so that the platform meets the given functions from the
  // start. Tests use the returned page to add functions later or to call those that the SDK has
  // put there.
  const page = fakePage(given);
  connect(new WebSubPlatform(), {});
  return page;
}

beforeEach(() => {
  // Faked first, so that any time `freshSdk` reads or schedules already belongs to the fake clock.
  vi.useFakeTimers();
  freshSdk();
  // These statics outlive a test. With `loaded` still true, `geth5Data` could answer from the last
  // test's `audioInfo` and never ask the new phone.
  Object.assign(PlatformT, { loaded: false, audioInfo: undefined });
});
afterEach(() => {
  vi.useRealTimers();
  // The profile is shared too. Put back here, it returns to the runner even if a rope test fails
  // halfway.
  useProfile('runner');
});

test('the hall is asked once for its sound settings; what the player changes goes back to it', async () => {
  const getStatusInfo = vi.fn((take: (text: string) => void) => take(JSON.stringify(settings)));
  const updateStatusInfo = vi.fn();
  inHall({ getStatusInfo, updateStatusInfo });
  const heard = vi.fn();
  await PlatformT.geth5Data(heard);
  // Replaces the `audioInfo` that the first call stored. As `loaded` is true by now, the second
  // call hands out this object without asking the phone.
  PlatformT.updateH5Data(false, false, true);
  await PlatformT.geth5Data(heard);
  expect(heard.mock.calls).toEqual([[settings], [{ music: false, sound: false, vibrate: true }]]);
  expect(getStatusInfo).toHaveBeenCalledTimes(1);
  expect(updateStatusInfo).toHaveBeenCalledWith('{"music":false,"sound":false,"vibrate":true}');
});

test('a switch that is used while the hall still looks up its settings stays as the player wants it', async () => {
  let answer = () => {};
  // Holds the answer back until the test calls `answer`. That works only if `geth5Data` reaches
  // the phone before its first wait; otherwise `answer` is still the empty function.
  inHall({ getStatusInfo: (take) => (answer = () => take(JSON.stringify(settings))) });
  const asked = PlatformT.geth5Data(() => {});
  // `audioInfo` is now another object than the one `geth5Data` noted before asking, so the late
  // answer sets `loaded` but doesn't overwrite the player's choice.
  PlatformT.updateH5Data(false, false, false);
  answer();
  await asked;
  const heard = vi.fn();
  await PlatformT.geth5Data(heard);
  expect(heard).toHaveBeenCalledWith({ music: false, sound: false, vibrate: false });
});

test('the rope game asks the hall each time', async () => {
  // The first answer sets `loaded` here as well; only the profile's `keepsHallStatus` decides that
  // the phone is asked again.
  useProfile('rope');
  const getStatusInfo = vi.fn((take: (text: string) => void) => take(JSON.stringify(settings)));
  inHall({ getStatusInfo });
  await PlatformT.geth5Data(() => {});
  await PlatformT.geth5Data(() => {});
  expect(getStatusInfo).toHaveBeenCalledTimes(2);
});

test.each<[string, Partial<Page>]>([
  ['answers nonsense', { getStatusInfo: (take) => take?.('') }],
  ['has no such function', {}],
  ['has no bridge', { phoneBridge: undefined }],
])('a game goes on with its own settings within 2 s when the phone %s', async (_, given) => {
  inHall(given);
  const heard = vi.fn();
  void PlatformT.geth5Data(heard);
  await vi.advanceTimersByTimeAsync(2000);
  // Called once, with nothing. `loaded` stays false after such a failure, so a later call would
  // ask the phone again.
  expect(heard.mock.calls).toEqual([[undefined]]);
});

test('a hall that needs its time is heard all the same: what is switched off there must not play on', async () => {
  inHall({ getStatusInfo: (take) => setTimeout(take, 5000, JSON.stringify(settings)) });
  const heard = vi.fn();
  void PlatformT.geth5Data(heard);
  // The function exists here and is merely slow, so the 2 s of the test above don't apply: silence
  // at 4900 ms, the settings at 5000 ms.
  await vi.advanceTimersByTimeAsync(4900);
  expect(heard).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(100);
  expect(heard.mock.calls).toEqual([[settings]]);
});

test('a bridge that comes late still answers the game that waits', async () => {
  const page = inHall({ phoneBridge: undefined });
  const heard = vi.fn();
  void PlatformT.geth5Data(heard);
  await vi.advanceTimersByTimeAsync(700);
  // Changes the connected page at 700 ms. The SDK has to look again by itself, and by 1200 ms it
  // must have found the function.
  Object.assign(page, {
    phoneBridge: { call() {} },
    getStatusInfo: (take: (text: string) => void) => take(JSON.stringify(settings)),
  });
  await vi.advanceTimersByTimeAsync(500);
  expect(heard).toHaveBeenCalledWith(settings);
});

test('the way back to the hall and vibration go through the phone', () => {
  const page = inHall({ h5back() {}, vibrate() {} });
  SdkManager.h5back();
  SdkManager.vibrateShort();
  SdkManager.vibrateLong();
  // From then on, whoever uses the page's functions gets the SDK's.
  page.vibrate?.(50);
  page.h5back?.();
  // `ACTIONS` turns `h5back` into the phone's `goBack`. A short vibration sends 30, a long one
  // 100, and the 50 given to the page's function passes unchanged.
  expect(page.asked).toEqual([['goBack'], ['vibrate', 30], ['vibrate', 100], ['vibrate', 50], ['goBack']]);
});

test('the key that leads back to the hall comes also when its files could not be had at first', async () => {
  // `onEnable` shows the key only if the page has `tavoSdk`; without it the key would be added but
  // hidden.
  inHall({ tavoSdk: SdkManager });
  // First its layout is missing, then its pictures.
  const fetch = vi
    .spyOn(loader, 'fetch')
    .mockResolvedValueOnce(undefined)
    .mockResolvedValue(fastWebSubReturnBtn);
  const load = vi.spyOn(loader, 'load').mockResolvedValueOnce(false).mockResolvedValue(true);
  const place = stage.addChild(new Node2D());
  void SdkManager.showH5ReturnBtn(place);
  // Each failed round waits 5000 ms before the next, so 20 s leave room for both misses.
  await vi.advanceTimersByTimeAsync(20_000);
  expect(seen('fastWebSubReturnBtn', place)).toBeTruthy();
  for (const spy of [fetch, load]) spy.mockRestore();
});

test('the phone pauses the game while it shows something over it', () => {
  const page = inHall();
  for (const [stop, go] of [
    [false, true],
    ['false', 'true'],
    ['0', '1'],
  ]) {
    // The switch may come as text, and `'false'` and `'0'` are both truthy in JavaScript, so it
    // has to be read by its content.
    page.morvik_cpp_Calljs_setMusic?.(stop as boolean);
    expect(clock.paused).toBe(true);
    page.morvik_cpp_Calljs_setMusic?.(go as boolean);
    expect(clock.paused).toBe(false);
  }

  // The player has paused the game, and then an ad comes and goes.
  clock.pause();
  page.morvik_cpp_Calljs_setMusic?.(false);
  // Ends only the pause that the phone made; the player's own must outlast it.
  page.morvik_cpp_Calljs_setMusic?.(true);
  expect(clock.paused).toBe(true);
});

test('the phone is asked for the online record four times at most', async () => {
  const getLoginData = vi.fn((take: (text: string) => void) => take(''));
  inHall({ getLoginData });
  // `ReTrytimes` counts the repeats, not the first try: 1 + 3 = 4 calls. The long minute would
  // reveal a fifth.
  void fetchRecordFromPhone({ ReTrytimes: 3 });
  await vi.advanceTimersByTimeAsync(60_000);
  expect(getLoginData).toHaveBeenCalledTimes(4);
});

test('a record that comes after the wait is taken all the same', async () => {
  const answer = JSON.stringify({ data: { gameConfig: { chanceVideo: 30 } } });
  inHall({ getLoginData: (take) => setTimeout(() => take?.(answer), 3500) });
  void fetchRecordFromPhone({ ReTrytimes: 3 });
  await vi.advanceTimersByTimeAsync(3600);
  expect(SdkManager.chanceVideo).toBe(30);
});

test("the phone's header names the player and the game", async () => {
  // `uuid` becomes the open id, `umid` the page's `oppoGetOnlineDataId`, and the text `'12'` the
  // number 12.
  const header = { umid: 'game7', uuid: 'player7', platform: '12' };
  const page = inHall({
    getHeader: async () => JSON.stringify(header),
    getLoginData: (take) => take?.('{"data":{}}'),
  });
  await fetchRecordFromPhone({ ReTrytimes: 3 });
  expect(SdkManager.getOpenIdUuid()).toBe('player7');
  expect(SdkManager.getPlatform()).toBe(12);
  expect(page.oppoGetOnlineDataId).toBe('game7');
});

test.each([
  ['runner', true],
  ['rope', false],
] as const)('%s: whether the place of the desktop key stays in the hall: %s', async (game, stays) => {
  useProfile(game);
  inHall({ tavoSdk: SdkManager });
  const place = new Node2D();
  place.addChild(new Node2D());
  await SdkManager.fastAddShortcutBtn(place);
  expect(place.visible).toBe(stays);
});

test('a wrong member of the record costs only itself', async () => {
  const config = {
    opSpotNew: null,
    adControls: 5,
    PromoteUserParam: 'x',
    spots: 5,
    chanceVideo: 30,
    autoSpots: 'v',
  };
  const answer = JSON.stringify({ data: { gameConfig: config } });
  const getLoginData = vi.fn(async (take?: (text: string) => void) => take?.(answer));
  inHall({ getLoginData });
  const loadAd = vi.spyOn(state.sdk, 'loadAd');
  // Even when the host throws while it takes the record, `loadAd` must still be called, once.
  vi.spyOn(state.sdk, 'setOnlineData').mockImplementation(() => {
    throw new Error('the host is in a bad mood');
  });
  vi.spyOn(console, 'error').mockReturnValue();
  await fetchRecordFromPhone({ ReTrytimes: 3 });
  // The number 5 and the lone text `'v'` each become a list with one text, and 30 is taken
  // although its neighbours are unusable.
  expect([state.chanceVideo, state.spots, state.autoSpots]).toEqual([30, ['5'], ['v']]);
  expect(loadAd).toHaveBeenCalledTimes(1);
});

test.each([
  [{ sound: false }, { sound: false }],
  [
    { music: 1, sound: 0, vibrate: null },
    { music: true, sound: false },
  ],
  [
    { music: 'true', sound: 'false', vibrate: '0' },
    { music: true, sound: false, vibrate: false },
  ],
])(
  'switches that the hall tells as %j; one that it leaves out stays as the game has it',
  async (record, told) => {
    // A `null` counts as left out, 1 and 0 as on and off, and the text `'0'` as off.
    inHall({ getStatusInfo: (take) => take(JSON.stringify(record)) });
    const heard = vi.fn();
    await PlatformT.geth5Data(heard);
    expect(heard).toHaveBeenCalledWith(told);
  },
);

test('a phone that throws at everything stops nothing', async () => {
  const thrown = () => {
    throw new Error('the phone is in a bad mood');
  };
  const names = [
    'showBanner',
    'hideBanner',
    'showPauseSpot',
    'showResultSpot',
    'showReward',
    'h5back',
    'vibrate',
  ];
  const more = ['getStatusInfo', 'updateStatusInfo', 'getValue2', 'getHeader', 'getLoginData'];
  // Both ways to the phone throw: the page functions that `callBridge` calls and the `call` that
  // `askDevice` uses.
  inHall({
    ...Object.fromEntries([...names, ...more].map((name) => [name, thrown])),
    phoneBridge: { call: thrown },
  });
  SdkManager.showSpot(SpotMoment.result);
  SdkManager.showBanner();
  SdkManager.hideBanner();
  SdkManager.vibrateLong();
  SdkManager.h5back();
  PlatformT.updateH5Data(true, true, true);
  const [heard, ended] = [vi.fn(), vi.fn()];
  SdkManager.showVideo(ended);
  // `updateH5Data` has filled `audioInfo`, but `loaded` is still false. So the phone is asked,
  // fails, and the game hears `undefined` rather than the stored switches.
  void PlatformT.geth5Data(heard);
  void fetchRecordFromPhone({ ReTrytimes: 0 });
  await vi.advanceTimersByTimeAsync(4000);
  expect(heard).toHaveBeenCalledWith(undefined);
  // Exactly once: the error must not be followed by a second ending when a wait runs out.
  expect(ended).toHaveBeenCalledExactlyOnceWith(VideoAdState.error);
});
