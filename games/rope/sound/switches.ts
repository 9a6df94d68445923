import { keptSwitches } from '../../../common/sound/keptSwitches.ts';
import { SetDataProxy } from '../save/SetDataProxy.ts';

const { instance } = SetDataProxy;

/** The player's switches by the names that the hall has for them. Setting one keeps it. */
export const switches = keptSwitches(
  { music: 'ifOpenMusic', sound: 'ifOpenSound', vibrate: 'ifOpenVibration' } as const,
  (name) => instance.data[name],
  (name, on) => {
    instance.data[name] = on;
  },
);
