import type { PartPath } from '../../../../engine/flat/names.ts';
import type { Panel } from '../../../../engine/flat/Panel.ts';
import { SdkMsg } from '../../host/SdkMsg.ts';
import { Global } from '../../save/Global.ts';
import type { HostResult } from './HostResult.ts';

/** How the two results differ. */
export interface HostParts {
  /** The button that leads away without a further reward. */
  leave: PartPath;
  /** Tells how sharing went. */
  note: PartPath;
  /** Milliseconds after which the older interstitial comes, if the older way to hosts is on or on that host. */
  interstitial: { after: number; on?: string };
  /** The hosts that lead to more games from here. */
  moreGames: string[];
}

/** What a result offers on hosts of their own. Inside the app there is nothing of it, and nothing is fetched. */
export function hostResult(view: Panel, parts: HostParts): Promise<HostResult> | undefined {
  if (SdkMsg.Instance.platform === 'pc' && !Global.isSdk) return undefined;
  return import('./HostResult.ts').then(({ HostResult }) => new HostResult(view, parts));
}
