/*
 * Runs the game's real screens on scripted hosts and checks what the publisher's parts add to
 * them. The engine, the atlases and the event listeners are set up once; `show` then picks a host,
 * sets the switches and opens a screen. Parts arrive asynchronously, so the tests wait for them by
 * name before they tap. Results are read from the gold, from the calls the adapter has noted and
 * from the game's events in `heard`.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { SdkPlat } from '../../../../common/adapter/kinds.ts';
import { ScreenScript } from '../../../../common/screens/ScreenScript.ts';
import { pass, tap } from '../../../../common/testing/player.ts';
import type { Label } from '../../../../engine/flat/Label.ts';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import { loader } from '../../../../engine/load/loader.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { startEngine } from '../../../../engine/stage/start.ts';
import { storage } from '../../../../engine/storage.ts';
import { seen } from '../../../../engine/testing/seen.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { EventManager } from '../../events/EventManager.ts';
import { GameManager } from '../../save/GameManager.ts';
import { newRecord } from '../../save/record.ts';
import { playVideo } from '../../screens/playVideo.ts';
import { UIManager } from '../../screens/UIManager.ts';
import { registerScreens } from '../../start/screens.ts';
import { dress } from '../between.ts';
import { ADConfig } from '../config/ADConfig.ts';
import { DataModule } from '../config/DataModule.ts';
import { leaveHost, playHost, type ScriptedAdapter } from '../testing/playHost.ts';

const { QQ, TT, OP, VV, WX } = SdkPlat;
const { RESULT, PHOTO, SHOP, SIGN, TRYUSE2 } = UIManager;
/**
 * A copy of the settings taken before a test changes them; `beforeEach` writes these values back.
 */
const usual = { ...ADConfig };
const ad = { title: 'An ad', icon: 'level/D-1.png' };
const game = GameManager.getIns();
let heard: string[] = [];

beforeAll(async () => {
  // Relative addresses such as `fileconfig.json` resolve against this base, so it must stand
  // before the atlases load.
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/dressup/' }));
  await startEngine({ width: 720, height: 1280 });
  await loader.atlases('fileconfig.json');
  // With the clock's own advance silenced, game time moves when a test calls `pass`, not while it
  // waits for a part.
  vi.spyOn(clock, 'advance').mockImplementation(() => {});
  registerScreens();
  ScreenScript.playVideo = playVideo;
  // The listeners look up `heard` when an event comes, so they still fill the right array after
  // `show` has replaced it.
  for (const event of ['EVENT_INIT', 'EVENT_START', 'EVENT_SKIP_LEVEL'] as const)
    EventManager.getIns().on(event, null, () => heard.push(event));
});
beforeEach(() => {
  // Gold starts at 0, so what a test finds there later is just what was paid.
  Object.assign(game.gameInfo, newRecord(), { gold: 0 });
  Object.assign(ADConfig, usual);
  // A key left over from an earlier test would keep the desktop offer from coming at all.
  storage.remove('dressup_on_desktop');
});
afterEach(() => {
  for (const scene of [RESULT, PHOTO, SHOP, SIGN, TRYUSE2]) UIManager.close(scene);
  stage.removeChildren();
  // The host goes last, because closing a screen still calls it, for instance to bring the banner
  // back.
  leaveHost();
});

/** Opens a screen of the game on a host with these switches. */
async function show(host: SdkPlat, scene: string, switches: object = {}, score = 3) {
  // The host has to be set before the screen opens, since the dressing chooses its parts by the
  // host's flags.
  const adapter = playHost(host);
  adapter.nativeData = ad;
  const version = { qx_version: host === VV ? '1.0' : '0.1' };
  // The test's own switches are spread last, so they win over the defaults before them.
  Object.assign(DataModule.Ins, { _serConfig: { qx_switch: 1, qx_jump_switch: 1, ...version, ...switches } });
  game.score = score;
  expect(await UIManager.open(scene)).toBe(true);
  // Events from the opening itself are dropped; the tests count what follows from their taps.
  heard = [];
  pass(0.5);
  return adapter;
}

const there = (name: string) => vi.waitUntil(() => seen(name));

describe('a result with a tick', () => {
  // A plain claim pays 300, and the tick makes it 300 × 5 = 1500, but only for a video seen to its
  // end. The other two endings pay nothing at first.
  it.each([
    ['without it', false, 'well', 300],
    ['with it, and a video', true, 'well', 1500],
    ['with it, and a video that is left', true, 'early', 0],
    ['with it, and no video', true, 'never shown', 0],
  ] as const)('pays %s', async (_, ticks, ending, gold) => {
    const adapter = await show(TT, RESULT);
    adapter.ending = ending;
    await there('Btn_tt_next2');
    expect(seen('endWheel')).toBeUndefined();
    if (ticks) tap('checkBox');
    pass(0.5);
    // Half a second is enough for the count to finish. From 300 to 1500 it goes up by 120 a step,
    // and the tenth step divides by 1, so it lands exactly on the goal.
    expect((seen('txtAward') as Label).text).toBe(ticks ? '+1500' : '+300');
    tap(ticks ? 'Btn_tt_next1' : 'Btn_tt_next2', 2);
    pass(3);
    expect(game.gameInfo.gold).toBe(gold);
    // This second tap on the box takes the tick off, which swaps the video's key for the plain
    // one.
    if (!gold) {
      // Whoever has not seen it can still take what is his.
      tap('checkBox');
      tap('Btn_tt_next2');
      pass(3);
      expect(game.gameInfo.gold).toBe(300);
    }
    await vi.waitUntil(() => heard.length > 0);
    expect(heard).toEqual(['EVENT_INIT']);
  });
});

describe('an ad in the place of the banner', () => {
  // Columns are the tapped key, the switch and the clicks reported. The wide key counts as a click
  // only with the switch on, the picture even without it, and the cross not at all.
  it.each([
    ['goBtn', 1, 1],
    ['goBtn', 0, 0],
    ['icon', 0, 1],
    ['btnClosenative', 1, 0],
  ])(
    'leaves the result by %s, where the wide key leads to it: %i',
    async (key, qx_native_click_switch, clicks) => {
      const adapter = await show(VV, RESULT, { qx_native_click_switch });
      await there('ImgNativeLayer');
      tap(key, 2);
      expect([seen('ImgNativeLayer'), adapter.timesAsked('reportAdClick')]).toEqual([undefined, clicks]);
      // Leaving the ad removes only the strip, so the result's own wheel is still there.
      expect(seen('endWheel')).toBeTruthy();
    },
  );

  it('comes later where the publisher wants it so, and never to a result that has gone', async () => {
    const adapter = await show(VV, RESULT, { qx_native_delay: 1 });
    let waited = 0;
    await vi.waitUntil(() => {
      pass(0.1);
      waited += 0.1;
      return seen('ImgNativeLayer');
    });
    // The timer is set to 800 ms. Eight steps of 0.1 add up to slightly less than 0.8 in floating
    // point, hence the lower bound.
    expect(waited).toBeGreaterThan(0.7);
    UIManager.close(RESULT);
    const late = await show(VV, RESULT, { qx_native_delay: 1 });
    // Closed before its timer is due, this result must not show an ad when the two seconds below
    // have passed.
    UIManager.close(RESULT);
    pass(2);
    expect([adapter, late].map((host) => host.timesAsked('reportAdShow'))).toEqual([1, 0]);
  });

  it.each([
    ['btnShowAD', 1, 1],
    ['btnShowAD', 0, 0],
    ['btnCloseNative', 1, 0],
  ])('leads on from the photo by %s, once: %i', async (key, qx_native_click_switch, clicks) => {
    const adapter = await show(OP, PHOTO, { qx_click_award_num: 1, qx_native_click_switch });
    await there('spNativeAD');
    // Replaces the adapter's own method, so it notes the call by hand before it throws. The photo
    // must lead on to the result even when the report fails.
    adapter.reportAdClick = () => {
      adapter.asked.push(['reportAdClick']);
      throw new Error('broken');
    };
    tap(key, 2);
    await there('endWheel');
    expect([seen('spNativeAD'), adapter.timesAsked('reportAdClick')]).toEqual([undefined, clicks]);
  });
});

describe('the banner', () => {
  /** What the host was told last. */
  const last = (adapter: ScriptedAdapter) =>
    adapter.asked
      .map(([call]) => call)
      .filter((call) => /^(show|hide)Banner$/.test(call))
      .at(-1);

  it.each([
    ['the shop', SHOP],
    ['the sign-in', SIGN],
  ])('gives way to runs and to %s, and comes back', async (_, box) => {
    const adapter = playHost(OP);
    const home = stage.addChild(new Node2D());
    await dress('home', home);
    expect(last(adapter)).toBe('showBanner');
    // This puts a new adapter in place, so `open` knows only the calls made since the box was
    // asked for.
    const open = await show(OP, box);
    await vi.waitUntil(() => last(open) === 'hideBanner');
    UIManager.close(box);
    expect(last(open)).toBe('showBanner');
    await dress('run', true);
    expect(last(open)).toBe('hideBanner');
  });

  it('stays away when a box leads into a run', async () => {
    await dress('home', stage.addChild(new Node2D()));
    const adapter = await show(TT, SHOP);
    await vi.waitUntil(() => last(adapter) === 'hideBanner');
    await dress('run', true);
    UIManager.close(SHOP);
    // Closing the box takes its cover off the banner, but the run has already ended the home view,
    // so the banner stays hidden.
    expect(last(adapter)).toBe('hideBanner');
  });
});

it('a host that fails as a screen closes keeps nobody there', async () => {
  const adapter = await show(QQ, RESULT, {}, 0);
  // On this host the result can ask for an ad as it is destroyed. The error has to be caught
  // there, or the next level would not be set up.
  adapter.showAds = () => {
    throw new Error('broken');
  };
  tap('btnRestart');
  pass(3);
  await vi.waitUntil(() => heard.includes('EVENT_INIT'));
});

it('the key for the desktop stays until the game is there', async () => {
  const adapter = playHost(VV);
  const home = stage.addChild(new Node2D());
  home.resize(720, 1280);
  let isDone = false;
  // At first the host never answers, so the key must stay. Later it answers twice, and the second
  // answer meets a key that is already destroyed.
  adapter.installShortcut = (done: unknown) => {
    // Hosts may say so twice.
    if (isDone) for (const tell of [done, done] as (() => void)[]) tell();
  };
  // The same home view is dressed for two levels and must still end up with one key.
  for (let level = 0; level < 2; level++) await dress('home', home);
  await there('btnDesktop');
  tap('btnDesktop');
  expect(home.children).toHaveLength(1);
  isDone = true;
  tap('btnDesktop');
  expect(home.children).toHaveLength(0);
  // A fresh node has had no offer yet, so only the stored mark can keep the key away here.
  await dress('home', stage.addChild(new Node2D()));
  pass(1);
  expect(seen('btnDesktop')).toBeUndefined();
});

describe('the older offer', () => {
  // Untouched, the tick leaves the button to begin the level as it is. Ticked, the button plays
  // the video first, which adds the skip before the start.
  it.each([
    ['without a tick', false, ['EVENT_START']],
    ['with a tick, for a video', true, ['EVENT_SKIP_LEVEL', 'EVENT_START']],
  ])('begins a level %s', async (_, ticks, events) => {
    await show(QQ, TRYUSE2, { qx_nulock_gate: 1 });
    await there('checkBox');
    expect(seen('selectImg')).toBeUndefined();
    if (ticks) tap('checkBox');
    tap('passBtn');
    pass(1);
    await vi.waitUntil(() => heard.includes('EVENT_START'));
    expect(heard).toEqual(events);
  });

  it('can be left by its cross, and the button below is there as soon as the offer', async () => {
    // A delay of 2000 ms is far longer than the half second `show` lets pass, so a button held
    // back by it would be missed below.
    Object.assign(ADConfig, { qx_button_delay_switch: true, qx_button_delay_time: 2000 });
    await show(OP, TRYUSE2, { qx_native_tryuse_show: 1 });
    await there('Btn_OPClose');
    await there('Img_Native');
    expect(seen('passBtn')).toBeTruthy();
    tap('Btn_OPClose');
    pass(1);
    await vi.waitUntil(() => heard.includes('EVENT_START'));
  });
});

it('hosts without parts of their own, and the app, see the screens as they are', async () => {
  await show(WX, RESULT);
  expect([seen('ImgNativeLayer'), seen('fiveTimes'), Boolean(seen('endWheel'))]).toEqual([
    undefined,
    undefined,
    true,
  ]);
});
