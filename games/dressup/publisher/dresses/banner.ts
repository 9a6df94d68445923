import { gSdk } from '../../../../common/adapter/Platform.ts';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { tellHost, whenGone } from './parts.ts';

// Banners belong to the home view, those of the publisher and those of the SDK. A run needs the room, and so do ads in
// their place and boxes that fill a short phone.

let isHome = false;
let covers = 0;
/** The game has asked the SDK for its banner when it began; it has to come again only after it was hidden. */
let isSdkHidden = false;

export function showAtHome(isThere: boolean): void {
  isHome = isThere;
  update();
}

/** Keeps the banner away for as long as something is seen. */
export function coverBanner(screen: Node2D): void {
  covers++;
  update();
  whenGone(screen, () => {
    covers--;
    update();
  });
}

function update(): void {
  const isFree = isHome && covers === 0;
  tellHost(() => (isFree ? gSdk.sdk.showBanner() : gSdk.sdk.hideBanner()));
  if (isFree !== isSdkHidden) return;
  isSdkHidden = !isFree;
  if (isFree) globalThis.tavoSdk?.showBanner();
  else globalThis.tavoSdk?.hideBanner();
}
