import type { Switches } from '../../../common/sound/hallSwitches.ts';
import { GameManager } from './GameManager.ts';

type Kept = 'music' | 'sound' | 'shake';

const isOn = (name: Kept) => GameManager.getIns().gameInfo[name];

function turn(name: Kept, on: boolean): void {
  const game = GameManager.getIns();
  game.gameInfo[name] = on;
  game.setStorage();
}

/** The player's switches, as the record has them. */
export const switches: Switches = {
  get music() {
    return isOn('music');
  },
  set music(on) {
    turn('music', on);
  },
  get sound() {
    return isOn('sound');
  },
  set sound(on) {
    turn('sound', on);
  },
  get vibrate() {
    return isOn('shake');
  },
  set vibrate(on) {
    turn('shake', on);
  },
};
