import type { Switches } from './hallSwitches.ts';

/** The player's switches, as they lie in a game's record under names of its own. `turn` hears of changes only. */
export function keptSwitches<Name>(
  names: Readonly<Record<keyof Switches, Name>>,
  isOn: (name: Name) => boolean,
  turn: (name: Name, on: boolean) => void,
): Switches {
  const { music, sound, vibrate } = names;
  // The hall repeats what is known. Music that plays already must not begin again for it.
  const set = (name: Name, on: boolean) => isOn(name) !== on && turn(name, on);
  return {
    get music() {
      return isOn(music);
    },
    set music(on) {
      set(music, on);
    },
    get sound() {
      return isOn(sound);
    },
    set sound(on) {
      set(sound, on);
    },
    get vibrate() {
      return isOn(vibrate);
    },
    set vibrate(on) {
      set(vibrate, on);
    },
  };
}
