import { AudioManager } from '../sound/AudioManager.ts';

/** Where lists of other games can stand. */
export enum CustomAdScene {
  SCENE_START,
  SCENE_GAME,
  SCENE_RESULT,
  SCENE_CRAZYTAP,
  SCENE_FULLSCREEN,
}

const NOWHERE = { ads1: -1, ads2: -1, ads3: -1, ads4: -1, ads5: -1 };
const PLACES: Partial<Record<CustomAdScene, Partial<typeof NOWHERE>>> = {
  [CustomAdScene.SCENE_START]: { ads5: 4 },
  [CustomAdScene.SCENE_RESULT]: { ads1: 7 },
  [CustomAdScene.SCENE_CRAZYTAP]: { ads1: 5 },
  [CustomAdScene.SCENE_FULLSCREEN]: { ads1: 6 },
};

/** Stands in for videos on hosts that have none: whoever asks gets the reward at once. */
export class VideoHelper {
  private static ins: VideoHelper | undefined;

  static get Ins(): VideoHelper {
    VideoHelper.ins ??= new VideoHelper();
    return VideoHelper.ins;
  }

  /** `_request` is what a video would be announced with. */
  playVideo(_request = '请观看完整视频！', success?: () => void, caller?: object): void {
    AudioManager.inst.stopMusic();
    success?.call(caller);
  }

  // Pledged: hosts with videos and lists of other games fill these.
  playVideoEx(): void {}
  showCustomAd(): void {}
  hideCustomAd(): void {}

  /** Which list of other games stands at each place of a screen; -1 for none. Pledged. */
  getCustomAdPosIndex(scene: CustomAdScene): typeof NOWHERE {
    return { ...NOWHERE, ...PLACES[scene] };
  }
}
