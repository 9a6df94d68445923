import { page } from '../../core/page.ts';

/** A partner who wants to hear what players do whom the partner's campaigns have brought. */
export interface Attribution {
  reportActive(player: { openId: string }): void;
  reportAd(video: { adUnitId: string; isEnded?: boolean; count?: number }): void;
  reportAdBanner(ad: { adUnitId: string }): void;
  reportAdInterstitial(ad: { adUnitId: string }): void;
}

type AttributionKit = new (settings: { appKey: string; debug: boolean }) => Attribution;

/** Starts the partner's kit, if it is on the page and the game's settings have a key for it. */
export function startAttribution(): Attribution | undefined {
  const { PlkSdk, PLK_APP_KEY, PLK_DEBUG } = page;
  if (!PlkSdk) return undefined;
  if (PLK_APP_KEY)
    return new (PlkSdk as AttributionKit)({ appKey: String(PLK_APP_KEY), debug: Boolean(PLK_DEBUG) });
  console.log('[PLKSDK]:PLK_APP_KEY is null');
  return undefined;
}
