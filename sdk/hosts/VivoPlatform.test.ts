/*
 * Runs the vivo adapter against a fake host and checks by which rules a player counts as promoted,
 * and how box ads, their nodes and the banner affect each other. The host's manner decides whether
 * ads come, come late or never come, and tests can also send an ad's events by hand. Much depends
 * on order: a node may go before its box has arrived, or an error may be the only word from the
 * host.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Node2D } from '../../engine/flat/Node2D.ts';
import { stage } from '../../engine/stage/stage.ts';
import { SdkManager } from '../core/SdkManager.ts';
import { state } from '../core/state.ts';
import { SdkUser } from '../core/user/SdkUser.ts';
import { finish, startInside } from './testing/startInside.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(finish);

// Covers how a rule matches: '7' equals 7 because both are compared as text, a rule without a
// value accepts even an empty field, and one match in a list is enough. Without any rule, nobody
// is promoted.
test.each<[object, unknown, boolean]>([
  [{ from: '7' }, { key: 'from', value: 7 }, true],
  [{ from: '' }, { key: 'from' }, true],
  [{}, { key: 'from' }, false],
  [
    { from: '8' },
    [
      { key: 'from', value: 7 },
      { key: 'from', value: 8 },
    ],
    true,
  ],
  [{ from: '7' }, undefined, false],
])(
  'a player who comes with %o, by the rule %o: promoted %s',
  async (extraData, vivoAdUserParam, promoted) => {
    await startInside('vivo', {
      runtime: { getEnterOptionsSync: () => ({ referrerInfo: { extraData } }) },
      gameConfig: { PromoteUserParam: { vivoAdUserParam } },
    });
    expect(SdkUser.isPromoteUser()).toBe(promoted);
  },
);

test.each([
  ['the player closes it', true],
  ['its node goes', true],
  ['its node goes', false],
])('a box takes the place of the banner until %s; there was one before: %s', async (end, hadBanner) => {
  const { host, wait } = await startInside('vivo');
  const node = stage.addChild(new Node2D());
  if (hadBanner) state.sdk.showBanner();
  // Gives the banner time to appear, so that the box really has something to replace.
  await wait();
  void state.sdk.showMoreGameBanner(node);
  await wait();
  // The banner has to make room while the box is on the screen.
  expect(host.seen('createBannerAd')).toHaveLength(0);
  if (end === 'its node goes') node.destroy();
  else host.seen('createBoxBannerAd')[0]!.end('close');
  await wait();
  // A banner follows the box in all three cases, even in the last, where there was none before.
  expect(host.seen('createBannerAd')).toHaveLength(1);
  expect(host.seen('createBoxBannerAd')).toHaveLength(0);
});

test.each([
  ['a box', (node: Node2D) => state.sdk.showMoreGameBanner(node)],
  ['an entry to other games', (node: Node2D) => state.sdk.showMoreGameBtn(node)],
])('%s that can not be loaded is no open question, though the host says nothing else', async (_, show) => {
  // The host is silenced only after the start, so just the ad under test is affected.
  const { host, wait } = await startInside('vivo');
  host.manner = 'never';
  const answer = vi.fn();
  void show(stage.addChild(new Node2D())).then(answer);
  await wait();
  // Silence alone must not be taken for a failure; the promise stays open until the error arrives.
  expect(answer).not.toHaveBeenCalled();
  // The error event has to settle the promise, since this host will neither load nor refuse the
  // ad.
  host.ads.at(-1)!.tell('error', { errCode: 1004 });
  await wait();
  expect(answer).toHaveBeenCalledExactlyOnceWith(false);
});

test('a box that comes when its node has gone leaves the banner where it is', async () => {
  const { host, wait } = await startInside('vivo');
  state.sdk.showBanner();
  await wait();
  // Set after the banner has appeared, so only the box is slow.
  host.manner = 'late';
  const node = stage.addChild(new Node2D());
  const answer = vi.fn();
  void state.sdk.showMoreGameBanner(node).then(answer);
  await wait(1000);
  // After a second the box is still on its way. It must not appear for a node that no longer
  // exists, nor push out the banner.
  node.destroy();
  await wait();
  expect(host.seen('createBannerAd')).toHaveLength(1);
  expect(answer).toHaveBeenCalledExactlyOnceWith(false);
});

test("why a host can't end a box stands in the log", async () => {
  const { host, wait } = await startInside('vivo');
  const node = stage.addChild(new Node2D());
  void state.sdk.showMoreGameBanner(node);
  await wait();
  const log = vi.spyOn(console, 'error').mockReturnValue();
  // The box has to be on the screen before its destroy can be replaced. The rejection then comes
  // from the clean-up that the node's end sets off.
  vi.spyOn(host.seen('createBoxBannerAd')[0]!, 'destroy').mockRejectedValue('busy' as never);
  node.destroy();
  await wait();
  expect(log).toHaveBeenCalledWith('moreGameBox destroy fail', 'busy');
});

test('the entry to other games is there again when the player comes back, until it is hidden', async () => {
  const { host, wait } = await startInside('vivo');
  void SdkManager.showMoreGameBtn(new Node2D());
  await wait();
  const [entry] = host.seen('createBoxPortalAd');
  entry!.end('close');
  await wait();
  // Closing means that the player has gone to look at other games, so the same unit is shown
  // again.
  expect(entry!.seen).toBe(true);
  SdkManager.hideBoxPortal();
  await wait();
  // Hiding, unlike closing, ends the entry for good.
  expect(host.seen('createBoxPortalAd')).toEqual([]);
});
