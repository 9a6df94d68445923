/*
 * Checks what the QQ adapter adds to the shared mini-program code: the share handler, rankings,
 * and host functions reached through the adapter.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { SdkManager } from '../core/SdkManager.ts';
import { state } from '../core/state.ts';
import { finish, startInside } from './testing/startInside.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(finish);

test("a share from the host's menu shows the game as its settings say", async () => {
  const { host, page } = await startInside('qq');
  // Set after the start on purpose: the handler reads the page at each share.
  Object.assign(page, { morvik_qqShareTitle: 'Come and play', morvik_qqShareImageUrl: 'a.png' });
  expect(host.handlers.onShareAppMessage!()).toEqual({ title: 'Come and play', imageUrl: 'a.png' });
});

// `extend` is spread over the record, so its own `qqgame` replaces the score 12 by 30, while
// `team` is kept beside it.
test.each([
  [undefined, 12],
  [{ qqgame: { score: 30 }, team: 'red' }, 30],
])('a ranking with %o keeps the score %i', async (extend, score) => {
  const { host } = await startInside('qq');
  SdkManager.setRankingData('best', 12, extend);
  const [, options] = host.asked.find(([call]) => call === 'setUserCloudStorage')!;
  const [entry] = (options as { KVDataList: { key: string; value: string }[] }).KVDataList;
  expect(entry!.key).toBe('best');
  expect(JSON.parse(entry!.value)).toMatchObject({ ...extend, qqgame: { score } });
});

test('what the adapter does not name can be asked of the host through it', async () => {
  await startInside('qq', { runtime: { openCard: () => 'card' } });
  // `init` copies the host's members onto the adapter. The type knows nothing of them, hence the
  // cast.
  expect((state.sdk as unknown as { openCard(): string }).openCard()).toBe('card');
});
