import { customGeEvent, tellKit } from '../../core/report/events.ts';

/** The kit counts an ad when it has been on the screen for a moment. */
const AD_SEEN_AFTER_MS = 2000;

export function tellKitOfAd(): void {
  setTimeout(() => tellKit((kit) => kit.adShow?.()), AD_SEEN_AFTER_MS);
}

/** A reward video was watched to its end; one host also counts when it begins. */
export function tellKitOfVideo(): void {
  customGeEvent('TestDyAd_6', {});
}
