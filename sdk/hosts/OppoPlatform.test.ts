/*
 * Runs the OPPO adapter in a simulated host on faked timers. The enter options passed at the start
 * stand for the link a player followed; the tests then look at the ads the host made, the reports
 * sent and the player's status. The last table checks the placing of templates by itself, without
 * a host.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Node2D } from '../../engine/flat/Node2D.ts';
import { stage } from '../../engine/stage/stage.ts';
import { LONGEST_VIDEO_MS } from '../core/constants.ts';
import { SdkManager } from '../core/SdkManager.ts';
import { state } from '../core/state.ts';
import { SdkUser } from '../core/user/SdkUser.ts';
import { templateStyle } from './oppo/templateStyle.ts';
import { finish, startInside } from './testing/startInside.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(finish);

/**
 * The query goes into the enter options, since this adapter reads those and not the launch
 * options.
 */
const openedWith = (query: object) => ({ runtime: { getEnterOptionsSync: () => ({ query }) } });

// The short key `l` works like `launchVideo`. Words and negative numbers play nothing, and even
// Infinity stops at 5.
test.each([
  [{ l: '2' }, 2],
  [{ launchVideo: 'many' }, 0],
  [{ launchVideo: '-1' }, 0],
  [{ launchVideo: 'Infinity' }, 5],
  [{}, 0],
])('a link with %o plays %i videos before the login, and pays nothing', async (query, count) => {
  const { host, sent, wait } = await startInside('oppo', { ...openedWith(query), watches: true });
  await wait();
  const videos = host.ads.filter((ad) => ad.madeBy === 'createRewardedVideoAd');
  // Summed over all video units, because one unit can be shown several times.
  expect(videos.reduce((sum, video) => sum + video.timesShown, 0)).toBe(count);
  // Neither a request nor an end is reported, which sets these videos apart from those that bring
  // a reward.
  expect(sent.filter(({ body }) => body.action === 'request' || body.action === 'playEnd')).toEqual([]);
});

test('a host that forgets the end of such a video plays no other, and the game gets its ads all the same', async () => {
  const { host, wait } = await startInside('oppo', openedWith({ l: '2' }));
  // Nobody ends the first video here. Once the longest time is over the start goes on, and the
  // second of the two videos is skipped.
  await wait(LONGEST_VIDEO_MS);
  expect(host.ads[0]!.timesShown).toBe(1);
  // What asks for it comes over the network, which the clock knows nothing of.
  await vi.waitFor(() => expect(state.onlineData).toBeDefined(), { timeout: 10_000 });
});

// What counts is whether the value is empty, not what it says: '0' promotes, '' does not.
test.each([
  [{ a: '1' }, true],
  [{ isAduser: '0' }, true],
  [{ b: '1' }, true],
  [{ a: '' }, false],
])('a link with %o: promoted %s, from then on', async (query, promoted) => {
  await startInside('oppo', openedWith(query));
  expect(SdkUser.isPromoteUser()).toBe(promoted);
  // Wipes the status, so that the next check has to find the answer again by itself.
  SdkUser.resetUser();
  state.sdk.checkPromoteUser();
  expect(SdkUser.isPromoteUser()).toBe(promoted);
});

test('a template stands in while an interstitial is on the screen, and once they were hidden', async () => {
  const { host, wait } = await startInside('oppo');
  const show = async () => {
    // Not awaited yet: `wait` has to move the faked time on first.
    const shown = SdkManager.showSysSpot();
    await wait();
    expect(await shown).toBe(true);
  };
  await show();
  await show();
  // The first request got the interstitial; the second came while it was still up and got the
  // template.
  expect(host.seen('createInterstitialAd')).toHaveLength(1);
  expect(host.seen('createCustomAd')).toHaveLength(1);
  // As before each automatic interstitial.
  SdkManager.hideSpot();
  await wait();
  expect([...host.seen('createInterstitialAd'), ...host.seen('createCustomAd')]).toEqual([]);
  await show();
  // Hiding has ended the interstitials for good, so only a template is left to show.
  expect([host.seen('createInterstitialAd').length, host.seen('createCustomAd').length]).toEqual([0, 1]);
  // Brings new interstitials, and the next request gets one again.
  SdkManager.setOnlineData();
  await show();
  expect(host.seen('createInterstitialAd')).toHaveLength(1);
});

test('the banner is back when the node of the box in its place goes, not yet when the player closes the box', async () => {
  const { host, wait } = await startInside('oppo');
  const node = stage.addChild(new Node2D());
  void state.sdk.showMoreGameBanner(node);
  await wait();
  // Closing the box leaves its node on the stage, and the place still belongs to it.
  host.seen('createGameBannerAd')[0]!.end('close');
  await wait();
  expect(host.seen('createBannerAd')).toHaveLength(0);
  node.destroy();
  await wait();
  expect(host.seen('createBannerAd')).toHaveLength(1);
});

const portrait = { screenWidth: 360, screenHeight: 780 };
const landscape = { screenWidth: 780, screenHeight: 360 };
// The width is 80% of the shorter side: 0.8 * 360 = 288, centred by (360 - 288) / 2 = 36 or (780 -
// 288) / 2 = 246. The tops fit a height of 245.25: (780 - 245.25) / 2 = 267.375 in the middle, 780
// - 245.25 = 534.75 at the bottom for -1. A scale of 0 counts as none.
test.each([
  [portrait, {}, { width: 288, left: 36, top: 267.375 }],
  [portrait, { tempADScale: 0, tempADTop: -1 }, { width: 288, left: 36, top: 534.75 }],
  [portrait, { tempADTop: 100 }, { width: 288, left: 36, top: 100 }],
  [landscape, {}, { width: 288, left: 246, top: 57.375 }],
])('on a screen of %o, a template with %o stands at %o', (screen, settings, place) => {
  expect(templateStyle(screen, settings)).toEqual(place);
});
