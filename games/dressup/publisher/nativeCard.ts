import { gSdk } from '../../../common/adapter/Platform.ts';
import { openUnasked } from './openUnasked.ts';

export const NATIVE_CARD = 'commonUI/NativeAdDialog.scene';

/** Shows an ad on a card of the game's own, where the host has one. Nobody waits for it. */
export function showVivonative(): void {
  if (gSdk.sdk.getNativeData()) void openUnasked(NATIVE_CARD);
}
