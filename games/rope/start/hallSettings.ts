import { sound } from '../../../engine/sound/sound.ts';
import { PlatformT } from '../../../sdk/index.ts';
import { SetDataProxy } from '../save/SetDataProxy.ts';
import { AudioProxy } from '../sound/AudioProxy.ts';

/** Lets the engine be as loud as the player's switches say. */
export function heedSwitches(): void {
  const { ifOpenSound, ifOpenMusic } = SetDataProxy.instance.data;
  sound.soundMuted = !ifOpenSound;
  sound.musicMuted = !ifOpenMusic;
}

/** The hall keeps these switches for all games: its word counts, whenever it comes. */
export function takeHallSettings(taken?: () => void): void {
  void PlatformT.geth5Data((settings) => {
    if (!settings) return;
    const { data } = SetDataProxy.instance;
    const hadMusic = data.ifOpenMusic;
    data.ifOpenSound = settings.sound ?? data.ifOpenSound;
    data.ifOpenMusic = settings.music ?? data.ifOpenMusic;
    data.ifOpenVibration = settings.vibrate ?? data.ifOpenVibration;
    heedSwitches();
    // Music that was refused while the switch was off has never begun.
    if (!hadMusic && data.ifOpenMusic) AudioProxy.instance.BGMGoOn();
    taken?.();
  });
}
