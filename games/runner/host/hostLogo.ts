import type { Picture } from '../../../engine/flat/Picture.ts';
import { PlatformFlags } from '../../../sdk/index.ts';

/** Shows the game's logo where it has a place: one host wants to see it, and nobody else fetches it. */
export function showHostLogo(place: Picture | undefined): void {
  if (!place || !(tavoSdk?.isPlatform(PlatformFlags.tt) || tavoSdk?.isTestMode)) return;
  place.skin = 'ui/logo.png';
  place.visible = true;
}
