import { sound } from '../../../engine/sound/sound.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { SdkAD } from '../../ads/SdkAD.ts';
import { VideoAdState } from '../constants.ts';
import { logInfo } from '../log.ts';
import { page } from '../page.ts';
import { state } from '../state.ts';

/** What the phone tells about a reward video. */
const VIDEO_ENDED = 2200;
const VIDEO_BEGINS = 2300;
/** Whose pause it is: the game's own stays as it was. */
const PHONE = 'phone';

/** Puts the functions on the page that the phone calls. */
export function answerPhone(): void {
  logInfo('h5-设置全局函数');
  page.cpp_Calljs = (type, yes) => {
    logInfo(`=====morvik_oc_Calljs===================${type}  ${yes}`);
    if (Number(type) === VIDEO_BEGINS) SdkAD.waitForVideo();
    if (Number(type) === VIDEO_ENDED) {
      state.sdk.videoResolver(yes ? VideoAdState.complete : VideoAdState.uncomplete);
    }
  };
  page.morvik_cpp_Calljs_setMusic = (play) => {
    if (play) {
      clock.resume(PHONE);
      sound.resume();
    } else {
      clock.pause(PHONE);
      sound.pause();
    }
  };
}
