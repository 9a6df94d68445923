import { sound } from '../../engine/sound/sound.ts';
import { type AudioInfo, PlatformT } from '../../sdk/index.ts';

/**
 * The three switches that the hall keeps for all its games. Each game has a copy of its own among its records
 * and hands it over as an object whose fields read and write there.
 */
export type Switches = AudioInfo;

/** Lets the engine be as loud as the player's switches say. */
export function heedSwitches({ sound: sounds, music }: Switches): void {
  sound.soundMuted = !sounds;
  sound.musicMuted = !music;
}

/** How often the player has used a switch. */
let uses = 0;

/**
 * Takes over what the hall says, whenever that comes; a switch that it leaves out stays as it is. `taken`
 * runs then. Whoever uses a switch meanwhile knows better than the hall's old value.
 */
export function followHall(own: Switches, taken?: () => void): void {
  const before = uses;
  void PlatformT.geth5Data((settings) => {
    if (!settings || uses !== before) return;
    Object.assign(own, settings);
    heedSwitches(own);
    taken?.();
  });
}

/** Tells the hall what the player has chosen. */
export function tellHall({ music, sound: sounds, vibrate }: Switches): void {
  uses++;
  PlatformT.updateH5Data(music, sounds, vibrate);
}
