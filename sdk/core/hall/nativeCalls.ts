import { sound } from '../../../engine/sound/sound.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { VIDEO_BEGINS, VIDEO_ENDED } from '../../../shell/contract.ts';
import { logInfo } from '../log.ts';
import { page } from '../page.ts';

/** Whose pause it is: the game's own stays as it was. */
const PHONE = 'phone';

/** What the phone tells of the reward video that was asked for. */
export interface VideoNews {
  begins(): void;
  /** The phone shows something over the game. */
  gameStands(): void;
  /** The phone has given the game back, whether or not it tells an end. */
  gameGoesOn(): void;
  ended(watched: boolean): void;
}

/** Puts the functions on the page that the phone calls. */
export function answerPhone(video: VideoNews): void {
  logInfo('h5-设置全局函数');
  page.cpp_Calljs = (type, yes) => {
    logInfo(`=====morvik_oc_Calljs===================${type}  ${yes}`);
    if (Number(type) === VIDEO_BEGINS) video.begins();
    if (Number(type) === VIDEO_ENDED) video.ended(isYes(yes));
  };
  page.morvik_cpp_Calljs_setMusic = (play) => {
    if (isYes(play)) {
      clock.resume(PHONE);
      sound.resume();
      video.gameGoesOn();
    } else {
      clock.pause(PHONE);
      sound.pause();
      video.gameStands();
    }
  };
}

/** Some phones send their flags as text. */
function isYes(flag: unknown): boolean {
  return typeof flag === 'string' ? !['', '0', 'false', 'null', 'undefined'].includes(flag) : Boolean(flag);
}
