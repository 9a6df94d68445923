import type { Switches } from '../../../common/sound/hallSwitches.ts';
import { AudioManager, AudioSetting } from './AudioManager.ts';

type Switch = 'Music_Mute' | 'Sound_Mute' | 'Vibrator';

const read = (name: Switch) => AudioManager.inst.getState(AudioSetting[name]) === 1;

function turn(name: Switch, on: boolean): void {
  if (read(name) !== on) AudioManager.inst.update(AudioSetting[name]);
}

/** The player's switches, as the hall's settings have them. */
export const switches: Switches = {
  get music() {
    return !read('Music_Mute');
  },
  set music(on) {
    turn('Music_Mute', !on);
  },
  get sound() {
    return !read('Sound_Mute');
  },
  set sound(on) {
    turn('Sound_Mute', !on);
  },
  get vibrate() {
    return read('Vibrator');
  },
  set vibrate(on) {
    turn('Vibrator', on);
  },
};
