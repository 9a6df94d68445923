import { keptSwitches } from '../../../common/sound/keptSwitches.ts';
import { GameManager } from './GameManager.ts';

/** The player's switches, as the record has them. */
export const switches = keptSwitches(
  { music: 'music', sound: 'sound', vibrate: 'shake' } as const,
  (name) => GameManager.getIns().gameInfo[name],
  (name, on) => {
    const game = GameManager.getIns();
    game.gameInfo[name] = on;
    game.setStorage();
  },
);
