import { SetDataProxy } from '../save/SetDataProxy.ts';
import { InstanceT } from '../tool/InstanceT.ts';

/** Lets the phone tremble, unless the player has switched it off. */
@InstanceT.DecorateInstance
export class VibrabeProxy {
  static readonly instance: VibrabeProxy;

  vibrate(isLong = true): void {
    if (!SetDataProxy.instance.data.ifOpenVibration) return;
    if (isLong) globalThis.tavoSdk?.vibrateLong();
    else globalThis.tavoSdk?.vibrateShort();
  }

  /** Patterns are not given to the phone. Pledged. */
  originalVibration(_pattern: unknown): void {}
}
