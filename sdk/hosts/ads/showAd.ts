import { adTrackPust } from '../../core/report/facade.ts';
import { type AdUnit, nameOf, type Ready, shows, succeeds } from './AdUnit.ts';
import { say } from './words.ts';

/** Brings an ad to the screen and tells whether it came. */
export async function bring(ad: AdUnit, ready?: Ready): Promise<boolean> {
  return (!ready || (await succeeds(() => ready(ad)))) && shows(ad);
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
  say(nameOf(ad), 'request', id);
  const shown = await bring(ad, ready);
  if (shown) adTrackPust('show', kind, id);
  return shown;
}
