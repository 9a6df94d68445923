/*
 * Drives the publisher's screens by touch on a scripted host and checks what comes of it: gold,
 * jumps, ads asked for, and the screen that follows. One engine starts for the whole run with its
 * clock held, so time moves when a test moves it. Before each test the record, the switches and
 * the notes are put back; show then sets the host and its server switches and opens a scene.
 * Afterwards the scenes are closed and the host is left, since the stage, the loader and the
 * singletons are shared between tests.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { SdkPlat } from '../../../../common/adapter/kinds.ts';
import { gSdk } from '../../../../common/adapter/Platform.ts';
import { ScreenScript } from '../../../../common/screens/ScreenScript.ts';
import { breathe } from '../../../../common/testing/breathe.ts';
import { pass, tap } from '../../../../common/testing/player.ts';
import type { List } from '../../../../engine/flat/List.ts';
import { loader } from '../../../../engine/load/loader.ts';
import { stopAsking } from '../../../../engine/load/notice.ts';
import { getScript } from '../../../../engine/script/life.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { startEngine } from '../../../../engine/stage/start.ts';
import { Finger } from '../../../../engine/testing/Finger.ts';
import { seen } from '../../../../engine/testing/seen.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { GameManager } from '../../save/GameManager.ts';
import { SHARE_GOLD } from '../../save/pay.ts';
import { newRecord } from '../../save/record.ts';
import '../../screens/GoldSp.ts';
import '../../screens/PhotoDialog.ts';
import { EventManager } from '../../events/EventManager.ts';
import { playVideo } from '../../screens/playVideo.ts';
import { UIManager } from '../../screens/UIManager.ts';
import { ADConfig } from '../config/ADConfig.ts';
import { DataModule } from '../config/DataModule.ts';
import '../laterScripts.ts';
import { between, followJumps } from '../between.ts';
import { AdList } from '../lists/AdList.ts';
import { JUMP } from '../lists/jump.ts';
import { SceneManager } from '../lists/SceneManager.ts';
import { FULL_SCREEN_AD_CLOSE, type Moment, onClickMoreGame, QQ_ENERGY_CLOSE } from '../moments.ts';
import { showVivonative } from '../nativeCard.ts';
import { leaveHost, playHost, type ScriptedAdapter } from '../testing/playHost.ts';

const { QQ, TT, OP, VV, WX } = SdkPlat;
const { BOXAD, Energy, FULLAD1, SCREENAD, FLOATAD, MOREGAME, RESULT, PHOTO } = UIManager;
const NATIVE = 'commonUI/NativeAdDialog.scene';
/**
 * Kept before beforeAll puts a noting version in its place. That version calls this one; reading
 * UIManager.open there would make it call itself without end.
 */
const { open } = UIManager;
/**
 * A copy of the values, since the tests write into ADConfig itself.
 */
const usual = { ...ADConfig };
const games = Array.from({ length: 12 }, (_, id) => ({ id, appid: `g${id}`, app_title: `game ${id}` }));

const game = GameManager.getIns();
const finger = new Finger();
let heard: string[] = [];
let opened: string[] = [];
/** Other games that were gone to, and how such a jump ends. */
let jumps: unknown[] = [];
let goesWell = true;

beforeAll(async () => {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/dressup/' }));
  await startEngine({ width: 720, height: 1280 });
  await loader.atlases('fileconfig.json');
  // With advance doing nothing, waits such as the 600 ms before an ad last as long as a test lets
  // pass, however slow the machine is.
  vi.spyOn(clock, 'advance').mockImplementation(() => {});
  // These listeners stay for the whole run. The arrow reads the variable heard when an event
  // comes, so it writes into the array that beforeEach made last.
  for (const event of [...Object.values(JUMP), FULL_SCREEN_AD_CLOSE, QQ_ENERGY_CLOSE])
    stage.on(event, () => heard.push(event));
  ScreenScript.playVideo = playVideo;
  UIManager.open = async (scene, given) => {
    opened.push(scene);
    // The result is noted and answered with true but not opened, so a chest that closes brings no
    // further scene onto the stage.
    return scene === RESULT || open(scene, given);
  };
});

beforeEach(() => {
  [heard, opened, jumps, goesWell] = [[], [], [], true];
  // Overwritten in place, so that whoever holds gameInfo sees the new record too. Gold starts at 0
  // and can be compared with the pay directly.
  Object.assign(game.gameInfo, newRecord(), { gold: 0 });
  Object.assign(ADConfig, usual);
  globalThis.qx = {
    sdk: {
      loadAd: (done) => done({ endPage: games }),
      navigate2Mini(row, _id, success, fail, complete) {
        jumps.push(row.id);
        // The outcome is told at once, and complete after either one; the tests count on this
        // order when they compare heard.
        (goesWell ? success : fail)?.();
        complete?.();
      },
    },
  };
});
afterEach(async () => {
  const scenes = [BOXAD, Energy, FULLAD1, SCREENAD, FLOATAD, MOREGAME, NATIVE, PHOTO];
  // One that is still on its way would come into the next test.
  await vi.waitUntil(() => {
    for (const scene of scenes) SceneManager.inst.closeScene(scene);
    return !scenes.some((scene) => UIManager.isComing(scene));
  });
  globalThis.qx = undefined;
  leaveHost();
});

/** Opens a screen on a host with these switches. */
async function show(
  host: SdkPlat,
  scene: string,
  switches: object = {},
  given?: object,
): Promise<ScriptedAdapter> {
  // The host comes first, because screens ask gSdk on opening which one they are on. The switches
  // below replace the whole server config, so none is left over from an earlier screen.
  const adapter = playHost(host);
  Object.assign(DataModule.Ins, { _serConfig: { qx_switch: 1, qx_jump_switch: 1, ...switches } });
  expect(await UIManager.open(scene, given)).toBe(true);
  // A tap that comes sooner was meant for the screen before.
  pass(0.3);
  return adapter;
}

/** Taps so often and so fast that the bar hardly sinks. */
function hammer(name: string, times: number): void {
  for (let time = 0; time < times; time++) tap(name);
}

describe('a box that taps fill', () => {
  it.each([
    ['the chest', BOXAD, 'clickBtn', 8, 9],
    ['the battery', Energy, 'Btn_Crazy_tap', 7, 8],
  ])('%s pays once when it is full, and not before', async (_, scene, button, tooFew, enough) => {
    const adapter = await show(QQ, scene, { qx_over_banner_ad: 1, qx_qq_close_show: 1 });
    // One tap short: eight make 0.8 of the 0.85 that the chest needs, seven make 0.7 of the
    // battery's 0.78.
    hammer(button, tooFew);
    // Empties the bar as well: 0.02 goes every 50 ms, so 0.8 is gone in about 2 seconds and the
    // next taps start from 0.
    pass(3);
    expect([game.gameInfo.gold, adapter.timesAsked('showBanner')]).toEqual([0, 0]);
    hammer(button, enough);
    // A finger that hasn't seen yet that it is done must not meet an ad.
    for (let more = 0; more < 5; more++) {
      pass(0.2);
      tap(button);
    }
    // About a second has gone by since the bar was full, more than the 600 ms that the ad waits,
    // but a tap every 0.2 s has started that wait anew.
    expect(adapter.timesAsked('showBanner')).toBe(0);
    // Brings the time since the bar was full to about 1.7 s, past the 1.5 s after which gold is
    // paid, and leaves the finger at rest for more than 600 ms.
    pass(0.7);
    expect([game.gameInfo.gold, adapter.timesAsked('showBanner')]).toEqual([100, 1]);
    // Leaving while the coins fly neither pays again nor loses anything.
    tap('closeBtn');
    pass(3);
    // If the coins still report their arrival, closeView finds isClosed set and returns, so the
    // screen isn't destroyed twice.
    expect([game.gameInfo.gold, seen(button)]).toEqual([100, undefined]);
    if (scene === BOXAD) expect(opened).toEqual([BOXAD, RESULT]);
    else expect(heard).toEqual([QQ_ENERGY_CLOSE]);
  });

  it.each([
    ['a video that is watched', 'well', false, 100, true],
    ['a video that is closed', 'early', false, 0, false],
    ['a video that never comes', 'never shown', false, 0, false],
    ['no tick', 'well', true, 0, true],
  ] as const)('on one host asks for its gold: %s', async (_, ending, unticks, gold, isOver) => {
    const adapter = await show(TT, BOXAD);
    adapter.ending = ending;
    // On this host maySkip is false whatever the server's switch says.
    expect(seen('closeBtn')).toBeUndefined();
    // Nine is one too few: 0.1 added nine times gives 0.8999999999999999 in floating point, just
    // short of CLAIM_AT. The tenth tap opens the chest and brings up the tick box.
    hammer('Btn_tt_tap', 9);
    expect(seen('Chk_tt_tap')).toBeUndefined();
    tap('Btn_tt_tap');
    // Without the tick the button closes the chest and asks for no video: nothing is paid, but the
    // screen is over.
    if (unticks) tap('Chk_tt_tap');
    tap('Btn_tt_tap', 2);
    pass(3);
    // A video that isn't seen to its end pays nothing and leaves the chest on the stage, so the
    // player can ask again.
    expect([game.gameInfo.gold, seen('Btn_tt_tap') === undefined]).toEqual([gold, isOver]);
  });
});

describe('the photo of a look', () => {
  it('pays on one host for showing friends how it was made, and then leads on', async () => {
    const adapter = await show(TT, PHOTO);
    await vi.waitUntil(() => seen('btnShare'));
    adapter.ending = 'early';
    tap('btnShare');
    // A share that is broken off pays nothing and leaves the photo open, so the same button can be
    // tried again.
    expect([game.gameInfo.gold, opened]).toEqual([0, [PHOTO]]);
    adapter.ending = 'well';
    tap('btnShare', 2);
    await vi.waitUntil(() => !seen('btnContinue'));
    expect([game.gameInfo.gold, opened]).toEqual([SHARE_GOLD, [PHOTO, RESULT]]);
  });
});

describe('a screen of other games', () => {
  it('leads to the one that is tapped, and on when the player wants to', async () => {
    await show(WX, SCREENAD);
    const list = seen('mainAdList') as List;
    finger.tap(list.items[4]!);
    expect([jumps, heard]).toEqual([[4], [JUMP.success, JUMP.completed]]);
    goesWell = false;
    finger.tap(list.items[0]!);
    // The first two entries belong to the jump that went well.
    expect(heard.slice(2)).toEqual([JUMP.failed, JUMP.completed]);
    tap('continueBtn');
    expect([heard.at(-1), seen('continueBtn')]).toEqual([FULL_SCREEN_AD_CLOSE, undefined]);
  });

  it('is left by the first tap, and a finger that scrolls jumps to no game', async () => {
    Object.assign(ADConfig, { qx_switch: true, qx_banner_vertical_enable: true });
    const adapter = await show(WX, SCREENAD);
    // A point inside the sixth item, so that the finger starts on a game and only its way up the
    // screen tells a scroll from a tap.
    const { x, y } = (seen('mainAdList') as List).items[5]!.toStage({ x: 20, y: 60 });
    finger.down(x, y);
    for (let way = 20; way <= 60; way += 20) finger.move(x, y - way);
    finger.up();
    expect(jumps).toEqual([]);
    tap('continueBtn');
    // Gives a banner that was put off the time to come up; none may follow once the screen has
    // been left.
    pass(3);
    expect([adapter.timesAsked('showBanner'), heard]).toEqual([0, [FULL_SCREEN_AD_CLOSE]]);
  });

  it('leads to another one, once, and the other to none', async () => {
    await show(WX, SCREENAD);
    expect(seen('exitBtn')).toBeUndefined();
    tap('fakeExitBtn');
    await vi.waitUntil(() => seen('export') && opened.includes(FULLAD1));
    // Waits until the second screen is there. The request goes to SceneManager directly, so it
    // adds no entry to opened.
    await SceneManager.inst.openScene(FULLAD1);
    expect(opened).toEqual([SCREENAD, FULLAD1]);
  });

  it.each([
    ['cut', 12],
    ['filled', 4],
    ['empty', 0],
  ])('shows nine games over the home view: a list that is %s', async (_, length) => {
    // Set before the screen opens, so that its list gets this answer; beforeEach puts a fresh stub
    // in place for the next test.
    globalThis.qx!.sdk!.loadAd = (done) => done({ endPage: games.slice(0, length) });
    await show(WX, FLOATAD);
    const { adData, hotIds } = getScript(seen('adList')!, AdList)!;
    // Twelve games are cut to nine and four are filled up to nine, but none stays none. Three or
    // more hot ids are there even then.
    expect([adData.length, hotIds.length >= 3]).toEqual([length ? 9 : 0, true]);
    tap('closeBtn');
    expect(seen('adList')).toBeUndefined();
  });

  it('wanders by itself, stops under a finger, and turns at its end', async () => {
    await show(WX, SCREENAD);
    const list = seen('mainAdList') as List;
    pass(1);
    const at = list.scroll;
    expect(at).toBeGreaterThan(30);
    finger.down(360, 40).up();
    const { x, y } = list.toStage({ x: 5, y: 5 });
    finger.down(x, y).up();
    const rests = list.scroll;
    // A touch holds the list for between 4 and 6 seconds: it hasn't moved after 4, and has after 2
    // more.
    pass(4);
    expect(list.scroll).toBe(rests);
    pass(2);
    expect(list.scroll).toBeGreaterThan(rests);
    // The time grows with the way to go. A list that stopped at its end would stand at range; one
    // that has turned is below it.
    pass(list.range / 60);
    expect(list.scroll).toBeLessThan(list.range);
  });

  it('asks the host for a game of the publisher, and closes by both ways', async () => {
    Object.assign(DataModule.Ins, { _jumpGameList: { defaultData: games.slice(0, 2) } });
    for (const close of ['closeBtn', 'closeBtn2']) {
      const adapter = await show(OP, MOREGAME);
      const list = seen('list') as List;
      // Two games fill thirty rows, and row 1 still leads to the second of them.
      expect(list.count).toBe(30);
      finger.tap(list.items[1]!);
      expect(adapter.asked.find(([call]) => call === 'navigateToMiniProgram')?.[1]).toEqual(games[1]);
      tap(close);
      expect([seen('list'), adapter.timesAsked('showBanner')]).toEqual([undefined, 1]);
    }
  });
});

describe('an ad on a card', () => {
  it.each([
    ['the picture', OP, 0, 'icon', true],
    ['the wide button, where it leads to the ad', OP, 1, 'goBtn', true],
    ['the wide button, where it leads past it', OP, 0, 'goBtn', false],
    ['the way on', OP, 1, 'continueBtn', false],
    ['the wide button of another host', VV, 1, 'goBtn', true],
    ['its quiet button', VV, 0, 'skipBtn', false],
    ['its quiet button, where the wide one leads to the ad', VV, 1, 'skipBtn', false],
    ['its small cross', VV, 1, 'smallClose', false],
  ])('closes once by %s', async (_, host, qx_native_click_switch, button, isClick) => {
    const closed = vi.fn();
    playHost(host);
    const version = { qx_version: host === VV ? '1.0' : '0.1' };
    // Not awaited yet. Up to its first await, show runs at once and puts in a new adapter, so
    // gSdk.sdk on the next line is the one that the card will ask, and its ad can be set while the
    // scene is still coming.
    const card = show(host, NATIVE, { ...version, qx_native_click_switch }, { closeCallbackHandler: closed });
    const adapter = gSdk.sdk as ScriptedAdapter;
    adapter.nativeData = { adId: 'a', title: 't', desc: 'd', imgUrlList: [], icon: '' };
    await card;
    tap(button, 1);
    pass(0.1);
    expect([closed.mock.calls.length, adapter.timesAsked('reportAdShow')]).toEqual([1, 1]);
    expect(adapter.timesAsked('reportAdClick')).toBe(isClick ? 1 : 0);
  });
});

describe("between the game's own screens", () => {
  const ALL = ['start', 'photo', 'paid', 'shop'] as const;
  /** Every gate that the publisher has is open. */
  const OPEN = {
    qx_energy_layer: 1,
    qx_energy_click_num: 9,
    qx_over_chest_layer: 1,
    qx_over_chest_click_num: 9,
    qx_click_award_num: 1,
    qx_native_limit: 1,
    qx_award_box_time: '0-23',
  };

  it('the app shows nothing else', async () => {
    // No host is played here, so each moment must let the game go on by itself.
    expect(await Promise.all(ALL.map((moment) => between(moment)))).toEqual([true, true, true, true]);
    expect(opened).toEqual([]);
  });

  it.each<[SdkPlat, Moment, string, string, boolean]>([
    [WX, 'photo', SCREENAD, 'continueBtn', true],
    [WX, 'paid', FULLAD1, 'continueBtn', true],
    [QQ, 'start', Energy, 'closeBtn', true],
    [OP, 'paid', NATIVE, 'continueBtn', true],
  ])(
    'host %i shows one at the moment "%s", and then the game goes on',
    async (host, moment, scene, leave, goesOn) => {
      const adapter = playHost(host);
      adapter.nativeData = { adId: 'a' };
      Object.assign(DataModule.Ins, { _serConfig: { qx_switch: 1, qx_qq_close_show: 1, ...OPEN } });
      Object.assign(ADConfig, {
        qx_jump_switch: true,
        qx_before_finsh_jump_switch: true,
        qx_full_screen_jump: true,
      });
      // Not awaited yet: the promise settles when the screen is left, and waiting here would keep
      // the test from ever tapping.
      const over = between(moment);
      await vi.waitUntil(() => seen(leave));
      pass(0.5);
      tap(leave);
      expect([await over, opened]).toEqual([goesOn, [scene]]);
    },
  );

  it('one host shows its ads beside the way on, without a word on how the level went', async () => {
    const adapter = playHost(VV);
    adapter.nativeData = { adId: 'a' };
    EventManager.getIns().on('EVENT_SHOW_NATIVE', null, showVivonative);
    // Settles without a tap on the card, unlike the moments above: here the ad doesn't hold the
    // game up.
    expect(await between('shop')).toBe(true);
    await vi.waitUntil(() => seen('smallClose'));
    expect(seen('titleImg')).toBeUndefined();
  });

  it.each([
    ['is gone', false],
    ['has fallen silent', true],
  ])(
    'whoever gets none of it since the network %s goes on, and is not asked about it',
    async (_, isSilent) => {
      playHost(WX);
      Object.assign(ADConfig, { qx_jump_switch: true, qx_before_finsh_jump_switch: true });
      // An earlier test may have loaded this file, and a kept copy would need no network.
      loader.forget('scene/ad/FullAd.json');
      const unanswered: (() => void)[] = [];
      const fetching = vi.spyOn(globalThis, 'fetch').mockImplementation(() => {
        return new Promise((_, reject) => {
          const fail = () => reject(new TypeError('Failed to fetch'));
          // Kept for later, so that the request neither succeeds nor fails while the game waits.
          if (isSilent) unanswered.push(fail);
          else fail();
        });
      });
      const goesOn = vi.fn();
      void between('photo').then(goesOn);
      const isAsked = () => document.querySelector('.load-notice') !== null;
      // Ends on either outcome, so a notice that comes up shows in the comparison below instead of
      // as a timeout.
      await vi.waitUntil(() => {
        clock.step(10);
        return goesOn.mock.lastCall || isAsked();
      });
      fetching.mockRestore();
      // Read before stopAsking, which could take the notice away.
      const wasAsked = isAsked();
      stopAsking();
      // Whoever asks for the same file again would wait for these answers, too.
      for (const fail of unanswered) fail();
      await breathe();
      expect([goesOn.mock.lastCall, wasAsked]).toEqual([[true], false]);
    },
  );

  it('a jump that fails leads to more games, and each host has its own way to them', async () => {
    followJumps();
    playHost(WX);
    stage.emit(JUMP.failed);
    await vi.waitUntil(() => opened.length > 0);
    onClickMoreGame();
    await vi.waitUntil(() => opened.length > 1);
    playHost(VV);
    onClickMoreGame();
    // In order: the failed jump, then more games on WX, then on VV. QQ adds no screen; it asks the
    // host for its own box of games.
    expect(opened).toEqual([FULLAD1, FLOATAD, MOREGAME]);
    const adapter = playHost(QQ);
    onClickMoreGame();
    expect(adapter.timesAsked('showAppBoxAd')).toBe(1);
    // Other tests have jumps that fail, too.
    stage.removeAllListeners(JUMP.failed);
    // removeAllListeners also took the listener from beforeAll, so it is put back for the tests
    // that read heard.
    stage.on(JUMP.failed, () => heard.push(JUMP.failed));
  });
});
