import { within } from '../../core/hall/within.ts';
import { adTrackPust } from '../../core/report/facade.ts';
import { type AdUnit, type Ready, succeeds } from './AdUnit.ts';

/** An ad that isn't there after this time counts as none. */
export const LONGEST_WAIT_MS = 10_000;

/** Brings an ad to the screen and tells whether it came. */
export async function bring(ad: AdUnit, ready?: Ready): Promise<boolean> {
  const showing = succeeds(async () => {
    if (ready) await ready(ad);
    await ad.show();
  });
  return (await within(LONGEST_WAIT_MS, showing)) ?? false;
}

/** The same with reports of request and success, under the kind of ad. */
export async function showAd(
  kind: string,
  id: string,
  ad: AdUnit | undefined,
  ready?: Ready,
): Promise<boolean> {
  if (!id || !ad) return false;
  adTrackPust('request', kind, id);
  const shown = await bring(ad, ready);
  if (shown) adTrackPust('show', kind, id);
  return shown;
}
