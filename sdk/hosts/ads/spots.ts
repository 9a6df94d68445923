import type { MiniGameHost } from '../MiniGameHost.ts';
import type { AdEvents, AdUnit, Ready } from './AdUnit.ts';
import { FreshAds } from './FreshAds.ts';
import { idsOf, makeUnits, type Units } from './units.ts';

// Interstitials ("spots") come in two ways.

const NAME = '插屏';

/** For hosts where each request gets a new one. */
export function freshSpots(
  platform: MiniGameHost,
  ways: { name?: string; ready?: Ready; events?: (spot: AdUnit) => AdEvents } = {},
): FreshAds {
  const make = (adUnitId: string) => platform.host.createInterstitialAd?.({ adUnitId });
  return new FreshAds({ kind: 'spot', name: NAME, make, ...ways });
}

/** For hosts where there is one for each id, and it can be shown again and again. */
export function keptSpots(
  platform: MiniGameHost,
  events?: (spot: AdUnit, adUnitId: string) => AdEvents,
): Units {
  const make = (adUnitId: string) => platform.host.createInterstitialAd?.({ adUnitId });
  return makeUnits(NAME, idsOf(platform.ptAdConfig, 'spoid'), make, events);
}
