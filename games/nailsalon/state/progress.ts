import { storage } from '../../../engine/storage.ts';
import { freshLevel } from './fresh.ts';
import { GameGlobals } from './GameGlobals.ts';

const anyLevel = () => 1 + Math.floor(Math.random() * GameGlobals.nTotalScene);

/** A level is won: the next one follows. When all have been played once, any of them may come. */
export function moveOn(): void {
  const globals = GameGlobals;
  if (globals.nPassGame === 0) {
    globals.nCurScene++;
    globals.nShowScene = globals.nCurScene;
    if (globals.nCurScene > globals.nTotalScene) {
      globals.nCurScene = anyLevel();
      globals.nPassGame = 1;
      storage.set('PassGame', '1');
    }
    storage.set('CurScene', String(globals.nCurScene));
  } else {
    globals.nShowScene++;
    globals.nCurScene = anyLevel();
  }
  storage.set('ShowScene', String(globals.nShowScene));
}

/** Puts everything back that belongs to one level. */
export function resetLevel(): void {
  Object.assign(GameGlobals, freshLevel());
}
