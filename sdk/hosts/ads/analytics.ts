import { analytics, customGeEvent } from '../../core/report/events.ts';
import { state } from '../../core/state.ts';

/** The kit counts an ad when it has been on the screen for a moment. */
const AD_SEEN_AFTER_MS = 2000;

export function tellKitOfAd(): void {
  setTimeout(() => {
    if (state.geOpen) analytics()?.adShow?.();
  }, AD_SEEN_AFTER_MS);
}

/** A reward video was watched to its end. */
export function tellKitOfEnd(): void {
  customGeEvent('TestDyAd_6', {});
}
