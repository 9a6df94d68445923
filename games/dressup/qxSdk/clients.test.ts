/*
 * Takes the publisher's clients through whole visits on five hosts, against a scripted server and
 * a faked page, and then checks single rules: sharing and keeping of lists, signing, counting of
 * jumps, links and unknown channels. HOSTS holds for each host what its page offers and which
 * requests a visit must send. open puts server and page in place and makes the client; visit
 * drives it and collects its callbacks in order. Settings, storage and consent state are shared by
 * all tests, so beforeEach sets them up anew.
 */
import { md5 } from 'js-md5';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { storage } from '../../../engine/storage.ts';
import { initFirstYinSi } from '../../../sdk/core/start/compliance.ts';
import { state } from '../../../sdk/core/state.ts';
import { fakePage, freshSdk } from '../../../sdk/core/testing/fixtures.ts';
import { conf } from '../../../sdkConfig/publisher.ts';
import { type Answers, closeServer, scriptServer } from '../publisher/testing/scriptServer.ts';
import type { Client } from './Client.ts';
import { makeClient } from './index.ts';
import { buildSign } from './requests.ts';

/**
 * conf is one object shared with the clients and is changed in place, so its first values are
 * copied here and put back after each test.
 */
const settings = { ...conf };
const NOW = 1_715_342_400_000;

beforeEach(() => {
  // Only Date is faked: the age of kept lists can be set by hand, while promises and timers go on
  // as usual.
  vi.useFakeTimers({ toFake: ['Date'], now: NOW });
  freshSdk();
  // With this entry the player counts as having agreed to be known; the tests about consent remove
  // it.
  storage.set('morvik_needShowOk', '0');
  // uploadLog has to be on, or ToutiaoClient would leave out its jrtt_jump/index report, which a
  // whole visit expects.
  Object.assign(conf, { appId: 'cloth', secret: 'hush', uploadLog: true });
});
afterEach(() => {
  closeServer();
  vi.useRealTimers();
  Object.assign(conf, settings);
});

type Given = Record<string, unknown>;
/** A call of a host that succeeds with that, or fails. */
const answers = (result: unknown) => (given: Given) => (given.success as (result: unknown) => void)(result);
const refuses = (given: Given) => (given.fail as (error: unknown) => void)({ errMsg: 'no' });

/** What each host has, how its publisher calls a player, and the requests of a whole visit. */
const HOSTS: Record<string, { page: Given; id: 'openid' | 'user_id'; visit: string[] }> = {
  wx: {
    page: {
      wx: {
        login: answers({ code: 'c' }),
        navigateToMiniProgram: answers({}),
        getLaunchOptionsSync: () => ({ scene: 1047 }),
      },
    },
    id: 'openid',
    visit: ['appad_new/index', 'appad_new/collect', 'app_login/index', 'list_config/index'],
  },
  oppo: {
    page: {
      qg: {
        login: answers({ code: 0, data: { token: 'c' } }),
        navigateToMiniGame: answers({}),
        // Without extraData.from, OppoClient would send no oppo_in/index.
        getLaunchOptionsSync: () => ({ referrerInfo: { package: 'p', extraData: { from: 'other' } } }),
      },
    },
    id: 'user_id',
    visit: ['oppo_in/index', 'apk_ad/index', 'apk_ad/click_log', 'oppo_login/index', 'list_config/index'],
  },
  vivo: {
    page: {
      qg: {
        // This login answers with a promise, where the other hosts call success or fail; the
        // clients must cope with both.
        login: async () => ({ data: { token: 'c' } }),
        navigateToMiniGame: answers({}),
        // From 1053 the visit goes through login; the test of an older host uses 1052 and offers
        // authorize instead.
        getSystemInfoSync: () => ({ platformVersionCode: 1053 }),
      },
    },
    id: 'user_id',
    visit: ['apk_ad/index', 'apk_ad/click_log', 'vivo_login/index', 'list_config/index'],
  },
  tt: {
    page: { tt: { login: answers({ anonymousCode: 'a' }), getLaunchOptionsSync: () => ({ scene: '1' }) } },
    id: 'openid',
    visit: ['jrtt_jump/index', 'apk_ad/index', 'jrtt_login/index', 'list_config/index'],
  },
  qq: {
    page: { qq: { login: answers({ code: 'c' }), getLaunchOptionsSync: () => ({ scene: 1001 }) } },
    id: 'openid',
    visit: ['qq_jump/index', 'apk_ad/index', 'qq_login/index', 'list_config/index'],
  },
};

/**
 * The default page is looked up only when none is given, so an unknown channel must bring its own.
 */
function open(channel: string, answer: Answers, page: Given = HOSTS[channel]!.page) {
  const { fetch, sent } = scriptServer(answer);
  // The page has to be there before the client is made, because QqClient reads its launch data in
  // the constructor.
  fakePage({ fetch, ...page });
  const client = makeClient(channel);
  return {
    client,
    bodies: () => sent.map(({ body }) => JSON.parse(body)),
    // Leaves the part that HOSTS lists: /api/list_config/index becomes list_config/index.
    paths: () => sent.map(({ url }) => new URL(url).pathname.replace('/api/', '')),
  };
}

const game = { id: 7, appid: 'wx7', link_name: 'Other', app_type: '3' };
/** A server that has one game on every list, and knows the player. */
const good: Answers = (path) => ({
  code: '200',
  data: path.includes('login')
    ? { openid: 'me', user_id: 'me' }
    : path.endsWith('appad_new/index')
      ? { 'position-2': [game], 'position-9': [game, null] }
      : [game],
});

/** Starts, asks for the lists, goes to the first game, logs in and reads the switches. */
async function visit(client: Client) {
  // One list for all callbacks, so that their order across the steps can be checked as well.
  const heard: unknown[] = [];
  const hear =
    (name: string) =>
    (...data: unknown[]) =>
      heard.push([name, ...data]);
  client.init?.('player');
  // Goes on only when the callback comes. A server whose answer succeeds but has no data would
  // leave the visit waiting here.
  const first = await new Promise<Given | undefined>((done) =>
    client.loadAd((lists) => done(lists.promotion?.[0])),
  );
  // The interface promises no result, but the clients on a host return a promise; awaiting it
  // keeps the callbacks of each step together.
  await client.navigate2Mini?.(first ?? {}, 'player', hear('went'), hear('stayed'), hear('over'));
  await client.login?.(hear('in'), hear('out'));
  await client.loadCfg?.(hear('switches'), hear('none'));
  return { first, heard };
}

describe.each(Object.entries(HOSTS))('on %s', (channel, { id, visit: requests, page }) => {
  it('a whole visit goes through', async () => {
    const { client, paths, bodies } = open(channel, good);
    const { first, heard } = await visit(client);
    // Reports are sent without being awaited, so their place among the other requests isn't fixed
    // and both sides are sorted. The copy keeps the shared list in HOSTS as it is.
    expect(paths().sort()).toEqual([...requests].sort());
    // On wx the entry stays as the server sent it; elsewhere link_name has become app_title and id
    // has become link_id.
    expect(first).toMatchObject(channel === 'wx' ? game : { app_title: 'Other', link_id: 7 });
    // A client without navigate2Mini adds nothing to what is heard.
    const jumps = client.navigate2Mini ? [['went'], ['over']] : [];
    expect(heard).toEqual([...jumps, ['in', 'me'], ['switches', [game]]]);
    // Where players go by user_id, the id given to init or to the jump must turn up in some
    // request; for openid hosts this check always passes.
    expect(id === 'openid' || JSON.stringify(bodies()).includes('"user_id":"player"')).toBe(true);
  });

  it('a whole visit goes through where the host has asked for consent, and our own panel never comes', async () => {
    storage.remove('morvik_needShowOk');
    const { client, paths } = open(channel, good);
    // Not awaited yet: the visit has to be under way before the consent is given below, and must
    // then finish with the same requests.
    const visited = visit(client);
    state.isProtocol = 1;
    await initFirstYinSi();
    expect((await visited).heard).toContainEqual(['in', 'me']);
    expect(paths().sort()).toEqual([...requests].sort());
  });

  it('nobody is named who has not agreed to it', async () => {
    storage.remove('morvik_needShowOk');
    const { client, paths, bodies } = open(channel, good);
    // He has been asked, and let in all the same.
    Object.assign(state, { isProtocol: 2, waitForConsent: undefined });
    const { heard } = await visit(client);
    // Only the lists and the switches may still be asked for. Of the five requests on oppo,
    // apk_ad/index and list_config/index remain, while the login and both reports drop out. These
    // are awaited one after the other, so no sorting is needed.
    expect(paths()).toEqual(requests.filter((path) => /^(appad_new|apk_ad|list_config).index/.test(path)));
    expect(JSON.stringify(bodies())).not.toContain('player');
    expect(heard).toContainEqual(['out', 'no consent']);
  });

  // The refusing answer needs its empty data: loadAd looks at the data and not at the code, and
  // without any it would call nobody. Login and switches do check the code, and pass on the
  // server's msg.
  it.each([
    ['fails', () => undefined, undefined],
    ['refuses', () => ({ code: 500, msg: 'busy', data: [] }), 'busy'],
  ])('a server that %s leaves the game whole', async (_, answer, why) => {
    const { client } = open(channel, answer);
    const { first, heard } = await visit(client);
    expect(first).toBeUndefined();
    expect(heard).toContainEqual(why ? ['out', why] : ['out', expect.anything()]);
    expect(heard).toContainEqual(why ? ['none', why] : ['none', expect.anything()]);
  });

  it('a host that refuses everything is told of in its own words', async () => {
    const host = Object.keys(page)[0]!;
    // The page now has just these three methods. A host whose jump goes by another name lacks it
    // altogether, and that must end in "stayed" too.
    const { client } = open(channel, good, {
      [host]: { login: refuses, authorize: refuses, navigateToMiniGame: refuses },
    });
    const { heard } = await visit(client);
    const words = { wx: '微信登陆失败', oppo: 'oppo登陆失败', tt: '头条登陆失败', qq: 'QQ登陆失败' };
    // vivo has no fixed words here, so any text will do.
    expect(heard).toContainEqual(['out', words[channel as 'wx'] ?? expect.any(String)]);
    if (client.navigate2Mini) expect(heard.slice(0, 2)).toEqual([['stayed'], ['over']]);
  });
});

describe('the lists of other games', () => {
  it('are asked for once by all who wait, and kept for their time', async () => {
    const { client, paths } = open('oppo', good);
    const heard: unknown[] = [];
    // Not awaited, so the second call comes while the request is still open and joins its queue
    // instead of sending another.
    const first = client.loadAd((lists) => heard.push(lists));
    client.loadAd((lists) => heard.push(lists));
    await first;
    expect([paths().length, heard.length, heard[0] === heard[1]]).toEqual([1, 2, true]);
    // Fresh lists are handed over before loadAd returns, so the next line can check without
    // waiting.
    client.loadAd((lists) => heard.push(lists));
    expect([paths().length, heard.length]).toEqual([1, 3]);
    // Lists are fresh while their age is less than the 600,000 ms they are kept; at exactly that
    // age they are asked for again.
    vi.setSystemTime(NOW + 600_000);
    await client.loadAd(() => {});
    expect(paths().length).toBe(2);
  });

  it('come with the next answer when one brings nothing', async () => {
    // Still undefined at the first call: the request succeeds, but its caller stays in the queue
    // until the second answer brings a list and serves both in order.
    let data: unknown;
    const { client } = open('vivo', () => ({ code: 200, data }));
    const heard: string[] = [];
    await client.loadAd(() => heard.push('first'));
    expect(heard).toEqual([]);
    data = [game];
    await client.loadAd(() => heard.push('second'));
    expect(heard).toEqual(['first', 'second']);
  });

  it('are ten on one host, some of them empty', async () => {
    const { client } = open('wx', good);
    const lists = await new Promise<object>((done) => client.loadAd(done));
    // The server fills only position-2 and position-9, so eight of the ten lists must be there and
    // empty.
    const filled = Object.entries(lists).filter(([, list]) => list.length > 0);
    expect([Object.keys(lists).length, filled.map(([name]) => name).sort()]).toEqual([
      10,
      ['endPage', 'promotion'],
    ]);
  });
});

it('says why an older host refuses a login: the code to the game, all of it to the log', async () => {
  // This host passes fail two values, the error and a code. The game gets the code as the text
  // 200, the log gets the error as JSON.
  const authorize = ({ fail }: Given) =>
    (fail as (error: object, code: number) => void)({ data: 'busy' }, 200);
  const getSystemInfoSync = () => ({ platformVersionCode: 1052 });
  const { client } = open('vivo', good, { qg: { authorize, getSystemInfoSync } });
  const [log, fail] = [vi.spyOn(console, 'log'), vi.fn()];
  await client.login!(vi.fn(), fail);
  expect([fail.mock.lastCall, log.mock.lastCall]).toEqual([['200'], ['vivo login fail', '{"data":"busy"}']]);
});

// The expected text is each name, a colon and its value, sorted by name and joined without
// separators, with the secret at the end; its MD5 is the signature.
it('signs the fields in the order of their names', () => {
  expect(buildSign({ to_id: 3, user_id: 'u', from_id: 'f', timestamp: '1' })).toBe(
    md5('from_id:ftimestamp:1to_id:3user_id:uhush'),
  );
});

it('counts jumps to games of one kind, and gives them a hand-over record to keep', async () => {
  const { client } = open('wx', good);
  const entry: Given = { appid: 'wx7', app_type: 3 };
  await client.navigate2Mini!(entry, 'player');
  // The second jump to wx7 raises its count to 2. The game with app_type 1 gets no entry in
  // storage, so kind 3 is the one counted.
  await client.navigate2Mini!(entry, 'player');
  await client.navigate2Mini!({ appid: 'wx8', app_type: 1 }, 'player');
  expect([storage.get('wx7'), storage.get('wx8'), entry.extraData]).toEqual(['2', null, {}]);
});

it('knows who was brought by a link', () => {
  const isFromLink = (channel: string, launch: object) => {
    // The same launch data stands under all three names, so whichever the channel reads, it finds
    // it.
    const host = { getLaunchOptionsSync: () => launch };
    return open(channel, good, { wx: host, qq: host, qg: host }).client.isFromLink?.();
  };
  const link = { scene: 1, query: { customLink: '' } };
  expect([isFromLink('wx', { scene: 1047 }), isFromLink('wx', { scene: 1 }), isFromLink('wx', link)]).toEqual(
    [true, false, true],
  );
  // Scene 1047 counts as a link on wx but not on qq; customLink counts on both, and oppo always
  // says no.
  expect([isFromLink('qq', { scene: 1047 }), isFromLink('qq', link), isFromLink('oppo', link)]).toEqual([
    false,
    true,
    false,
  ]);
});

it('answers without a server where the channel is no known one', async () => {
  // Names must match exactly, capitals included. toString is there because a plain object inherits
  // a member of that name, which a careless lookup would take for a client.
  for (const channel of ['WX', 'Oppo', '', 'toString']) {
    const { client, paths } = open(channel, good, {});
    const { heard } = await visit(client);
    expect([paths(), heard.map((entry) => (entry as string[])[0])]).toEqual([
      [],
      ['stayed', 'over', 'out', 'none'],
    ]);
  }
});
