/*
 * Checks the switches, the publisher's server calls, the list of other games and the record in
 * ADConfig against a played host, a scripted server and a clock that is set by hand. Much of what
 * is tested lives in shared places: the storage, the GameManager's instance, ADConfig's own fields
 * and globalThis.qx. The hooks put these back around each test, so a test may change them freely
 * but has to choose its host before it asks a gate that depends on one.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { SdkPlat } from '../../../../common/adapter/kinds.ts';
import { storage } from '../../../../engine/storage.ts';
import { fakePage } from '../../../../sdk/core/testing/fixtures.ts';
import type { Client } from '../../qxSdk/Client.ts';
import { GameManager } from '../../save/GameManager.ts';
import { leaveHost, playHost } from '../testing/playHost.ts';
import { type Answers, closeServer, scriptServer } from '../testing/scriptServer.ts';
import { ADConfig } from './ADConfig.ts';
import { DataModule, JumpScene } from './DataModule.ts';
import { MathUtils } from './MathUtils.ts';
import { addListLength } from './rows.ts';

const { WX, QQ, OP, TT, VV, None } = SdkPlat;
/**
 * A copy taken before a test has run. The hook below writes it back, because initAdSetting and the
 * tests change ADConfig in place.
 */
const defaults = { ...ADConfig };

/**
 * The text names no zone, so it means local time, just as getHours and toDateString read it in the
 * code under test.
 */
const at = (time: string) => vi.setSystemTime(new Date(`2024-05-${time}`));

beforeEach(() => {
  // Only Date stands still. Real timers and promises go on, so awaiting a load can still end.
  vi.useFakeTimers({ toFake: ['Date'] });
  at('10T12:00');
  for (const key of storage.keys()) storage.remove(key);
  // Without this, day counts held in memory would outlive the storage that was just emptied.
  Object.assign(GameManager, { ins: undefined });
  Object.assign(ADConfig, defaults);
});
afterEach(() => {
  closeServer();
  vi.useRealTimers();
  globalThis.qx = undefined;
  leaveHost();
});

/** A fresh holder with these switches. */
function withConfig(_serConfig: object): DataModule {
  // Sets the protected field directly, so no server is needed. A new holder instead of Ins also
  // starts the turn-taking counters afresh.
  return Object.assign(new DataModule(), { _serConfig });
}

describe('the gates', () => {
  const GATES = [
    ...(['isSwitchOn', 'isElectOn', 'isBannerMistake', 'isCanFullJump', 'qx_start_video_switch'] as const),
    ...(['qx_native_limit', 'qx_tool_video', 'qx_native_click_switch_oppo', 'boxCloseShow'] as const),
    ...(['energyCanShow', 'boxCanShow', 'isCanTryUse'] as const),
  ] as const;

  it.each([None, WX, QQ, OP, TT, VV])('are all closed on host %i while nothing has come', (host) => {
    playHost(host);
    const data = withConfig({});
    // Filtering by name makes a failure say which gates stood open.
    expect(GATES.filter((gate) => data[gate]())).toEqual([]);
    // Without qx_version the named version is '0.0', which isn't the game's. Four hosts want a
    // difference, VV wants equality, and None fits neither.
    expect(data.isSameVersion()).toBe([WX, QQ, OP, TT].includes(host));
    expect(data.qx_box_yc()).toBe(2000);
  });

  it('stay closed for the version that is examined, but on one host open for it alone', () => {
    const data = withConfig({ qx_version: '1.0', qx_native_limit: '1' });
    const open = [WX, VV].map((host) => {
      playHost(host);
      return data.qx_native_limit();
    });
    expect(open).toEqual([false, true]);
  });

  it('take numbers as words, and no others', () => {
    playHost(WX);
    for (const [value, open] of [
      ['1', true],
      [1, true],
      ['10', false],
      ['on', false],
      [null, false],
    ])
      expect(withConfig({ qx_jump_switch: value }).isElectOn()).toBe(open);
    // The text '0' is filled and parses to 0, but the number 0 counts as missing and gives 2000.
    // Parsing stops at the first letter, so '1500ms' is 1500.
    for (const [value, ms] of [
      ['0', 0],
      [0, 2000],
      ['1500ms', 1500],
      ['soon', 2000],
    ])
      expect(withConfig({ qx_banner_move_time: value }).qx_banner_move_time()).toBe(ms);
  });

  it('let a box come so often a day, and count every question', () => {
    playHost(QQ);
    // Both ends of the window count, so 20:59 is still inside. At 7:59 the count goes from 0 to 1,
    // at 20:59 from 1 to 2, and at noon 2 is no longer below the allowance.
    const data = withConfig({
      qx_switch: 1,
      qx_energy_layer: 1,
      qx_energy_click_num: 2,
      qx_award_box_time: '8-20',
    });
    const ask = (time: string) => {
      at(time);
      return data.energyCanShow();
    };
    // Outside its hours it doesn't come, and the place is gone all the same.
    expect([ask('10T07:59'), ask('10T20:59'), ask('10T12:00')]).toEqual([false, true, false]);
    // A different day resets the count, even when the clock goes backwards. The last three
    // questions find 0, 1 and 2 places taken.
    expect([ask('11T12:00'), ask('09T12:00'), ask('09T12:00'), ask('09T12:00')]).toEqual([
      true,
      true,
      true,
      false,
    ]);
    // The refused third question was counted and stored as well.
    expect(JSON.parse(storage.get('mmCloth_tev')!).showqqenergycount).toBe(3);
  });

  it('ask one host for less', () => {
    playHost(TT);
    const data = withConfig({ qx_switch: 1, qx_energy_layer: 2, qx_over_chest_layer: 2 });
    // This host takes any filled value for the energy layer, but the chest's must be 1. Neither
    // hours nor places of the day are looked at.
    expect([data.energyCanShow(), data.boxCanShow()]).toEqual([true, false]);
  });

  it('take turns', () => {
    const data = withConfig({});
    const thrice = (ask: () => boolean) => [ask(), ask(), ask()];
    expect(thrice(() => data.getnativebtnswitch())).toEqual([false, true, false]);
    // The first call only raises the counter from 2 to 3; the later ones flip the answer.
    expect(thrice(() => data.get_videounlockon_st())).toEqual([false, true, false]);
  });
});

describe('what the server sends', () => {
  function serve(answers: Answers) {
    const { fetch, sent } = scriptServer(answers);
    fakePage({ fetch });
    // The paths are worked out when asked for, since the requests are recorded only later.
    return { data: new DataModule(), sent, paths: () => sent.map(({ url }) => new URL(url).pathname) };
  }
  const games = Array.from({ length: 7 }, (_, id) => ({ id }));

  it('are a list, repeated to its length, and switches', async () => {
    playHost(QQ);
    const { data, sent } = serve((path) =>
      path.endsWith('list')
        ? { data: { defaultData: [...games, null] } }
        : { code: 200, data: { qx_switch: 1 } },
    );
    const done = vi.fn();
    await data.load(done);
    expect(done).toHaveBeenCalledExactlyOnceWith({ qx_switch: 1 });
    // The null is dropped before the list is repeated. Otherwise the cycle would be eight long.
    expect(data.getGameList().map(({ id }) => id)).toEqual(
      Array.from({ length: 30 }, (_, index) => index % 7),
    );
    expect(data.getGameList(false)).toEqual(games);
    expect(JSON.parse(sent[1]!.body)).toEqual({ appid: 'game', timestamp: '1715342400', sign: '' });
  });

  it.each([
    ['fails', () => undefined],
    ['sends no record', () => '<html>'],
  ])('is asked for four times each when the server %s', async (_, answers) => {
    playHost(OP);
    const { data, paths } = serve(answers);
    const done = vi.fn();
    await data.load(done);
    // One question and three retries make four. The error count returns to 0 between the two
    // loads, or the switches would be asked for just once.
    expect(paths()).toEqual([...Array(4).fill('/api/export/list'), ...Array(4).fill('/api/cfg/getcfg')]);
    expect([data.isLoaded, data.getSerConfig(), data.getGameList()]).toEqual([true, {}, []]);
    expect(done).toHaveBeenCalledExactlyOnceWith(undefined);
  });

  it('comes as a form on one host, and lacks nothing when it is empty', async () => {
    playHost(VV);
    // An answer without data becomes an empty record, which still counts as an answer and isn't
    // asked for again.
    const { data, sent } = serve(() => ({ code: 200 }));
    await data.load();
    expect(sent).toEqual([{ url: 'https://publishervivo.test/api/list_config/index', body: 'apk_id=game' }]);
    expect(data.getSerConfig()).toEqual({});
  });

  it('hears of a jump only when the player has agreed to be known', async () => {
    const adapter = playHost(QQ);
    const { data, sent } = serve(() => ({}));
    const jump = () => data.clickGameReqPelvo({ id: 5, app_name: 'Other' }, JumpScene.icon);
    // Not awaited, because the consent it waits for hasn't been given yet.
    void jump();
    expect(sent).toEqual([]);
    storage.set('morvik_needShowOk', '0');
    await jump();
    // Without an id the report is dropped before consent is even asked about.
    adapter.openId = '';
    await jump();
    expect(sent.map(({ body }) => JSON.parse(body))).toEqual([
      { appid: 'game', user_id: 'player', link_id: 5, scene: 3, ext: 'Other' },
    ]);
  });
});

it('keeps long lists whole, and empty ones empty', () => {
  expect([addListLength(Array(45).fill(1)).length, addListLength([]), addListLength(undefined)]).toEqual([
    45,
    [],
    [],
  ]);
});

describe('the record of switches', () => {
  const agent = (userAgent: string) => vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(userAgent);
  afterEach(() => void vi.restoreAllMocks());

  it('says no to other games until a server has spoken', () => {
    expect([
      ADConfig.isPublicVersion(),
      ADConfig.isBeforeGameAccount(),
      ADConfig.isAfterGameAccount(),
    ]).toEqual([true, false, false]);
    ADConfig.initAdSetting('1.0', { qx_jump_switch: 1, qx_full_screen_jump: '1' });
    expect([ADConfig.isBeforeGameAccount(), ADConfig.isAfterGameAccount()]).toEqual([false, true]);
  });

  it('is off for the examined version and on named systems', () => {
    const isOn = (version: string, qx_banner_system = '') => {
      ADConfig.initAdSetting(version, { qx_switch: 1, qx_banner_system });
      return ADConfig.qx_switch;
    };
    expect([isOn('0.0'), isOn('1.0')]).toEqual([false, true]);
    agent('Android Mobile');
    expect([isOn('1.0', 'Android'), isOn('1.0', 'ios')]).toEqual([false, true]);
    agent('iPhone Mobile');
    // One matching name in the list is enough, and capitals don't matter here.
    expect([isOn('1.0', 'Android'), isOn('1.0', 'iOS,android')]).toEqual([true, false]);
    agent('Windows');
    expect(isOn('1.0', 'ios android')).toBe(true);
  });

  it('shields players who came through a link', () => {
    globalThis.qx = { sdk: { isFromLink: () => true } as unknown as Client };
    const jumps = (qx_shield_gdt_export: number) => {
      ADConfig.initAdSetting('1.0', { qx_jump_switch: 1, qx_shield_gdt_export });
      return ADConfig.qx_jump_switch;
    };
    expect([jumps(0), jumps(1)]).toEqual([false, true]);
  });

  it('reads strict numbers as texts, too', () => {
    const read = (value: unknown) => ADConfig.getNumberVal(value, 2);
    // '-0' and '1e3' don't pass as plain decimals, so they give the fallback 2.
    expect(['3', 3, '-0', '-0.5', 'many', '1e3', undefined].map(read)).toEqual([3, 3, 2, -0.5, 2, 2, 2]);
  });

  it('counts revivals by the day', () => {
    ADConfig.qx_revive_video_num = 2;
    ADConfig.qx_revive_click_num = -1;
    // Asking takes nothing here, unlike with the boxes; only the update counts a revival.
    const revive = () => {
      const may = ADConfig.enableVideoRevive();
      if (may) ADConfig.updateVideoRevive();
      return may;
    };
    expect([revive(), revive(), revive()]).toEqual([true, true, false]);
    at('11T00:01');
    expect([revive(), storage.get('qx_revive_video_num')]).toEqual([true, '1']);
    expect([ADConfig.enableClickRevive(), ADConfig.enableShareRevive()]).toEqual([true, false]);
    // A server that names no limit allows the first one of a day.
    ADConfig.qx_revive_share_num = undefined;
    expect(ADConfig.enableShareRevive()).toBe(true);
    ADConfig.updateShareRevive();
    expect(ADConfig.enableShareRevive()).toBe(false);
  });
});

it('compares versions by their parts', () => {
  // A missing part counts as 0, and parts are compared as numbers, so 10 is newer than 9.
  const pairs = [
    ['1.2', '1.2.0', 0],
    ['1.10', '1.9', 1],
    ['1.2', '1.2.1', -1],
  ] as const;
  for (const [one, other, way] of pairs) expect(MathUtils.compareVersion(one, other)).toBe(way);
});
