import type { Switches } from './hallSwitches.ts';

/** The player's switches, as they lie in a game's record under names of its own. */
export function keptSwitches<Name>(
  names: Readonly<Record<keyof Switches, Name>>,
  isOn: (name: Name) => boolean,
  turn: (name: Name, on: boolean) => void,
): Switches {
  const { music, sound, vibrate } = names;
  return {
    get music() {
      return isOn(music);
    },
    set music(on) {
      turn(music, on);
    },
    get sound() {
      return isOn(sound);
    },
    set sound(on) {
      turn(sound, on);
    },
    get vibrate() {
      return isOn(vibrate);
    },
    set vibrate(on) {
      turn(vibrate, on);
    },
  };
}
