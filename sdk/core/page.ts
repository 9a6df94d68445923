import type { TavoSdk } from './TavoSdk.ts';

type Answered = (answer: unknown) => void;

/** The runtime of the bridge to the phone. Each call names an action of the plugin `Device`. */
export interface PhoneBridge {
  call(service: string, action: string, args: unknown[], success: Answered, error: Answered): void;
}

/** Functions that the bridge script puts on the page. Each may be missing: then that service is off. */
export interface BridgeFunctions {
  /** A switch of the phone, at once, as decimal text; "1" is on. */
  getValue2?(key: string): string;
  /** JSON text of `HostHeader`. */
  getHeader?(): string | Promise<string>;
  /** Hands JSON text with the online record in `data` to the callback before its own result settles. */
  getLoginData?(callback: (text: string) => void): unknown;
  /** Hands JSON text of `AudioInfo` to the callback. */
  getStatusInfo?(callback: (text: string) => void): void;
  updateStatusInfo?(text: string): void;
  /** Plays a reward video; the phone answers through `cpp_Calljs`. */
  showReward?(): void;
  showBanner?(): void;
  hideBanner?(): void;
  showPauseSpot?(): void;
  showResultSpot?(): void;
  vibrate?(ms: number): void;
  h5back?(): void;
}

/** Functions that the SDK puts on the page for the phone's native side. */
export interface NativeCalls {
  /** Type 2200 tells how the reward video ended, 2300 that it has begun. */
  cpp_Calljs?(type: number | string, yes?: unknown): void;
  /** Pauses the game while the phone shows something over it. */
  morvik_cpp_Calljs_setMusic?(play: boolean): void;
}

/** What a host's ad configuration may hold; the adapters read their own fields beside these. */
export interface HostAds {
  /** Ad units: reward videos, interstitials, templates, banners. */
  awardid?: string[];
  spoid?: string[];
  template?: string[];
  bid?: string[];
  nativeid?: string[];
  protocoltype?: string | number;
  ageAppropriate?: number;
  /** The software registration: number, owner, minimum age. */
  ISBN?: string;
  ISBN_COM?: string;
  AGE?: string;
  qqShareTitle?: string;
  qqShareImageUrl?: string;
  geAccessToken?: string;
  [field: string]: unknown;
}

/** The page as the SDK sees it: the browser's window with what phone, hosts and settings put there. */
export type Page = Pick<Window, 'document' | 'location' | 'navigator' | 'localStorage' | 'getSelection'> &
  Pick<typeof globalThis, 'fetch'> &
  BridgeFunctions &
  NativeCalls & {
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
