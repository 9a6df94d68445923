import type { HostAds } from '../../sdkConfig/HostAds.ts';
import type { BridgeFunctions, NativeCalls, PhoneBridge } from '../../shell/contract.ts';
import type { TavoSdk } from './TavoSdk.ts';

/** The page as the SDK sees it: the browser's window with what phone, hosts and settings put there. */
export type Page = Pick<Window, 'document' | 'location' | 'navigator' | 'localStorage' | 'getSelection'> &
  Pick<typeof globalThis, 'fetch'> &
  // Each may be missing: then that service is off.
  Partial<BridgeFunctions> &
  Partial<NativeCalls> & {
    phoneBridge?: Partial<PhoneBridge>;
    tavoSdk?: TavoSdk;
    tavoAd?: Record<string, HostAds | undefined>;
    /** Globals of foreign hosts and of the games' settings for them. */
    [name: string]: unknown;
  };

/** The one door to the page's globals. */
export let page = globalThis as unknown as Page;

/** Puts another page in its place, for a test. */
export function usePage(other: Page): void {
  page = other;
}
