import { SdkCache } from '../store/SdkCache.ts';

/** The package that the game came in, as records name it. No host sets it yet. */
export function bundle(): { bundleId: number; bundleName: string } {
  return { bundleId: SdkCache.getItem('bundleId', 0), bundleName: SdkCache.getItem('bundleName', '') };
}
