import { type HostName, VideoAdState } from '../constants.ts';
import { PlatformBase } from '../host/PlatformBase.ts';

/** Answers in a foreign host's name until its own adapter has come. */
export const standInFor = (host: HostName) =>
  class extends PlatformBase {
    override ptName: string = host;
    // On a plain page every video counts as watched; here there is just none yet.
    override showRewardedVideoAd(): void {
      this.videoResolver(VideoAdState.error);
    }
    // What was never seen must not hold back the first real one.
    override async showSysSpot(): Promise<boolean> {
      return false;
    }
    override showTemplateSpot = this.showSysSpot;
    override showNativeSpot = this.showSysSpot;
    // A banner that is wanted by then comes with the host's own adapter.
    override showBanner(): void {
      this.hasBanner = true;
    }
    override hideBanner(): void {
      this.hasBanner = false;
    }
  };
