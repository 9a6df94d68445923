/*
 * Drives fetchRecordFromServer against a mocked fetch and a fake clock, and reads the outcome from
 * state.chanceVideo and the number of requests. A test sets the reply with answer(), fetches, then
 * changes the reply, the state or the clock and lets a second fetch run. Emptying onlineData and
 * chanceVideo stands for a new visit, while SdkCache keeps what the first one stored.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { servers } from '../../../sdkConfig/servers.ts';
import { PlatformBase } from '../host/PlatformBase.ts';
import { connect } from '../start/hostData.ts';
import { state } from '../state.ts';
import { SdkCache } from '../store/SdkCache.ts';
import { fakePage, freshSdk } from '../testing/fixtures.ts';
import { fetchRecordFromServer } from './server.ts';

const RETRY_MS = 10_000;
const server = vi.fn<(url: string) => Promise<{ status: number; text(): Promise<string> }>>();

/** What the server says from now on. */
function answer(body: object | string): void {
  const text = typeof body === 'string' ? body : JSON.stringify(body);
  server.mockResolvedValue({ status: 200, text: async () => text });
}

const record = (chanceVideo: number, gameDataVersion = 0) => ({
  gameDataVersion,
  gameConfig: { chanceVideo, spots: 'v' },
});

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2024, 4, 10, 12) });
  servers.sdk = 'https://sdk.test';
  server.mockReset();
  freshSdk();
  fakePage({ fetch: server as unknown as typeof fetch });
  const host = new PlatformBase();
  host.ptName = 'qq';
  connect(host, {});
});
afterEach(() => {
  servers.sdk = '';
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test.each([
  ['numbers its records is asked again only when its time is up', 5, 20],
  ["doesn't number them leaves nothing to go on with until then", 0, 0],
])('a server that %s', async (_, version, meanwhile) => {
  answer({ sp: 300, data: record(20, version) });
  await fetchRecordFromServer();
  expect(server.mock.calls[0]?.[0]).toMatch(/login\?dataVersion=0&gameVersion=1&newArchiveVersion=1$/);
  expect(state.chanceVideo).toBe(20);

  // The next visit, 100 seconds later.
  vi.advanceTimersByTime(100_000);
  // With the state emptied, a 20 can only come from the cache: the record with version 5 was
  // stored there, the one with version 0 was not.
  Object.assign(state, { onlineData: undefined, chanceVideo: 0 });
  await fetchRecordFromServer();
  expect([state.chanceVideo, server.mock.calls.length]).toEqual([meanwhile, 1]);
  // The skipped visit retries every 10 seconds; at 300 seconds, 300 < 300 fails, so that retry
  // makes the second request.
  await vi.advanceTimersByTimeAsync(200_000);
  expect([state.chanceVideo, server.mock.calls.length]).toEqual([20, 2]);
});

test('a record without a version keeps the stored one in force', async () => {
  answer({ data: record(20, 5) });
  await fetchRecordFromServer();
  answer({ data: record(40) });
  await fetchRecordFromServer();
  expect(state.chanceVideo).toBe(20);
});

test('what is no record leaves the kept one in force', async () => {
  // Without a version this record isn't written to ONLINE_DATA, so the 20 has to come back through
  // setOnlineData called with no argument.
  answer({ data: record(20) });
  await fetchRecordFromServer();
  Object.assign(state, { onlineData: undefined, chanceVideo: 0 });
  answer({ data: ['busy'] });
  await fetchRecordFromServer();
  expect(state.chanceVideo).toBe(20);
});

test.each([
  ['no answer', ''],
  ['a refusal', '-1'],
  ['no JSON', '<html>'],
])('%s: the start-up goes on, and the server is asked again', async (_, body) => {
  answer(body);
  const done = fetchRecordFromServer();
  await vi.advanceTimersByTimeAsync(5000);
  await done;
  expect(state.onlineData).toBeDefined();
  expect(SdkCache.getItem(SdkCache.ONLINE_TIME, 0)).toBe(0);

  answer({ data: record(30) });
  // ONLINE_TIME is still 0, so no spacing holds the retry back; 5 plus 10 seconds reach its timer
  // even if it was set only when ANSWER_MS ran out.
  await vi.advanceTimersByTimeAsync(RETRY_MS);
  expect(state.chanceVideo).toBe(30);
});
