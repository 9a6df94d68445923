import { gSdk } from '../../../../common/adapter/Platform.ts';
import { ScreenScript } from '../../../../common/screens/ScreenScript.ts';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import { storage } from '../../../../engine/storage.ts';
import { showAtHome } from './banner.ts';
import { bringPart, tellHost } from './parts.ts';

/** "1" once the game stands on the phone's desktop. */
const ON_DESKTOP = 'dressup_on_desktop';

/** A level is set up, and the home view is seen. */
export function dressHome(home: Node2D): void {
  showAtHome(true);
  if (gSdk.isOP || gSdk.isVV) void offerDesktop(home);
}

/** A run begins or ends. One host records each, for players who want to show it. */
export function dressRun(isOn: boolean): void {
  showAtHome(false);
  if (gSdk.isTT) tellHost(() => (isOn ? gSdk.sdk.startRecord() : gSdk.sdk.stopRecording()));
}

const offered = new WeakSet<Node2D>();

/** Two hosts can put the game on the phone's desktop: the player finds a key for that until it is there. */
async function offerDesktop(home: Node2D): Promise<void> {
  if (offered.has(home) || storage.get(ON_DESKTOP)) return;
  offered.add(home);
  const offer = await bringPart('desktop', home);
  if (!offer) {
    offered.delete(home);
    return;
  }
  offer.part('btnDesktop', Node2D).onTap(null, () => {
    ScreenScript.click();
    const stands = () => {
      storage.set(ON_DESKTOP, '1');
      offer.destroy();
    };
    tellHost(() => gSdk.sdk.installShortcut(stands));
  });
}
