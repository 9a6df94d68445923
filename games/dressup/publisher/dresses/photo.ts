import { gSdk } from '../../../../common/adapter/Platform.ts';
import type { Dressed } from './index.ts';
import { addShare } from './shareButton.ts';

/** The photo's card. `leave` leads on from it. */
export function dressPhoto(screen: Dressed, leave: () => void): void {
  if (gSdk.isTT) addShare(screen.owner.find('content')!, () => screen.isThere, leave);
}
