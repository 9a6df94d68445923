/*
 * Checks what the reports send, from the calls a game makes down to the request. Before each test
 * the SDK is made anew on a fake clock, and a fake `fetch` puts each request into `sent` as a path
 * and a parsed body. The tests then move the clock by hand and compare `sent`, or the calls of a
 * spied method, with what is due.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { servers } from '../../../sdkConfig/servers.ts';
import { WebSubPlatform } from '../host/WebSubPlatform.ts';
import { SdkManager } from '../SdkManager.ts';
import { connect } from '../start/hostData.ts';
import { state } from '../state.ts';
import { fakePage, freshSdk } from '../testing/fixtures.ts';
import { DotManager } from './DotManager.ts';

type Sent = [path: string, body: Record<string, unknown>];

let sent: Sent[];

beforeEach(() => {
  // The clock must not start at 0: a begin at 0 would leave `levelTime` at 0, which reads as no
  // begin at all.
  vi.useFakeTimers({ now: 1_000_000 });
  freshSdk();
  sent = [];
  Object.assign(servers, { sdk: 'https://sdk.test', log: 'https://log.test', events: 'https://events.test' });
  const page = fakePage({
    fetch: async (url: string, { body }: { body: string }) => {
      sent.push([url.replace(/^https:\/\/[^/]+/, ''), JSON.parse(body)]);
      return new Response('ok');
    },
  } as never);
  // Without an SDK on the page `report` returns at once and no level would be sent.
  page.tavoSdk = SdkManager;
  connect(new WebSubPlatform(), {});
});
afterEach(() => {
  // The clock and `servers` are shared by the tests, so both are put back.
  vi.useRealTimers();
  Object.assign(servers, { sdk: '', log: '', events: '' });
});

test("a new player's levels are recorded with the time they took", () => {
  SdkManager.onGameStart('level', 3);
  vi.advanceTimersByTime(2500);
  SdkManager.onGameSuccess();
  expect(sent).toMatchObject([
    ['/app/events/levelRecordPro', { level: 3, model: '模式level', type: 0, eventCode: '900', time: 0 }],
    ['/app/events/levelRecordPro', { level: 3, type: 1, eventCode: '901', time: 2 }],
    ['/mini/events/customEvents', { action: 'level3_win' }],
  ]);
});

test('where the settings ask for it, a level begins with a video, and its end brings none', async () => {
  Object.assign(state, { chanceVideo: 10, _isShenhe: false, strengthenMode: 2 });
  const video = vi.spyOn(state.sdk, 'showVideo');
  const videos = async (act: () => void) => {
    video.mockClear();
    act();
    // Calls made by timers within these five seconds still count for this act, as the spy is
    // cleared only before the next one.
    await vi.advanceTimersByTimeAsync(5000);
    return video.mock.calls.length;
  };
  const begin = () => SdkManager.onGameStart('level', 3);
  const level = [SdkManager.onGameFail, begin, begin, SdkManager.onGameSuccess, begin];
  const counts = [];
  for (const act of level) counts.push(await videos(act));
  // Of the three begins the first and the third bring a video, the second doesn't; neither end
  // brings one.
  expect(counts).toEqual([0, 1, 0, 0, 1]);
});

test('levels of a player who is not new are counted, but not recorded', () => {
  state.newPlayer = false;
  SdkManager.onGameStart('level', 1);
  SdkManager.onGameFail();
  // The first level has already stored `Sampling.out`, so being new from here on changes nothing
  // for level 2.
  state.newPlayer = true;
  SdkManager.onGameStart('level', 2);
  expect(sent.map(([, { action }]) => action)).toEqual(['level1_fail']);
});

test('a level that is no number is refused with a word to whoever tries it', () => {
  const toast = vi.spyOn(state.sdk, 'showToast').mockReturnValue();
  SdkManager.onGameStart('level', '3' as never);
  SdkManager.onGameStart('level', 3);
  SdkManager.onGameStart('12345678901234', 3);
  // The text '3' gives the first notice and the number 3 none. The last mode has 14 characters, 16
  // with its prefix, and gives the second.
  expect(toast.mock.calls).toEqual([['游戏开始统计参数错误'], ['模式最长15个字符']]);
});

test('words of ads go in batches, those of videos at once', () => {
  SdkManager.adTrackPust('show', 'banner');
  expect(sent).toEqual([]);
  state.adTrackLog = true;
  for (let ad = 0; ad < 11; ad++) SdkManager.adTrackPust('show', 'banner');
  SdkManager.adTrackPust('show', 'video');
  const batches = sent.filter(([path]) => path.endsWith('batchAdRecord'));
  // `jsonData` is JSON text inside the JSON body, hence the second parse.
  expect(batches.map(([, { jsonData }]) => JSON.parse(jsonData as string).length)).toEqual([1, 10]);
  expect(sent.filter(([path]) => path.endsWith('/adRecord'))).toHaveLength(1);
});

test('time in which the game was hidden does not count; after a show without a hide no time is known', () => {
  DotManager.gameEventBegin('intro');
  DotManager.onShow();
  vi.advanceTimersByTime(5000);
  DotManager.gameEventFinish('intro');
  vi.advanceTimersByTime(1);
  expect(sent.at(-1)).toMatchObject(['/mini/events/customCheckpointRecord', { event: 'intro', time: 0 }]);

  DotManager.gameEventBegin('boss');
  vi.advanceTimersByTime(10_000);
  DotManager.onHide();
  vi.advanceTimersByTime(20_000);
  DotManager.onShow();
  vi.advanceTimersByTime(20_000);
  DotManager.gameEventFinish('boss');
  vi.advanceTimersByTime(1);
  // 10 seconds before the hide and 20 after the show make 30; the 20 hidden ones between are left
  // out.
  expect(sent.at(-1)).toMatchObject(['/mini/events/customCheckpointRecord', { event: 'boss', time: 30 }]);
});
