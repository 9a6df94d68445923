import { breathe } from '../../../common/testing/breathe.ts';
import { seen } from '../../../engine/testing/seen.ts';
import '../look/index.ts';
import { Main } from '../start/Main.ts';

/** Opens the whole game as a player has it, up to the start of a level. */
export async function openGame(): Promise<void> {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/dressup/' }));
  void new Main().start();
  while (!seen('btnStart')) await breathe();
}
