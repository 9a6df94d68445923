import { vi } from 'vitest';
import { loader } from '../../../engine/load/loader.ts';
import { servers } from '../../../sdkConfig/servers.ts';
import type { GameConfig } from '../../core/online/record.ts';
import { SdkManager } from '../../core/SdkManager.ts';
import { state } from '../../core/state.ts';
import { fakePage, freshSdk } from '../../core/testing/fixtures.ts';
import { FakeHost, type FakeName, type Manner } from './FakeHost.ts';

/**
 * Adapters and whatever else comes over the network when it is needed. Here it is there before: the clock is
 * held by hand, and doesn't know how long the network takes.
 */
import.meta.glob(
  [
    '../**/*.ts',
    '../../core/**/*.ts',
    '../../ads/**/*.ts',
    '!**/*.test.ts',
    '!**/{testing,tryout}*/**',
    '!**/tryout*',
  ],
  {
    eager: true,
  },
);

/** Longer than any host takes to answer. */
export const WAIT_MS = 12_000;
const LONGEST_START_MS = 100_000;

interface Sent {
  path: string;
  body: Record<string, unknown>;
}

interface Options {
  manner?: Manner;
  /** Calls that the host has in the place of its usual ones. */
  runtime?: Record<string, unknown>;
  gameConfig?: GameConfig;
  /** The player watches each video that comes up, for a second. */
  watches?: boolean;
  /** Ends the wait earlier than ads come by themselves. */
  until?: () => boolean;
}

/** Starts a game's page inside a host, up to the moment when ads may be shown. */
export async function startInside(
  name: FakeName,
  { manner = 'well', runtime, gameConfig, watches = false, until }: Options = {},
) {
  freshSdk();
  vi.spyOn(loader, 'fetch').mockResolvedValue(undefined);
  servers.sdk = 'https://sdk.test';
  servers.log = 'https://log.test';
  servers.events = 'https://events.test';
  const host = new FakeHost(name, runtime);
  Object.assign(host, { manner, watches });
  const sent: Sent[] = [];
  const record = { gameDataVersion: 1, gameConfig: { ad_track_log: 1, ...gameConfig } };
  const page = fakePage({
    ...host.page,
    fetch: async (url, message) => {
      const { pathname, search } = new URL(String(url));
      sent.push({ path: pathname + search, body: JSON.parse(String(message?.body ?? '{}')) });
      const player = { openId: 'player', open_id: 'player' };
      const data = pathname.endsWith('getOpenId') ? player : record;
      const text = JSON.stringify({ code: 200, data });
      // Nor does the clock know how long a browser takes to read an answer.
      return Object.assign(new Response(), { text: async () => text });
    },
  });
  const wait = async (ms = WAIT_MS) => void (await vi.advanceTimersByTimeAsync(ms));
  void SdkManager.init({ game: 'runner' });
  // Its settings are real files, and the clock doesn't know how long these take either.
  await state.connecting;
  const isReady = until ?? (() => Boolean(state.onlineData));
  // Whoever waits for one moment of the start must not get the next one, too.
  const step = until ? 10 : 500;
  for (let passed = 0; !isReady() && passed < LONGEST_START_MS; passed += step) await wait(step);
  if (!until) await wait();
  return { host, page, sent, wait };
}

export function finish(): void {
  servers.sdk = '';
  servers.log = '';
  servers.events = '';
  vi.useRealTimers();
  vi.restoreAllMocks();
}
