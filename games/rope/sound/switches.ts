import type { Switches } from '../../../common/sound/hallSwitches.ts';
import { SetDataProxy } from '../save/SetDataProxy.ts';

const { instance } = SetDataProxy;

/** The player's switches by the names that the hall has for them. Setting one keeps it. */
export const switches: Switches = {
  get music() {
    return instance.data.ifOpenMusic;
  },
  set music(on) {
    instance.data.ifOpenMusic = on;
  },
  get sound() {
    return instance.data.ifOpenSound;
  },
  set sound(on) {
    instance.data.ifOpenSound = on;
  },
  get vibrate() {
    return instance.data.ifOpenVibration;
  },
  set vibrate(on) {
    instance.data.ifOpenVibration = on;
  },
};
