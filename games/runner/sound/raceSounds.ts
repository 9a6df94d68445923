import { climb, vary } from '../../../engine/sound/pitch.ts';
import { race } from '../race/Race.ts';
import { AudioController } from './AudioController.ts';
import { SoundFile, Vibrations } from './files.ts';

/** What is heard when the player does something. */
const SOUNDS = {
  boosted: SoundFile.spead,
  jumped: SoundFile.jump,
  landed: SoundFile.land,
  splashed: SoundFile.splash,
} as const;

/** Whoever passes one rival after the other, each within so many milliseconds, hears it. */
const RUN_OF_LUCK = 8000;

/** Lets music, sounds and vibration follow the race. */
export function soundRace(): void {
  const audio = () => AudioController.instance;
  vary([SoundFile.land, SoundFile.splash]);
  climb(SoundFile.overtake, RUN_OF_LUCK);
  race.on('built', null, () => audio().playBgMusic(race.isDaily ? SoundFile.richang : SoundFile.putong));
  race.on('boosted', null, () => audio().vibration(Vibrations.shortVibration));
  for (const deed of Object.keys(SOUNDS) as (keyof typeof SOUNDS)[])
    race.on(deed, null, () => audio().playSound(SOUNDS[deed]));
  race.on('place', null, (now, before) => {
    if (race.isOn && now < before) audio().playSound(SoundFile.overtake);
  });
  race.on('finished', null, () => audio().vibration(Vibrations.longVibration));
}
