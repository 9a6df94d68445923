import { keptSwitches } from '../../../common/sound/keptSwitches.ts';
import { SetDataProxy } from '../save/SetDataProxy.ts';
import { AudioProxy } from './AudioProxy.ts';

const { instance } = SetDataProxy;

/** The player's switches by the names that the hall has for them. Setting one keeps it, and music heeds its own at once. */
export const switches = keptSwitches(
  { music: 'ifOpenMusic', sound: 'ifOpenSound', vibrate: 'ifOpenVibration' } as const,
  (name) => instance.data[name],
  (name, on) => {
    instance.data[name] = on;
    if (name !== 'ifOpenMusic') return;
    if (on) AudioProxy.instance.BGMGoOn();
    else AudioProxy.instance.stopBGM();
  },
);
