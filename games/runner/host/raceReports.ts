import { SpotMoment } from '../../../sdk/index.ts';
import { race } from '../race/Race.ts';
import { Global } from '../save/Global.ts';

/** Tells the platform of each race, and lets it show an ad over the result. */
export function reportRace(): void {
  race.on('built', null, () => console.log('加载时间startGame: ', Date.now() - Global.startTime));
  race.on('started', null, () => {
    if (race.isDaily) tavoSdk?.onGameStart('挑战', Global.specialLevel);
    else tavoSdk?.onGameStart('经典', Global.level + 1);
  });
  race.on('finished', null, () => {
    tavoSdk?.showSpot(SpotMoment.result);
    // A daily run is never lost.
    if (race.isDaily) tavoSdk?.onGameSuccess();
  });
  race.on('paid', null, () => {
    if (race.isDaily) return;
    if (race.place === 1) tavoSdk?.onGameSuccess();
    else tavoSdk?.onGameFail();
  });
}
