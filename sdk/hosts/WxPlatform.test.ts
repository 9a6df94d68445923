/*
 * Runs the WeChat adapter against a fake host and checks interstitials, the templates that replace
 * them, and where template banners and icons stand. Units on the screen are found through
 * host.seen, by the host function that made them, and tests compare their ids and places.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Node2D } from '../../engine/flat/Node2D.ts';
import { stage } from '../../engine/stage/stage.ts';
import { state } from '../core/state.ts';
import { finish, startInside } from './testing/startInside.ts';
import type { WxPlatform } from './WxPlatform.ts';

beforeEach(() => void vi.useFakeTimers());
afterEach(finish);

test('a template stands in for an interstitial that does not come, and never more than ten wait', async () => {
  // A host that makes no interstitial forces every request onto a template.
  const { host, wait } = await startInside('wx', { runtime: { createInterstitialAd: () => undefined } });
  // Twelve requests go past the limit of ten, and the count is taken after each.
  for (let request = 0; request < 12; request++) {
    const shown = state.sdk.showSysSpot();
    // Time has to move on before the answer is awaited, since faked timers don't run by
    // themselves.
    await wait();
    expect(await shown).toBe(true);
    expect(
      host.ads.filter((ad) => ad.madeBy === 'createCustomAd' && !ad.destroyed).length,
    ).toBeLessThanOrEqual(10);
  }
});

test('there is one interstitial at a time, however often and however late', async () => {
  const { host, wait } = await startInside('wx', { manner: 'late' });
  // Both kinds are counted together, because a late interstitial and its template could otherwise
  // be up at once.
  const shown = () => [...host.seen('createInterstitialAd'), ...host.seen('createCustomAd')].length;
  void state.sdk.showSysSpot();
  void state.sdk.showSysSpot();
  // Loading and showing take longer together than anybody waits.
  await wait(30_000);
  expect(shown()).toBe(1);
});

// Without a position, the banner stands at the top. Top and bottom share one unit and differ only
// in top, 0 against 694; the sides share another and differ only in left.
test.each([
  [undefined, 'custom21', { left: 20, top: 0 }],
  ['bottom', 'custom21', { left: 20, top: 694 }],
  ['left', 'custom31', { left: 0, top: 195 }],
  ['right', 'custom31', { left: 328, top: 195 }],
] as const)('a template banner at %s', async (position, id, place) => {
  const { host, wait } = await startInside('wx');
  const sdk = state.sdk as WxPlatform;
  sdk.showTemplateBanner(position);
  await wait();
  const [banner] = host.seen('createCustomAd');
  expect(banner).toMatchObject({ id, style: place });
  sdk.hideTemplateBanner();
  expect(banner!.seen).toBe(false);
});

test('an icon stands as far from the middle as its node says, and stays until its owner ends it', async () => {
  const { host, wait } = await startInside('wx');
  const node = stage.addChild(new Node2D());
  // A quarter of the stage's width to the left of the middle, at middle height.
  node.position.set(-stage.width / 4, 0);
  const sdk = state.sdk as WxPlatform;
  const icon = sdk.showTemplateIcon(node);
  await wait();
  // Hiding icons in general must leave this one alone; it belongs to whoever got it from
  // showTemplateIcon.
  sdk.hideTemplateIcon();
  expect(host.seen('createCustomAd')).toEqual([icon]);
  expect(icon!.style).toEqual({ left: 100, top: 400 });
  // They take no turns.
  expect(sdk.showTemplateIcon(node)).toMatchObject({ id: 'custom41' });
});
