import { resizeDrawing } from '../../../engine/stage/drawing.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { LevelActionState } from '../../../games/tank/battle/level/LevelActionState.ts';
import { UserStore } from '../../../games/tank/save/UserStore.ts';
import { SceneHub } from '../../../games/tank/scene/SceneHub.ts';
import { nextBattle } from '../../../games/tank/screens/nextBattle.ts';
import { Main } from '../../../games/tank/start/Main.ts';
import type { Row } from '../row.ts';

/** Pixels for a design unit. Pictures this small cost the card nothing. */
const TINY = 0.02;

const isReady = () => SceneHub.levelManager?.actionState === LevelActionState.WaitingForStart;

async function levelStands(): Promise<void> {
  while (!isReady()) {
    await new Promise((next) => setTimeout(next));
    clock.step();
  }
}

/** From the tap that leads on to the first picture of the next level, with all screens of the tank game. */
export async function tankLevels(): Promise<Row[]> {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/tank/' }));
  await new Main().start();
  clock.advance = () => {};
  resizeDrawing(TINY);
  await levelStands();
  // The player has seen a level before he goes on to the next.
  clock.draw();
  let longest = 0;
  for (let level = 2; level <= UserStore.levelMax; level++) {
    // The player needs some time for a level, in which the next one comes.
    await new Promise((next) => setTimeout(next, 1000));
    UserStore.setUserData('activeLevel', level);
    const start = performance.now();
    const before = SceneHub.levelManager;
    nextBattle();
    while (SceneHub.levelManager === before) await new Promise((next) => setTimeout(next));
    await levelStands();
    clock.draw();
    longest = Math.max(longest, performance.now() - start);
  }
  return [{ what: 'The tank game: until the next level is seen', figure: longest, unit: 'ms', most: 500 }];
}
