import { GameSound } from '../../../common/sound/GameSound.ts';
import { keptSwitches } from '../../../common/sound/keptSwitches.ts';
import { UserStore } from '../save/UserStore.ts';

/** The player's switches, as his record has them. */
export const switches = keptSwitches(
  { music: 'music', sound: 'sound', vibrate: 'shake' } as const,
  (key) => UserStore.getUserData(key),
  (key, on) => {
    UserStore.setUserData(key, on);
    UserStore.saveData();
  },
);

export const gameSound = new GameSound(switches);

/** Keeps all that the hall has said, also where it agrees with what a new player has. */
export function keepSwitches(): void {
  for (const key of ['music', 'sound', 'shake'] as const)
    UserStore.setUserData(key, UserStore.getUserData(key));
  UserStore.saveData();
}
