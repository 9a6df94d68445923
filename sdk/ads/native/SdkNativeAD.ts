import { getScript } from '../../../engine/script/life.ts';
import { makePrefab } from '../../core/services/prefabs.ts';
import { state } from '../../core/state.ts';
import { ABOVE_ALL } from '../../core/toast.ts';
import { NativeSpot } from './NativeSpot.ts';

/** Makes the view in which the game draws an interstitial from what the host delivers. */
export class SdkNativeAD {
  /** A new view over the game; nothing if its prefab is missing. */
  static async getSpot(): Promise<NativeSpot | undefined> {
    const view = await makePrefab('sdkPref/native/NativeSpot.json');
    if (!view) return undefined;
    view.zIndex = ABOVE_ALL;
    state.sdkRoot.addChild(view);
    return getScript(view, NativeSpot);
  }
}
