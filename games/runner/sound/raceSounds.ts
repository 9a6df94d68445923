import { climb, vary } from '../../../engine/sound/pitch.ts';
import { race } from '../race/Race.ts';
import { AudioController } from './AudioController.ts';
import { SoundFile, soundFile, Vibrations } from './files.ts';

/** What is heard when the player does something. */
const SOUNDS = {
  boosted: SoundFile.spead,
  jumped: soundFile('jump'),
  landed: soundFile('land'),
  sank: soundFile('puff'),
  splashed: soundFile('splash'),
};

/** Boosts, rivals who are passed, and coins that follow each other within so many milliseconds sound higher each time. */
const IN_A_ROW = { boosts: 3000, rivals: 8000, coins: 300 };

/** Lets music, sounds and vibration follow the race. */
export function soundRace(): void {
  const audio = () => AudioController.instance;
  vary([soundFile('land'), soundFile('puff'), soundFile('splash')]);
  climb(SoundFile.spead, IN_A_ROW.boosts);
  climb(soundFile('overtake'), IN_A_ROW.rivals);
  climb(soundFile('coin'), IN_A_ROW.coins);
  race.on('built', null, () => audio().playBgMusic(race.isDaily ? SoundFile.richang : SoundFile.putong));
  race.on('boosted', null, () => audio().vibration(Vibrations.shortVibration));
  for (const deed of Object.keys(SOUNDS) as (keyof typeof SOUNDS)[])
    race.on(deed, null, () => audio().playSound(SOUNDS[deed]));
  race.on('place', null, (now, before) => {
    if (race.isOn && now < before) audio().playSound(soundFile('overtake'));
  });
  race.on('finished', null, () => audio().vibration(Vibrations.longVibration));
}
