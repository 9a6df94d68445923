import { breathe } from '../../../common/testing/breathe.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { storage } from '../../../engine/storage.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { clock } from '../../../engine/time/Clock.ts';
import '../look/index.ts';
import { UserRecord } from '../save/UserRecord.ts';
import { NailSalonScene } from '../scene/NailSalonScene.ts';
import { UISign } from '../screens/UISign.ts';
import { Main } from '../start/Main.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { ScenePaths } from '../tables/paths.ts';

// The whole game in a test: its page, its menu, and a level of one's choice.

const MOST_TRIES = 20_000;
const fresh = structuredClone({ ...GameGlobals });

/** A customer sits there, and her table is laid. */
export const atMenu = () => GameGlobals.bLoadEnd && !GameGlobals.bStart && Boolean(seen('btnPlayer'));

/** Opens the game as its page does, up to the menu. */
export async function openGame(): Promise<void> {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/nailsalon/' }));
  await new Main(NailSalonScene.instance).start();
  await goOnUntil(atMenu);
}

/** Lets the game go on, and files come, until that is so. */
export async function goOnUntil(test: () => unknown): Promise<void> {
  for (let tries = 0; !test(); tries++) {
    if (tries > MOST_TRIES) throw new Error(`waited in vain: ${test}`);
    clock.step(3);
    await breathe();
  }
}

/** Back at the menu as a new player, or as one who has come further. */
export async function beginAnew(further: Partial<typeof GameGlobals> = {}): Promise<void> {
  const salon = NailSalonScene.instance;
  const screens = Object.values(ScenePaths).map((url) => url.replace(/\.\w+$/, '').split('/'));
  // A box that closes leads on to the menu or into a level.
  for (const [folder, name] of screens) if (folder === 'commonUI') stage.child(name!)?.destroy();
  await goOnUntil(() => atMenu() || GameGlobals.bStart || seen('ShowOffView'));
  for (const [, name] of screens) stage.child(name!)?.destroy();
  salon.GameFinish();
  for (const key of storage.keys()) storage.remove(key);
  UserRecord.inst.getData();
  Object.assign(UISign, { signData: undefined, isSigned: false });
  Object.assign(GameGlobals, structuredClone(fresh), further);
  salon.nextGame(false);
  await goOnUntil(atMenu);
}
