import { followHall, heedSwitches } from '../../../common/sound/hallSwitches.ts';
import { switches } from './switches.ts';

/** Goes by the player's switches, and by the hall's as soon as that tells them. */
export function followSwitches(told?: () => void): void {
  heedSwitches(switches);
  followHall(switches, told);
}
