import { SdkCache } from '../../core/store/SdkCache.ts';
import { SdkUser } from '../../core/user/SdkUser.ts';

/** Whoever has once come through a campaign counts as such from then on, on this device. */
export function keepPromoted(key: string, cameByCampaign: boolean): void {
  if (cameByCampaign) SdkCache.setItem(key, 1);
  if (SdkCache.getItem<number>(key, 0) === 1) SdkUser.setPromote();
}

/** Users who came through a campaign are normal ones again when they come by themselves. */
export function resetPromoted(): void {
  if (SdkUser.isPromoteUser()) SdkUser.resetUser();
}
