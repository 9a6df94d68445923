import { keptSwitches } from '../../../common/sound/keptSwitches.ts';
import { AudioManager, AudioSetting } from './AudioManager.ts';

/** Two of the record's switches silence something. */
const SILENCES = { Music_Mute: true, Sound_Mute: true, Vibrator: false };
type Switch = keyof typeof SILENCES;

const isOn = (name: Switch) => (AudioManager.inst.getState(AudioSetting[name]) === 1) !== SILENCES[name];

/** The player's switches, as the hall's settings have them. */
export const switches = keptSwitches<Switch>(
  { music: 'Music_Mute', sound: 'Sound_Mute', vibrate: 'Vibrator' },
  isOn,
  (name) => AudioManager.inst.update(AudioSetting[name]),
);
