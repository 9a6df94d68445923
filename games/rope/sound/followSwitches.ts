import { followHall, heedSwitches } from '../../../common/sound/hallSwitches.ts';
import { AudioProxy } from './AudioProxy.ts';
import { switches } from './switches.ts';

/** Goes by the player's switches, and by the hall's as soon as that tells them. */
export function followSwitches(told?: () => void): void {
  heedSwitches(switches);
  const hadMusic = switches.music;
  followHall(switches, () => {
    // Music that was refused while its switch was off has never begun.
    if (!hadMusic && switches.music) AudioProxy.instance.BGMGoOn();
    told?.();
  });
}
