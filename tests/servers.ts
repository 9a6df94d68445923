import { openSites } from '../tools/browser/sites.ts';

/** Serves the app while the journeys last, and tells them where. */
export default async function serve(): Promise<() => Promise<void>> {
  const sites = await openSites();
  process.env.APP_DEV = sites.dev;
  process.env.APP_BUILT = sites.built;
  return sites.close;
}
