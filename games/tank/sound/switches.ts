import { followHall, heedSwitches, type Switches, tellHall } from '../../../common/sound/hallSwitches.ts';
import { UserStore } from '../save/UserStore.ts';
import { SoundPlayer } from './SoundPlayer.ts';

type Kept = 'music' | 'sound' | 'shake';

function keep(key: Kept, on: boolean): void {
  UserStore.setUserData(key, on);
  UserStore.saveData();
}

/** The player's switches, as his record has them. */
export const switches: Switches = {
  get music() {
    return UserStore.getUserData('music');
  },
  set music(on) {
    keep('music', on);
  },
  get sound() {
    return UserStore.getUserData('sound');
  },
  set sound(on) {
    keep('sound', on);
  },
  get vibrate() {
    return UserStore.getUserData('shake');
  },
  set vibrate(on) {
    keep('shake', on);
  },
};

/** The hall's word counts, and it may come when the music plays already. */
export function takeHallSettings(): void {
  heedSwitches(switches);
  const hadMusic = switches.music;
  followHall(switches, () => {
    if (!hadMusic && switches.music) SoundPlayer.playMusic('BGM');
  });
}

/** The player has turned a switch. */
export function turnSwitch(name: keyof Switches): void {
  switches[name] = !switches[name];
  heedSwitches(switches);
  if (name === 'music') {
    if (switches.music) SoundPlayer.playMusic('BGM');
    else SoundPlayer.stopMusic();
  }
  if (name === 'vibrate') SoundPlayer.vibrate();
  tellHall(switches);
}
