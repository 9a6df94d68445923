import { adTrackPust } from '../../core/report/facade.ts';
import { type AdUnit, type Ready, succeeds } from './AdUnit.ts';

/** Brings an ad to the screen and tells whether it came. */
export function bring(ad: AdUnit, ready?: Ready): Promise<boolean> {
  return succeeds(async () => {
    if (ready) await ready(ad);
    await ad.show();
  });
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
