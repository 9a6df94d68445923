/*
 * Runs the SDK's start against fake pages and looks at the results through the facade, `state` and
 * the cache. Time is faked, so script loads and time limits move only when a test advances the
 * clock, while dynamic imports don't obey it and need loops or waits of their own. What is checked
 * before the first `await` has to hold as soon as `init` returns. SDK state is shared by the
 * tests, so each begins with a fresh SDK, and leftover work is run to its end afterwards.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Label } from '../../../engine/flat/Label.ts';
import type { Picture } from '../../../engine/flat/Picture.ts';
import { loader } from '../../../engine/load/loader.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { allGames } from '../../../sdkConfig/games.ts';
import { hostGlobals, hostRecords } from '../../../sdkConfig/hosts.ts';
import { servers } from '../../../sdkConfig/servers.ts';
import { prefabs } from '../../../sdkPref/art/prefabs.ts';
import { OppoPlatform } from '../../hosts/OppoPlatform.ts';
import type { Answers } from '../../hosts/runtime/ask.ts';
import { TtPlatform } from '../../hosts/TtPlatform.ts';
import { fakeNames } from '../../hosts/testing/FakeHost.ts';
import '../scripts.ts';
import { PlatformFlags } from '../constants.ts';
import { PlatformBase } from '../host/PlatformBase.ts';
import type { Page } from '../page.ts';
import { SdkManager } from '../SdkManager.ts';
import { state } from '../state.ts';
import { SdkCache } from '../store/SdkCache.ts';
import { fakePage, freshSdk } from '../testing/fixtures.ts';
import { connect } from './hostData.ts';
import { fetchAdapter, foreignHost, miniGameHosts } from './hosts.ts';

/**
 * The text that `getLoginData` hands over. The number 40 serves as proof further down that the
 * record has arrived.
 */
const record = JSON.stringify({
  data: { gameConfig: { spots: '', otherspot: 1, opSpotNew: {}, trackNum: 40 } },
});

/** A game's page on which scripts can be loaded, or can't. */
function pageWithScripts(there: boolean, given: Partial<Page> = {}) {
  // Reads the handlers at the moment of appending, so the loading code has to set them before
  // that. The answer comes by timer, never within the call itself.
  const head = {
    append: vi.fn(({ onload, onerror }: { onload: () => void; onerror: () => void }) =>
      setTimeout(there ? onload : onerror),
    ),
  };
  const document = {
    baseURI: 'https://phone.test/games/runner/index.html',
    head,
    createElement: () => ({ remove() {} }),
  };
  return fakePage({ document: document as unknown as Document, ...given });
}

// The clock is faked before the SDK is made fresh, so timers set from then on are under the test's
// control. Files answer with undefined unless a test gives them content.
beforeEach(() => {
  vi.useFakeTimers();
  freshSdk();
  vi.spyOn(loader, 'fetch').mockResolvedValue(undefined);
});
afterEach(async () => {
  // A start ends with its test, or the next one would count it, too.
  await vi.dynamicImportSettled();
  // Has to come before real timers return, as timers set on the fake clock would then never fire.
  await vi.advanceTimersByTimeAsync(30_000);
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test('inside the hall, the facade speaks for the phone as soon as the call returns', async () => {
  const page = pageWithScripts(true, { getLoginData: (take) => take?.(record) });
  // The promise is kept and not awaited, because the checks that follow are about what holds
  // before any waiting.
  const started = SdkManager.init({ isWebSub: true });
  expect(page.tavoSdk).toBe(SdkManager);
  expect(SdkManager.isWebsub).toBe(true);
  // Adding flags works like joining them with a bitwise or, because no two share a bit, which a
  // test below checks.
  expect(SdkManager.isPlatform(PlatformFlags.websub + PlatformFlags.android)).toBe(true);
  expect(SdkManager.isPlatform(PlatformFlags.web)).toBe(false);
  expect(SdkManager.getVersion()).toBe(1);
  expect(SdkManager.isTestMode).toBe(0);
  // The game goes on in the same frame.
  for (const way of [page.document.head.append, loader.fetch]) expect(way).not.toHaveBeenCalled();
  await vi.runAllTimersAsync();
  await started;
  expect(SdkManager.trackNum).toBe(40);
});

test('in the hall, what only other hosts can show answers as off', async () => {
  pageWithScripts(true, {});
  void SdkManager.init({ isWebSub: true });
  expect([SdkManager.showBoxPortal(), SdkManager.canShowNative(), SdkManager.hideSysBanner()]).toEqual([
    undefined,
    false,
    undefined,
  ]);
  expect(SdkManager.hasVideo()).toBe(true);
});

// The adapter must be the same object afterwards. The second call has other options, so a real
// restart would put a different one in its place.
test('a second start changes nothing', async () => {
  const error = vi.spyOn(console, 'error').mockReturnValue();
  pageWithScripts(true, { getLoginData: (take) => take?.(record) });
  void SdkManager.init({ isWebSub: true });
  const adapter = state.sdk;
  await SdkManager.init({});
  expect(error).toHaveBeenCalledWith('SDK 已经初始化过了');
  expect(state.sdk).toBe(adapter);
});

// The flag says whether scripts load. The three cases are a bridge that is missing, one that never
// answers, and one whose JSON breaks off in the middle.
test.each<[string, boolean, Partial<Page>]>([
  ['no bridge', false, { phoneBridge: undefined }],
  ['a silent bridge', true, { getHeader: () => new Promise(() => {}), getLoginData: () => {} }],
  ['a damaged record', true, { getLoginData: (take) => take?.('{"data":{"gameConfig":') }],
])('with %s the start-up ends, and says in one line what was missing', async (_, there, given) => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  pageWithScripts(there, given);
  // A promise can't be asked whether it has settled, so a flag notes it. If the start hangs, the
  // check fails instead of the test waiting for it.
  let ended = false;
  void SdkManager.init({ isWebSub: true }).then(() => {
    ended = true;
  });
  // Sets the bound: even with a bridge that never answers, the start has to end within 15 seconds
  // of fake time.
  await vi.advanceTimersByTimeAsync(15_000);
  expect(ended).toBe(true);
  expect(warn).toHaveBeenCalledTimes(1);
  // Other missing things may stand before or after the record in the same sentence, but the record
  // has to be named in each case.
  expect(warn.mock.calls[0]![0]).toMatch(/^The SDK started without (.+ and )?an online record( and .+)?\.$/);
});

test('a step that fails is logged, and the others still run', async () => {
  const error = vi.spyOn(console, 'error').mockReturnValue();
  // The document has neither `head` nor `createElement`, so using them throws, while the record
  // still arrives by the bridge.
  fakePage({ document: {} as Document, getLoginData: (take) => take?.(record) });
  void SdkManager.init({ isWebSub: true });
  await vi.runAllTimersAsync();
  expect(error.mock.calls.map(([line]) => line)).toContain("The SDK's start-up could not log in:");
  expect(SdkManager.onlineData).toBeDefined();
  expect(SdkCache.getItem('sdk_activate_times', 0)).toBe(1);
});

// The order of the signs matters where two are present. For `hbs` the name alone is enough, even
// with the value undefined, while `ks` needs a truthy value. The vivo page also has `qg`, which
// the sign of oppo therefore has to rule out.
test.each<[string, Record<string, unknown>, string | undefined]>([
  ['nothing', {}, undefined],
  ['qg', { qg: {} }, 'oppo'],
  ['hbs before tt', { hbs: undefined, tt: {} }, 'huawei'],
  ['ks', { ks: {} }, 'kuaishou'],
  ['an empty ks', { ks: undefined }, undefined],
  ['tt', { tt: {} }, 'tt'],
  ['qq before wx', { qq: {}, wx: {} }, 'qq'],
  ['wx', { wx: {} }, 'wx'],
  ['the vivo browser', { navigator: { userAgent: 'Mobile VVGame/1' }, qg: {} }, 'vivo'],
])('a page with %s belongs to its host', (_, globals, host) => {
  fakePage(globals as Partial<Page>);
  expect(foreignHost()).toBe(host);
});

// Compares four lists that are kept by hand in different places, so adding a host in only one of
// them fails here.
test('each host of mini-games has a sign, an adapter, a fake, and something agreed with it for every game', async () => {
  const hosts = [...miniGameHosts].sort();
  const adapters = Object.keys(import.meta.glob('../../hosts/*Platform.ts'));
  // Takes the host's name from the file name: `OppoPlatform.ts` gives "oppo". The folder of the
  // shells isn't searched, just as `miniGameHosts` leaves out ios and android.
  const named = adapters.map((path) => /(\w+)Platform/.exec(path)![1]!.toLowerCase());
  expect(named.sort(), 'adapters, and signs in core/start/hosts.ts').toEqual(hosts);
  expect([...fakeNames].sort(), 'fakes in hosts/testing/FakeHost.ts').toEqual(hosts);
  for (const host of hosts) expect(await fetchAdapter(host), host).toBeDefined();
  // For "tt" these are `tt`, `ttqGameId` and `ttGameVersion`. The check below lists the names that
  // are missing, so a failure says what to add.
  const wanted = hosts.flatMap((host) => [host, `${host}qGameId`, `${host}GameVersion`]);
  for (const game of allGames) {
    const agreed = { ...hostRecords(game), ...hostGlobals(game) };
    expect(
      wanted.filter((name) => !(name in agreed)),
      `missing for the ${game} in sdkConfig/hosts.ts`,
    ).toEqual([]);
  }
});

// The page offers the same id each time. For web and ios it is blanked again, while android keeps
// it, not being a host of mini-games.
test.each([
  ['web', ''],
  ['ios', ''],
  ['android', 'game7'],
])('on %s the id of a game is "%s"', (name, id) => {
  fakePage({ oppoGetOnlineDataId: 'game7' });
  const adapter = new PlatformBase();
  adapter.ptName = name;
  connect(adapter, {});
  expect(SdkManager.getQGameId()).toBe(id);
});

test("who is new stays so when a host's adapter comes after its stand-in, and isn't in the next visit", () => {
  fakePage();
  // The first connection finds no entry, takes the player for new and stores false. The second
  // would read that false, but `state.newPlayer` is already true and stays so.
  const connectTwice = () =>
    [1, 2].map(() => {
      connect(new PlatformBase(), {});
      return state.newPlayer;
    });
  expect(connectTwice()).toEqual([true, true]);
  // As on a fresh page.
  state.newPlayer = false;
  // Now only the cache speaks, and it has held false since the first visit.
  expect(connectTwice()).toEqual([false, false]);
});

test('each host has a bit of its own', () => {
  // Keeps the numbers only, since the values of a numeric enum also contain its names.
  const bits = Object.values(PlatformFlags).filter((flag) => typeof flag === 'number');
  // Or and sum agree only if no bit occurs twice: 1 and 2 give 3 both ways, but 2 and 3 give 3 and
  // 5.
  expect(bits.reduce((all, bit) => all | bit)).toBe(bits.reduce((sum, bit) => sum + bit));
});

test('a host is known by its name before its adapter has come', async () => {
  fakePage({ tt: {}, ttGameVersion: 3, ttqGameId: 'qgame_1' });
  let ended = false;
  void SdkManager.init({ isWebSub: true }).then(() => {
    ended = true;
  });
  expect(SdkManager.isTt).toBe(true);
  expect(SdkManager.getVersion()).toBe(3);
  expect(SdkManager.getQGameId()).toBe('qgame_1');
  expect(await fetchAdapter('web')).toBeUndefined();
  // The import takes real time, which the fake clock can't skip, so the clock moves in steps until
  // the start has ended.
  while (!ended) await vi.advanceTimersByTimeAsync(1000);
  expect(state.sdk).toBeInstanceOf(TtPlatform);
});

test('nothing is sent while no setting names a server', async () => {
  const fetch = vi.fn(() => Promise.resolve(new Response('{}')));
  pageWithScripts(true, { fetch, getLoginData: (take) => take?.(record) });
  void SdkManager.init({ isWebSub: true });
  SdkManager.onGameStart('level', 1);
  SdkManager.onGameSuccess();
  await vi.runAllTimersAsync();
  expect(fetch).not.toHaveBeenCalled();

  // `servers` is shared by the tests and isn't reset by restoring mocks. It is emptied again
  // before the check, so a failure can't leave the address behind. The request therefore has to go
  // out within `onGameFail` itself.
  servers.log = 'https://log.test';
  SdkManager.onGameFail();
  servers.log = '';
  expect(fetch.mock.calls.map((call: unknown[]) => call[0])).toEqual([
    'https://log.test/mini/events/customEvents',
  ]);
});

test('a host gets the settings of the game in whose folder the page lies, also when they come last', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  // Replaces the empty answer from `beforeEach` with the real prefabs, because this test looks at
  // nodes built from them.
  vi.mocked(loader.fetch).mockImplementation(async (path) => prefabs[path.replace('sdkPref/', '')] as never);
  const scripts: HTMLScriptElement[] = [];
  const document = {
    baseURI: 'https://host.test/games/hall/games/rope/index.html',
    createElement: () => ({}),
    head: { append: (script: HTMLScriptElement) => scripts.push(script) },
  };
  const createBannerAd = vi.fn(() => undefined);
  // Answers that no shortcut is installed yet, so that there is reason to show the button checked
  // at the end.
  const hasShortcutInstalled = ({ success }: Answers) => success(false);
  const page = fakePage({
    document: document as unknown as Document,
    qg: { createBannerAd, hasShortcutInstalled },
  });
  void SdkManager.init();
  expect(SdkManager.SDKVersionString).toBe('v0.0.3.1');
  expect(scripts).toEqual([]);
  // Advancing by 0 lets pending promises and due timers run without any time limit coming closer.
  await vi.advanceTimersByTimeAsync(0);
  const folder = 'https://host.test/games/hall/sdkConfig/rope/';
  expect(scripts.map(({ src }) => src)).toEqual([
    `${folder}SdkAdConfigData.js`,
    `${folder}ad/tavoAd_oppo.js`,
  ]);

  // What the game's first screens ask for meanwhile.
  SdkManager.showBanner();
  SdkManager.showAge({ node: stage });
  void SdkManager.showFastISBN(stage);
  void SdkManager.fastAddShortcutBtn(stage);
  // Loads the adapter's module beforehand, so what is still missing during the next five seconds
  // is the settings.
  await fetchAdapter('oppo');
  await vi.advanceTimersByTimeAsync(5000);

  // The globals have to be there before `onload` is called, just as a real script has run by the
  // time its load event fires.
  Object.assign(page, { oppoGameVersion: 7, tavoAd: { oppo: hostRecords('rope').oppo } });
  for (const script of scripts) script.onload?.(new Event('load'));
  while (!(state.sdk instanceof OppoPlatform)) await vi.advanceTimersByTimeAsync(100);
  await vi.advanceTimersByTimeAsync(100);
  expect(SdkManager.getVersion()).toBe(7);
  expect(state.sdk.getVideoSysID()).toBe(hostRecords('rope').oppo!.awardid![0]);
  // The banner was asked for once, before the adapter was there. One call shows that the request
  // was neither lost nor made twice.
  expect(createBannerAd).toHaveBeenCalledTimes(1);
  expect((stage.find('isbn') as Label).text).toContain('登记号');
  expect((stage.find('morvik_shiling') as Picture).skin).toContain('age8');
  await vi.waitFor(() => expect(stage.child('Shortcut')).toBeDefined());
});

test.each([
  ['are lost on the way', (script: HTMLScriptElement) => script.onerror?.(new Event('error'))],
  ['never arrive', () => {}],
])('settings of a host that %s at first are asked for again, and the visit has its ads', async (_, lose) => {
  const scripts: HTMLScriptElement[] = [];
  const createBannerAd = vi.fn(() => undefined);
  const tavoAd = { tt: hostRecords('rope').tt };
  const append = (script: HTMLScriptElement) => {
    scripts.push(script);
    // The first two scripts are the first attempt, and both fail in the way of the case. From the
    // third on, the settings appear on the page and loading succeeds.
    if (scripts.length <= 2) return void setTimeout(lose, 0, script);
    Object.assign(page, { tavoAd });
    setTimeout(() => script.onload?.(new Event('load')));
  };
  const document = { baseURI: 'https://host.test/', createElement: () => ({}), head: { append } };
  const page = fakePage({ document: document as unknown as Document, tt: { createBannerAd } });
  await fetchAdapter('tt');
  void SdkManager.init({ game: 'rope' });
  // Bounded at 100 turns of one second, so an adapter that never comes ends in a failed check and
  // not in an endless loop.
  for (let turn = 0; turn < 100 && !(state.sdk instanceof TtPlatform); turn++)
    await vi.advanceTimersByTimeAsync(1000);
  state.sdk.showBanner();
  expect(createBannerAd).toHaveBeenCalledTimes(1);
});
