import { sound } from '../../../engine/sound/sound.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { VIDEO_BEGINS, VIDEO_ENDED } from '../../../shell/contract.ts';
import { SdkAD } from '../../ads/SdkAD.ts';
import { logInfo } from '../log.ts';
import { page } from '../page.ts';
import { SdkCache } from '../store/SdkCache.ts';
import { isYes } from './isYes.ts';

/** Whose pause it is: the game's own stays as it was. */
const PHONE = 'phone';

/**
 * The entry that says, for all games and over visits, that this phone tells of each video's begin. There, an advert
 * isn't taken for the video that is still on its way.
 */
const TELLS_BEGIN = 'sdk_tells_begin';

/** What the phone tells of a reward video. */
interface VideoNews {
  begins(): void;
  ended(watched: boolean): void;
}

/** Puts the functions on the page that the phone calls. */
export function answerPhone(video: VideoNews): void {
  logInfo('h5-设置全局函数');
  page.cpp_Calljs = (type, yes) => {
    logInfo(`=====morvik_oc_Calljs===================${type}  ${yes}`);
    if (Number(type) === VIDEO_BEGINS) {
      SdkAD.waitForVideo();
      SdkCache.setItem(undefined, true, TELLS_BEGIN);
      video.begins();
    }
    if (Number(type) === VIDEO_ENDED) {
      // Not every phone says that it shows the game again.
      goOn();
      video.ended(isYes(yes));
    }
  };
  page.morvik_cpp_Calljs_setMusic = (play) => {
    if (isYes(play)) {
      goOn();
      SdkAD.giveBackSoon();
    } else {
      clock.pause(PHONE);
      sound.pause();
      // Not every phone says that a video begins. Who comes back from it must not press before its reward is there.
      SdkAD.waitForVideo();
      if (!SdkCache.getItem(undefined, false, TELLS_BEGIN)) video.begins();
    }
  };
}

function goOn(): void {
  clock.resume(PHONE);
  sound.resume();
}
