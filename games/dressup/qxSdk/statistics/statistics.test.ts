/*
 * Runs a real `Tracker` against a made-up host and checks which records reach its `request`, in
 * what order and with what fields. `start` builds the host, starts the tracker and waits for the
 * 'init' record; tests then fire the host's events through `on` or use the installed `h_` calls.
 * Steps that wait for the host need `settle`, and repeats need the screen timers moved by hand.
 * The last test takes `RequestQueue` alone.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { screenTimers } from '../../../../engine/time/Timers.ts';
import { servers } from '../../../../sdkConfig/servers.ts';
import type { StatisticsHost } from './host.ts';
import { RequestQueue } from './RequestQueue.ts';
import { Tracker } from './Tracker.ts';

type Given = Record<string, unknown> & {
  success: (result?: unknown) => void;
  fail: (error?: unknown) => void;
};
type Sent = Record<string, unknown>;

/** A host that notes what is posted. `reply` is what the server answers; nothing fails the request. */
function makeHost({ logsIn = true, allows = false } = {}) {
  // Filled side by side: `heads[n]` is the header that went with `sent[n]`.
  const [sent, heads]: [Sent[], Sent[]] = [[], []];
  const store = new Map<string, unknown>();
  // Catches the listeners that the tracker registers, under "show", "hide" and "error", so a test
  // can fire them.
  const on: Record<string, (given?: unknown) => void> = {};
  const host = {
    reply: {} as object | undefined,
    login: ({ success, fail }: Given) => (logsIn ? success({ code: 'c' }) : fail()),
    getNetworkType: ({ success }: Given) => success({ networkType: 'wifi' }),
    getSetting: ({ success }: Given) => success({ authSetting: { 'scope.userInfo': allows } }),
    getUserInfo: ({ success }: Given) =>
      success({ nick: 'n', rawData: 'r', userInfo: { avatarUrl: 'https://x/longest-name/0' } }),
    updateShareMenu: ({ success }: Given) => success(),
    shareAppMessage: vi.fn(),
    getSystemInfoSync: () => ({ brand: 'b', model: 'm' }),
    getLaunchOptionsSync: () => ({ scene: 1 }),
    // Unknown keys read as an empty text, which `Memory` takes for a phone not known before.
    getStorageSync: (key: string) => store.get(key) ?? '',
    setStorageSync: (key: string, value: unknown) => void store.set(key, value),
    ...Object.fromEntries(
      ['Show', 'Hide', 'Error'].map((name) => [
        `on${name}`,
        (heard: () => void) => Object.assign(on, { [name.toLowerCase()]: heard }),
      ]),
    ),
    request({ data, header, success, fail }: Given) {
      // A copy, because the tracker stamps the same object again for a repeat and would change
      // what was noted.
      sent.push({ ...(data as Sent) });
      heads.push(header as Sent);
      if (host.reply) success({ data: host.reply });
      else fail();
    },
  };
  return { host, sent, heads, store, on };
}
/**
 * A timer's turn comes after the pending promise steps, so chains of immediate answers have run
 * through by then.
 */
const settle = () => new Promise((done) => setTimeout(done));

async function start(options?: Parameters<typeof makeHost>[0]) {
  const made = makeHost(options);
  new Tracker(made.host as unknown as StatisticsHost, { app_key: 'my key', getLocation: false }).start();
  await settle();
  const calls = made.host as unknown as Record<string, (...given: unknown[]) => unknown>;
  // Records of events are named by their `tp`; the others have none and go by their kind.
  return { ...made, calls, events: () => made.sent.map(({ ev, tp }) => tp ?? ev) };
}

beforeEach(() => {
  // `send` gives up without an address, so each test needs one.
  servers.publisherWechatAds = 'https://ads.test';
});
afterEach(() => {
  servers.publisherWechatAds = '';
  vi.restoreAllMocks();
});

it('reports the start, and what follows', async () => {
  const { sent, heads, on, store, calls, events } = await start({ allows: true });
  // Scene 2 is no group card, so the click is reported at once and stands before 'show'.
  on.show!({ scene: 2, query: { h_share_src: 'friend' } });
  on.hide!();
  // The 'hide' record waits for the player's data. Without this pause the error and the later
  // events would overtake it.
  await settle();
  on.error!('broken');
  calls.h_SendOpenid!('me');
  calls.h_SendEvent!('won', { level: 3 });
  expect(events()).toEqual(['init', 'h_share_click', 'show', 'hide', 'h_error_message', 'openid', 'won']);
  // "my key" loses its blank on the way, and the error count is still 0 because the error comes
  // later.
  expect(sent[0]).toMatchObject({ br: 'b', nt: 'wifi', ak: 'mykey', cd: 'c', ifo: true, ec: 0 });
  expect(sent[3]!.ufo).toEqual({ nick: 'n', userInfo: expect.anything() });
  // The object arrives as JSON text, and the one error fired above is counted in every record
  // stamped after it.
  expect([sent[6]!.ct, sent[6]!.ec]).toEqual(['{"level":3}', 1]);
  // The picture's name was found during the hide, so later headers carry it.
  expect(heads[6]).toEqual({ se: '', op: 'me', img: 'longest-name' });
  expect(store.get('h_stat_uuid')).toMatch(/^[0-9a-f]{32}$/);
  // The second show ends the first run, while the uuid stays the stored one.
  on.show!({});
  expect(sent.at(-1)).toMatchObject({ ifo: false, uu: store.get('h_stat_uuid') });
});

it('sends nothing of a player whom the host does not log in', async () => {
  const { sent, calls, on } = await start({ logsIn: false });
  calls.h_SendEvent!('won');
  // Even a hide, which asks for the player's data on its own, must not get a record out without a
  // login code.
  on.hide!();
  await settle();
  expect(sent).toEqual([]);
});

it('repeats the latest record for as long as the server wants it', async () => {
  const { host, sent, calls } = await start();
  host.reply = { rtime: '30', openid: 'me' };
  calls.h_SendEvent!('one');
  // Lets the answer to 'one' be stored and its repeat be planned, so that the answer to 'two' has
  // something to cancel.
  await settle();
  calls.h_SendEvent!('two');
  await settle();
  const pass = async (ms: number) => {
    screenTimers.advance(ms);
    await settle();
    return sent.length;
  };
  // Three records are out: the start, 'one' and 'two'. After 29 seconds nothing is due; at 30.5
  // the repeat makes 4, and another 30 seconds make 5. Were 'one' still repeated as well, the
  // counts would be higher.
  expect([await pass(29_000), await pass(1500), await pass(30_000)]).toEqual([3, 4, 5]);
  expect(sent.at(-1)).toMatchObject({ tp: 'two', openid: 'me' });
  // Silence is no order to stop; an answer without a time is, once no earlier one holds.
  host.reply = undefined;
  expect(await pass(30_000)).toBe(6);
  host.reply = {};
  // The seventh still finds 30 in the stored reply and plans an eighth. That one finds no time in
  // either reply, so even a full minute adds nothing.
  expect([await pass(30_000), await pass(30_000), await pass(60_000)]).toEqual([7, 8, 8]);
});

describe('what the game passes', () => {
  it('is checked', async () => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const { calls, sent } = await start();
    // Exactly the longest text allowed; one more letter tips it over.
    const text = 'x'.repeat(255);
    const passes = (...given: unknown[]) => {
      // Sending starts within the call itself, so comparing the counts needs no wait.
      const before = sent.length;
      calls.h_SendEvent!(...given);
      return sent.length > before;
    };
    // The object's JSON text is 266 long, 255 letters plus 11 for name and signs, and is sent even
    // so. An empty parameter counts as none.
    const cases: [boolean, ...unknown[]][] = [
      [true, 'a', text],
      [false, 'a', `${text}x`],
      [true, 'a', { long: text }],
      [false, 'a', 5],
      [true, 'a', ''],
      [true, text],
      [false, `${text}x`],
      [false, ''],
      [false, 7],
    ];
    for (const [good, ...given] of cases) expect(passes(...given), String(given)).toBe(good);
  });

  it('carries the chain of those who have shared', async () => {
    const { calls, on, store, host, events } = await start();
    // Sets the launch from which the share below takes "friend" as its forerunner.
    on.show!({ query: { h_share_src: 'friend' } });
    const shared = vi.fn();
    const share = { title: 't', query: 'level=3', success: shared };
    await calls.h_ShareAppMessage!(share);
    expect(share.query).toBe(`level=3&h_share_src=friend,${store.get('h_stat_uuid')}`);
    expect(host.shareAppMessage).toHaveBeenCalledExactlyOnceWith(share);
    // By now this is the wrapper, so one call has to reach both the game's function and the
    // report.
    share.success();
    expect([shared.mock.calls.length, events().slice(-2)]).toEqual([1, ['h_share_chain', 'h_share_status']]);
  });
});

it('lets waiting tasks run in their order, also after one that fails', async () => {
  // With room for one task, the second and third have to wait.
  const queue = new RequestQueue(1);
  const ran: number[] = [];
  for (const at of [0, 1, 2])
    queue.push(async () => {
      ran.push(at);
      await settle();
      if (at === 0) throw new Error('lost');
      return at;
    });
  // The first task starts inside `push`, before anything is awaited.
  expect(ran).toEqual([0]);
  // The failed task yields an empty text instead of rejecting, so `all` still settles. A count of
  // 0 shows that each task gave its place back.
  expect([await queue.all(), ran, queue.activeCount]).toEqual([['', 1, 2], [0, 1, 2], 0]);
});
